import { MbNavigationBar } from '#/framework/components';
import { MbWebView } from '#/framework/media/MbWebView';
import { page } from '#/framework/runtime/page/MbComponent';

/** An agreement. The opener hands over its text as HTML. */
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
