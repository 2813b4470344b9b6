import { page, type PageWith } from '#/framework/runtime/page/MbComponent';
import { VoicePlayer } from './voice/VoicePlayer';

/** 语音问候: stands in the pages that show a card before it is paid. */
export default page<PageWith<{ props: { url?: string } }>>({
  render() {
    return <VoicePlayer url={this.props.url} />;
  },
});
