/*
 * Gathers calendars, charts and a tree for the page, and beside them a dialog that the page places
 * separately, outside its scroll view. The tree and the dialog read the same rows but call the
 * links between them by different props.
 */
import { MbButton } from '#/framework/components';
import { MbCalendar, MbConditionSelectModal, MbTreeView, MbWeekCalendar } from '#/framework/components/more';
import { MbBarChart, MbLineChart } from '#/framework/media/MbChart';
import { navigate } from '#/framework/runtime/navigation/navigation';
import { Group, Line } from './Group';

/**
 * One row for each month, one key for each series. The keys have to match the strings in
 * valueFields of both charts, or a series finds no figures.
 */
const months = [
  { month: '一月', 茶叶: 42, 滋补: 18 },
  { month: '二月', 茶叶: 28, 滋补: 31.5 },
  { month: '三月', 茶叶: 64, 滋补: 25 },
  { month: '四月', 茶叶: 51, 滋补: 12 },
];

/**
 * Spread into both the tree and the dialog, so they can't drift apart. The name must be a data set
 * of the surrounding page.
 */
const tree = { dataset: 'MbDataSet_herbsTree' };

/** Controls that give an overview of many things: days, figures, trees. */
export const Overviews = () => (
  <>
    <Group title="日历">
      <MbCalendar id="MbCalendar_wholeMonth" />
      <MbCalendar id="MbCalendar_oneWeekly" type="week" />
      <MbWeekCalendar id="MbWeekCalendar_bareDays" />
    </Group>
    <Group title="图表">
      <MbBarChart data={months} groupField="month" valueFields={['茶叶', '滋补']} />
      <MbLineChart data={months} groupField="month" valueFields={['茶叶', '滋补']} />
    </Group>
    <Group title="树">
      <MbTreeView id="MbTreeView_someHerbs" {...tree} childrenNodeField="id" parentNodeField="father" nodeNameField="name" />
      <Line>
        <MbButton id="MbButton_condition" title="条件" type="outline" />
        <MbButton title="应用中心" type="outline" onPress={() => navigate('AppCenter')} />
      </Line>
    </Group>
  </>
);

/** A dialog over the page, in which the member chooses conditions. */
export const HerbConditions = () => (
  <MbConditionSelectModal
    id="MbConditionSelectModal_herbs"
    {...tree}
    displayField="name"
    rootField="id"
    fatherField="father"
    conditionField="Fname"
    conditionSign="like"
  />
);
