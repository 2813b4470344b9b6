import { MbButton, Words } from '#/framework/components';
import { AppConfig } from '#/framework/core/config';
import { MbMqtt } from '#/framework/media/MbMqtt';
import { usePage } from '#/framework/runtime/page/holder';
import type { More } from '../../func/More';
import { Group, Line } from './Group';

/** Shows what the server tells by itself, as long as the member wants to hear it. */
export const NewTasks = () => (
  <Group title="推送">
    <MbMqtt id="MbMqtt_newTasks" config={AppConfig.mqtt} />
    <Words quiet>{usePage<More>().state.news}</Words>
    <Line>
      <MbButton id="MbButton_tuneIn" title="连接" type="outline" />
      <MbButton id="MbButton_tuneOut" title="断开" type="outline" />
    </Line>
  </Group>
);
