import { StyleSheet, View } from 'react-native';
import { MainButton } from '#/app/MainButton';
import { MbFloatLayout } from '#/framework/components';
import { usePage } from '#/framework/runtime/page/holder';
import { OnlineWays } from '#/pages/shared/paying/PayWay';
import type { MembershipPage } from '../../func/payMembership';

/** Asks for the way to pay, which is the page's `way`. The sheet stays open, so that the member can try again. */
export function PaySheet({ id, pay }: { id: string; pay: () => void }) {
  const page = usePage<MembershipPage>();
  return (
    <MbFloatLayout id={id} title="选择支付方式" floatSize="auto">
      <View style={styles.content}>
        <OnlineWays chosen={page.state.way} onPress={(way) => page.setState({ way })} />
        <MainButton title="去付款" onPress={pay} style={styles.button} />
      </View>
    </MbFloatLayout>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 16, paddingBottom: 8 },
  button: { marginTop: 12 },
});
