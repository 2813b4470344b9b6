import { MbNavigationBar } from '#/framework/components';
import { MbWebView } from '#/framework/media/MbWebView';
import { page } from '#/framework/runtime/page/MbComponent';

/** An agreement whose text comes along, as HTML. */
export default page({
  look: { pageBackgroundColor: 'white' },

  render() {
    const { title, content = '' } = this.getParams() ?? {};
    return (
      <>
        <MbNavigationBar title={title} />
        <MbWebView source={{ html: content }} />
      </>
    );
  },
});
