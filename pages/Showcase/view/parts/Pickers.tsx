import { accentColor, quietColor } from '#/app/colors';
import { MbButton, MbGridView, MbListView, Words } from '#/framework/components';
import { BListView, MbPickerView } from '#/framework/components/more';
import { MbFormAttachment } from '#/framework/form/more';
import { Busy } from '#/framework/runtime/layout/Busy';
import { samples, sizes, teas } from '../../dataset/teas';
import { Group, Line } from './Group';

/** Wheels in the page, and those on sheets. */
export const Pickers = () => (
  <Group title="滚轮">
    <MbPickerView
      id="MbPickerView_packSize"
      list={sizes}
      selectedIndex={1}
      fontSize={18}
      itemSelectedColor={accentColor}
      itemTextColor={quietColor}
    />
    <Line>
      <MbButton id="MbButton_theWheel" title="规格" type="outline" />
      <MbButton id="MbButton_meetings" title="预约" type="outline" />
      <MbButton id="MbButton_timeSpan" title="时间段" type="outline" />
      <MbButton id="MbButton_twoTimes" title="起止时间" type="outline" />
    </Line>
  </Group>
);

/** Lists of rows that no data set holds. */
export const PlainRows = () => (
  <Group title="自带的行">
    <BListView dataSource={teas} renderItem={({ item, index }) => <Words style={{ padding: 8 }}>{`${index + 1}. ${item.name}`}</Words>} />
    <MbListView
      data={[{ name: '龙井', files: samples }]}
      item={({ name }) => <MbFormAttachment field="files" title={name} readonly showAttachStaticis={false} />}
    />
    <MbGridView
      id="MbGridView_plainTeas"
      data={teas}
      getFetchingView={() => <Busy />}
      item={({ name }) => <Words style={{ padding: 8, textAlign: 'center' }}>{name}</Words>}
    />
    <Line>
      <MbButton id="MbButton_moreTeas" title="更多" type="outline" />
    </Line>
  </Group>
);
