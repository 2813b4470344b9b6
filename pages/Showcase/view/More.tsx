/*
 * Draws one long page of controls, followed by a form on a single trial record and by panes that
 * lie over the page. Parts of the page live in components of their own, yet they lean on what is
 * declared here: NewTasks reads state.news through usePage, and the tree and the dialog from
 * Overviews look up MbDataSet_herbsTree by name. Renaming either one here means changing it there
 * too. The other samples are plain arrays that go straight to the controls as props, without a
 * data set.
 */
import { StyleSheet, View } from 'react-native';
import { paleAccent } from '#/app/colors';
import { MbButton, MbDivider, MbFloatLayout, MbNavigationBar, MbScrollView, Words } from '#/framework/components';
import {
  Card,
  MbConditionSelection,
  MbDashLine,
  MbDraggableView,
  MbFlipCountDownTimer,
  MbMarquee,
  MbMultiCheckBox,
  MbRadio,
  MbSlideSwitch,
  MbTags,
} from '#/framework/components/more';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { MbForm, MbFormCascade, MbFormField } from '#/framework/form';
import {
  LookupCheckBoxGroup,
  MbFormAttachment,
  MbFormAvatar,
  MbFormCheckBox,
  MbFormHardware,
  MbFormLookup,
  MbFormProgress,
  MbFormScore,
  MbFormTimeScheme,
} from '#/framework/form/more';
import { MbPieChart } from '#/framework/media/MbPieChart';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { page } from '#/framework/runtime/page/MbComponent';
import { TopCategories } from '#/pages/APP/ShouYe/dataset/JianKangShangCheng_ShangPinLieBiao';
import { herbRows } from '../dataset/herbs';
import { moreFields } from '../dataset/moreFields';
import { samples } from '../dataset/teas';
import { TrialReport } from '../dataset/TrialReport';
import handlers, { type More } from '../func/More';
import { Group, Line } from './parts/Group';
import { NewTasks } from './parts/NewTasks';
import { HerbConditions, Overviews } from './parts/Overviews';
import { PlainRows, Pickers } from './parts/Pickers';

/**
 * Turns plain words into rows, { name: '清香' } and so on, because the controls that take them read
 * a field by its name. There are six, more than the four that MbTags is told to show at first.
 */
const tastes = ['清香', '醇厚', '回甘', '花香', '果香', '陈香'].map((name) => ({ name }));
/**
 * The sums add up to 100, so each one is also its percentage: 42 of 100 is 42%. With other figures
 * the two would differ.
 */
const shares = [
  { name: '茶叶', sum: 42 },
  { name: '滋补', sum: 28 },
  { name: '蜂蜜', sum: 18 },
  { name: '其他', sum: 12 },
];

/** 更多: controls and fields that few pages need. */
export default page<More>({
  handlers,
  state: { news: '未连接' },
  datasets: {
    MbDataSet_oneTrial: { model: TrialReport, fields: moreFields },
    MbDataSet_herbsTree: { ...herbRows },
  },

  // What floats stands after the scroll view and not in it: the draggable disc, the dialog and the
  // two panes would otherwise move away with the content. Being later siblings, they are also
  // drawn above it. Some fields are bound more than once on purpose of comparison: Flevel has a
  // lookup and a group of check boxes, and Fdone has a line, a line with the text inside and a
  // circle, so each set shows one value in several forms. Faddress is readonly because the field
  // for Fplace names it as its addressField.
  render: () => (
    <>
      <MbNavigationBar id="MbNavigationBar_titleBar" title="更多" />
      <MbScrollView>
        <Group title="选择">
          <MbMultiCheckBox id="MbMultiCheckBox_packings" items={['礼盒', '罐装', '散装']} multiSelect />
          <MbRadio id="MbRadio_invoices" items={[{ value: '不开发票' }, { value: '个人' }, { value: '公司' }]} />
          <MbConditionSelection title="口味" dataSource={tastes} displayField="name" canMutilSelect showAllSelect />
          <MbConditionSelection title="栏目" modelFilePath={TopCategories.modelFile} displayField="Fname" valueField="Fid" />
          <MbTags data={tastes} titleField="name" maxShowItemsCountDefault={4} />
          <Line>
            <MbButton id="MbButton_openSide" title="左侧" type="outline" />
            <MbButton id="MbButton_openHead" title="顶部" type="outline" />
          </Line>
          <MbSlideSwitch id="MbSlideSwitch_confirms" title="滑动确认" />
        </Group>
        <Pickers />
        <PlainRows />
        <Group title="线条与文字">
          <MbDivider type="dashed" contentPosition="start">
            <Words quiet>虚线</Words>
          </MbDivider>
          <MbDivider type="dotted" size={3} gap={4} />
          <Line>
            <MbDashLine lineWidth={80} pointLength={6} interval={4} />
            <MbDashLine direction="column" lineWidth={24} />
          </Line>
          <MbMarquee>春茶已到：明前龙井、碧螺春、安吉白茶，本周下单的会员都有一份试饮装。</MbMarquee>
          <MbFlipCountDownTimer time={5400} />
        </Group>
        <Group title="占比">
          <MbPieChart data={shares} groupField="name" valueField="sum" size={140} />
        </Group>
        <NewTasks />
        <Overviews />
        <Card headerTitle="审批" headerSubTitle="今天" footerText="点击查看" style={{ marginTop: 12, marginBottom: 0 }}>
          <Words style={{ padding: 16 }}>三天年假，等待部门同意。</Words>
        </Card>
        <Group title="字段">
          <Line>
            <MbButton id="MbButton_fixField" title="溯源码只读" type="outline" />
            <MbButton id="MbButton_needField" title="溯源码必填" type="outline" />
          </Line>
        </Group>
        <MbForm dataset="MbDataSet_oneTrial">
          <MbFormAvatar id="MbFormAvatar_portrait" field="Fface" size={64} />
          <MbFormLookup id="MbFormLookup_someTeas" field="Fteas" />
          <MbFormLookup id="MbFormLookup_theLevel" field="Flevel" />
          <LookupCheckBoxGroup id="LookupCheckBoxGroup_grade" field="Flevel" title="等级（复选框）" />
          <MbFormField id="MbFormField_tagNumbr" field="Fcode" showScan showNfc />
          <MbFormCascade id="MbFormCascade_theOrigin" field="Fregion" />
          <MbFormTimeScheme id="MbFormTimeScheme_inPeriod" field="Fperiod" />
          <MbFormHardware id="MbFormHardware_atPlaces" field="Fplace" addressField="Faddress" />
          <MbFormField id="MbFormField_addresse" field="Faddress" readonly />
          <MbFormCheckBox id="MbFormCheckBox_agreeing" field="Fagree" descLabel="可以联系我" />
          <MbFormScore id="MbFormScore_halfOnes" field="Fliking" icon="heart" />
          <MbFormProgress id="MbFormProgress_progress" field="Fdone" showProgress />
          <MbFormProgress field="Fdone" title="条内文字" showProgress showInside color={paleAccent} />
          <MbFormProgress field="Fdone" title="圆环" type="circle" showProgress size={56} />
          <MbFormAttachment field="Ffiles" fileNum={9} />
          <MbFormAttachment field="Fsamples" value={samples} readonly />
        </MbForm>
      </MbScrollView>
      <MbDraggableView id="MbDraggableView_helpDisc" accessibilityLabel="客服" x={300} y={420} isEdging>
        <View style={styles.disc}>
          <Icon5 type="ii" name="headset-outline" size={28} color="white" />
        </View>
      </MbDraggableView>
      <HerbConditions />
      <MbFloatLayout id="MbFloatLayout_sidePane" floatPosition="left" floatSize="60%">
        <Words style={{ padding: 24 }}>从左侧滑出</Words>
      </MbFloatLayout>
      <MbFloatLayout id="MbFloatLayout_headPane" floatPosition="top" floatSize="30%" position="fixed">
        <Words style={{ padding: 24 }}>盖住整个屏幕</Words>
      </MbFloatLayout>
    </>
  ),
});

/**
 * The radius is half of 52, which makes the square a circle; a new size needs a new radius. The
 * theme colour is read once, when this module is loaded, and not again at each render.
 */
const styles = StyleSheet.create({
  disc: {
    width: 52,
    height: 52,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 26,
    backgroundColor: DefaultTheme.themeColor,
  },
});
