/*
 * Lets the member turn personal recommendations on or off. The switch shows switchVal, which
 * starts as true and is replaced at mount by the stored choice, if there is one. A change sets the
 * state first and is stored afterwards.
 */
import { StyleSheet, View } from 'react-native';
import { MbNavigationBar, MbSwitch, Words } from '#/framework/components';
import { page } from '#/framework/runtime/page/MbComponent';
import { Card } from '#/pages/shared/layout/Card';
import handlers, { type Privacy } from '../func/YinSiSheZhi';

/** 隐私设置 */
export default page<Privacy>({
  handlers,
  state: { switchVal: true },

  // The switch names no callback: its id and the handler onValueChange_siMS2dLH share their
  // ending.
  render() {
    return (
      <>
        <MbNavigationBar title="隐私设置" />
        <Card listed style={styles.card}>
          <View style={styles.words}>
            <Words size="medium">接收个性化推荐</Words>
            <Words size="small" quiet>
              开启后，可看到你感兴趣的内容，建议开启
            </Words>
          </View>
          <MbSwitch id="MbSwitchCo_siMS2dLH" accessibilityLabel="接收个性化推荐" value={this.state.switchVal} />
        </Card>
      </>
    );
  },
});

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, gap: 2 },
});
