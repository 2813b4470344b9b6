/*
 * Puts the branches on the map at mount, finds the member's position on request, and opens a
 * pressed branch in a map app.
 */
import { KoFunc } from '#/framework/function/KoFunc';
import { handlers } from '#/framework/runtime/page/handlers';

/**
 * Latitude comes before longitude; swapped numbers would put the markers elsewhere.
 */
const branches: [title: string, latitude: number, longitude: number][] = [
  ['人民广场店', 31.2304, 121.4737],
  ['南京东路店', 31.2352, 121.481],
  ['福州路店', 31.2344, 121.4795],
  ['淮海中路店', 31.2241, 121.4715],
];

export default handlers({
  __didMount_Branches() {
    this.MbMapView_branches.setMarkers(
      branches.map(([title, latitude, longitude]) => ({ title, location: { latitude, longitude } })),
    );
  },

  onPress_whereAmI() {
    this.MbMapView_branches.getCurrentPosition();
  },

  /** The phone's own map app knows the way. */
  onMarkerClick_branches({ title, location }: { title: string; location: { latitude: number; longitude: number } }) {
    // A failure to open the map is only logged.
    KoFunc.openMap({ ...location, name: title }).catch(console.warn);
  },
});
