import { StyleSheet, View } from 'react-native';
import { MainButton } from '#/app/MainButton';
import { MbFloatLayout } from '#/framework/components';
import { usePage } from '#/framework/runtime/page/holder';
import { OnlineWays } from '#/pages/shared/paying/PayWay';

/** Asks in which way to pay: that is the page's `payType`. It stays open while the member tries. */
export function PaySheet({ id, pay }: { id: string; pay: () => void }) {
  const page = usePage();
  return (
    <MbFloatLayout id={id} title="选择支付方式" floatSize="auto">
      <View style={styles.content}>
        <OnlineWays chosen={page.state.payType} onPress={(payType) => page.setState({ payType })} />
        <MainButton title="去付款" onPress={pay} style={styles.button} />
      </View>
    </MbFloatLayout>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 16, paddingBottom: 8 },
  button: { marginTop: 12 },
});
