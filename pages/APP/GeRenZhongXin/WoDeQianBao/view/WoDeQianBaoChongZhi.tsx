/*
 * Draws the form where the member picks a way to pay and types an amount. The chosen way is kept
 * in the page state, which starts at '1', while the amount stays inside the text input. Neither
 * the input nor the button is given a callback here: they carry ids, and what the page does beyond
 * choosing a way comes from the imported `handlers`.
 */
import { StyleSheet, View } from 'react-native';
import { MainButton } from '#/app/MainButton';
import { MbNavigationBar, MbScrollView, MbTextInput, Words } from '#/framework/components';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { digitFont } from '#/framework/runtime/icons/fonts';
import { page } from '#/framework/runtime/page/MbComponent';
import { Card } from '#/pages/shared/layout/Card';
import { Foot } from '#/pages/shared/layout/Foot';
import { OnlineWays } from '#/pages/shared/paying/PayWay';
import handlers, { type RechargePage } from '../func/WoDeQianBaoChongZhi';

/** 充值 */
export default page<RechargePage>({
  handlers,
  state: { way: '1' },

  // Written as a method because it reads `this.state`: an arrow function in this object literal
  // would not have the page as its `this`. A tap replaces `way`, and the redraw hands it back to
  // OnlineWays as `chosen`.
  render() {
    return (
      <>
        <MbNavigationBar title="充值" />
        <MbScrollView contentContainerStyle={styles.content}>
          <Card title="选择充值方式">
            <OnlineWays chosen={this.state.way} onPress={(way) => this.setState({ way })} />
          </Card>
          <Card title="充值金额">
            <View style={styles.amount}>
              <Words size="large" strong>
                ￥
              </Words>
              <MbTextInput
                id="MbTextInput_I8bTwXRf"
                accessibilityLabel="充值金额"
                placeholder="充值金额"
                keyboardType="decimal-pad"
                style={styles.input}
                inputStyle={{ fontFamily: digitFont, fontSize: DefaultTheme.grown(28) }}
              />
            </View>
          </Card>
        </MbScrollView>
        <Foot>
          <MainButton id="MbButton_AyZvNGC9" title="充值" />
        </Foot>
      </>
    );
  },
});

const styles = StyleSheet.create({
  content: { gap: 12, padding: 12 },
  amount: { flexDirection: 'row', alignItems: 'center' },
  input: { flex: 1, paddingLeft: 4 },
});
