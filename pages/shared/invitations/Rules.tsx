import { StyleSheet } from 'react-native';
import { glass } from '#/app/colors';
import { MainButton } from '#/app/MainButton';
import { MbFloatLayout, MbScrollView, PressArea, Words } from '#/framework/components';
import { usePage } from '#/framework/runtime/page/holder';

const rules = [
  '用户邀请好友首次注册 Anvor之家 APP 或小程序成功后，双方各获得三张优惠券：满 500 元减 50 元、满 1000 元减 100 元、满 2000 元减 200 元，各一张。',
  '被邀请的好友注册并成为白银及以上会员后，邀请人获得价值 450 元以上的 Anvor 自有产品一盒，在会员权益礼包中领取。',
  '活动所得优惠券请在有效期内使用，过期作废。',
  '好友按月付费开通会员的，连续五个月扣款成功后，礼品计入邀请人的权益礼包账户；一次性开通的，礼品立即到账。',
  '平台可根据实际情况调整活动并予以公告，最终解释权归平台所有。',
];

/** What friends and those who invite them get, and when. */
export const Rules = ({ close }: { close: () => void }) => (
  <MbScrollView contentContainerStyle={styles.content}>
    {rules.map((rule, index) => (
      <Words key={rule} size="medium">
        {index + 1}、{rule}
      </Words>
    ))}
    <MainButton title="我知道了" onPress={close} style={styles.button} />
  </MbScrollView>
);

type SheetId = `MbFloatLayout_${string}`;

/** The rules in a sheet over a page, which shows it by its id. */
export function RulesSheet({ id }: { id: SheetId }) {
  const page = usePage();
  return (
    <MbFloatLayout id={id} title="活动规则" floatSize="71%" floatDuration={300}>
      <Rules close={() => page[id].hide()} />
    </MbFloatLayout>
  );
}

/** The button on the violet of a page's head that shows the rules. */
export function RulesButton({ title, sheet }: { title: string; sheet: SheetId }) {
  const page = usePage();
  return (
    <PressArea onPress={() => page[sheet].show()} style={styles.opener}>
      <Words size="small" color="white" style={styles.pill}>
        {title}
      </Words>
    </PressArea>
  );
}

const styles = StyleSheet.create({
  content: { gap: 12, padding: 16 },
  button: { marginTop: 4 },
  opener: { alignSelf: 'flex-start', minHeight: 44, justifyContent: 'center' },
  pill: { paddingHorizontal: 12, paddingVertical: 4, borderRadius: 12, overflow: 'hidden', backgroundColor: glass },
});
