/*
 * Shows a shop's way into the mall as a timeline of two steps: the information filled in, which
 * counts as done, and the review, whose mark, text and button depend on Fstate. From the first
 * step the keeper looks at the shop; from a refused review he opens the form again to revise it.
 * The dataset follows 'shops', the topic announced when the franchise form is saved.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { accentColor, dangerColor, lineColor, waitingColor } from '#/app/colors';
import { SmallButton } from '#/app/MainButton';
import { Icon5, MbNavigationBar, MbScrollView, MbTimeline, Words } from '#/framework/components';
import type { RowOf } from '#/framework/data/entity';
import { page, type PageWith } from '#/framework/runtime/page/MbComponent';
import type { Told as ToldForm } from '#/pages/APP/GeRenZhongXin/WoYaoKaiDian/func/WoYaoKaiDianQiYeXinXi';
import { Card } from '#/pages/shared/layout/Card';
import { OwnRecord } from '#/pages/shared/layout/OwnRecord';
import { open } from '#/pages/shared/server/open';
import { ReviewedShops } from '../dataset/DianPuShenHe';
import type { Told as ToldShop } from './DianPuChaKan';

export type Told = { FGUID: string };

/** 店铺审核: how far a shop has come on its way into the mall. */
export default page<PageWith<{ told: Told }>>({
  datasets: { MbDataSet_r80vcYCw: { model: ReviewedShops, given: 'FGUID', follows: 'shops' } },
  pushes: {
    MbPushData_F2g5FgZ3: { page: 'DianPuChaKan' },
    MbPushData_FjkHiSOn: open('JiaMengDianPuXinXi'),
    MbPushData_NmfnaZoy: open('WoYaoKaiDianQiYeXinXi'),
  },

  render() {
    const { MbDataSet_r80vcYCw: shops } = this;
    return (
      <>
        <MbNavigationBar title="店铺审核" />
        <OwnRecord dataset="MbDataSet_r80vcYCw" missing="店铺不存在或已删除">
          {({ Fid, Ftype, Fstate, FreviewNote, SYS_FCOMPANY: FNUMBER }: RowOf<typeof ReviewedShops, 'Fid'>) => {
            // The two kinds of shop have different forms. Only '自营' leads to the keeper's own
            // enterprise form; any other type, a missing one included, leads to the franchise
            // form.
            const form = Ftype === '自营' ? this.MbPushData_NmfnaZoy : this.MbPushData_FjkHiSOn;
            const look = () => this.MbPushData_F2g5FgZ3.push<ToldShop>({ FshopId: Fid });
            // The type1 value '修改' is what makes the franchise form treat the shop as revised;
            // without it the form would start a new one.
            const revise = () => form.push<ToldForm>({ FNUMBER, Fid, type1: '修改' });
            // Only a refusal brings the review's note and the button to deal with it. In every
            // other state both are false, which React draws as nothing.
            const isRefused = Fstate === '不通过';
            return (
              <MbScrollView enableRefresh onRefresh={(end) => void shops.refresh().then(end, end)}>
                <Card listed>
                  <MbTimeline
                    lineColor={lineColor}
                    renderCircle={({ mark }) => <Icon5 type="qor" size={22} {...mark} />}
                    renderDetail={(step) => <Step {...(step as StepProps)} />}
                    data={[
                      { mark: done, title: '店铺信息填写', state: '已完成', button: <SmallButton title="去查看" onPress={look} /> },
                      {
                        mark: marks[Fstate ?? ''] ?? done,
                        title: '店铺审核',
                        state: isRefused ? '审核未通过' : Fstate,
                        note: isRefused && `审核意见：${FreviewNote ?? ''}`,
                        button: isRefused && <SmallButton title="去处理" isMain onPress={revise} />,
                      },
                    ]}
                  />
                </Card>
              </MbScrollView>
            );
          }}
        </OwnRecord>
      </>
    );
  },
});

/**
 * These constants stand below the component but are read only while it renders, when the module
 * has long been evaluated. Among themselves the order counts: the table of marks uses the waiting
 * mark as soon as it is built.
 */
const done = { name: 'icon-chenggong2', color: accentColor };
const waiting = { name: 'icon-shenhe', color: waitingColor };
/**
 * Keyed by Fstate. A state that is not listed falls back to the done mark: '启用' gets the success
 * icon, '待审核' the waiting one and '不通过' the failure one.
 */
const marks: Record<string, typeof done> = { 审核中: waiting, 待审核: waiting, 不通过: { name: 'icon-shibai1', color: dangerColor } };

/**
 * The shape of the timeline's data rows. The rows reach renderDetail without this type and are
 * cast to it, so a change here has to be made in the data by hand as well.
 */
interface StepProps {
  title: string;
  state?: string | null;
  note?: string | false;
  button: ReactNode;
}

/**
 * A note that is a string begins with a fixed label, so it is never empty, and the check with &&
 * cannot leave a bare empty string outside a text element.
 */
const Step = ({ title, state, note, button }: StepProps) => (
  <View style={styles.step}>
    <View style={styles.text}>
      <Words size="medium" strong>
        {title}
      </Words>
      <Words quiet numberOfLines={5}>
        {state}
      </Words>
      {note && <Words quiet>{note}</Words>}
    </View>
    {button}
  </View>
);

const styles = StyleSheet.create({
  step: { flexDirection: 'row', gap: 12, minHeight: 48 },
  text: { flex: 1, gap: 4 },
});
