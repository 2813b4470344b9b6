import { MbNavigationBar } from '#/framework/components';
import { MbMapView } from '#/framework/media/MbMapView';
import { page } from '#/framework/runtime/page/MbComponent';
import handlers from '../func/Branches';

/** 门店: a map. Marks that would cover each other stand as one until the map comes nearer. */
export default page({
  handlers,
  look: { pageBackgroundColor: 'white' },

  render: () => (
    <>
      <MbNavigationBar
        title="门店"
        rightItems={[{ id: 'MbNavBarItem_whereAmI', title: '我的位置', icon: { type: 'ii', name: 'locate-outline' } }]}
      />
      <MbMapView
        id="MbMapView_branches"
        config={{ center: { latitude: 31.2304, longitude: 121.4737 }, zoom: 15 }}
        loadCurrentLocation={false}
      />
    </>
  ),
});
