/*
 * Lets the member set a payment password along with a code sent to his phone. The parts meet in
 * the page state and not through props: PhoneProof writes `code`, PasswordKeys writes `digits`,
 * and PasswordCells draws a star for each of those digits. `hasKeys` decides whether the page's
 * own keys can be seen: a press on the cells goes through toggleKeys, and focus on the code field
 * sets it to false.
 */
import { StyleSheet, View } from 'react-native';
import { MainButton } from '#/app/MainButton';
import { MbNavigationBar, MbScrollView, PressArea, Words } from '#/framework/components';
import type { RowOf } from '#/framework/data/entity';
import { page } from '#/framework/runtime/page/MbComponent';
import { Card } from '#/pages/shared/layout/Card';
import { Foot } from '#/pages/shared/layout/Foot';
import { OwnRecord } from '#/pages/shared/layout/OwnRecord';
import { PaymentPassword } from '../dataset/WoDeQianBao';
import handlers, { toggleKeys, type NewPassword } from '../func/WoDeQianBaoSheZhiMiMa';
import { PasswordCells, PasswordKeys } from './password/PasswordEntry';
import { PhoneProof } from './password/PhoneProof';

/** 设置密码: the first one, or another in place of it. */
export default page<NewPassword>({
  handlers,
  state: { code: '', digits: '', hasKeys: false },
  saves: true,
  datasets: { MbDataSet_a2sKuXHT: { model: PaymentPassword, action: 'autoAction' } },

  // The keys and the foot come after the scroll view and not inside it, so they keep their place
  // while the content scrolls.
  render() {
    return (
      <>
        <MbNavigationBar title="设置密码" />
        <OwnRecord dataset="MbDataSet_a2sKuXHT">
          {({ fmbphone_6R }: RowOf<typeof PaymentPassword>) => (
            <>
              <MbScrollView id="MbScrollView_password" contentContainerStyle={styles.content}>
                {/* The phone brings keys of its own. */}
                <PhoneProof phone={fmbphone_6R} onFocus={() => this.setState({ hasKeys: false })} />
                <Card title="设置支付密码">
                  <Words quiet>请设置支付密码，用于交易验证</Words>
                  <PressArea accessibilityLabel="支付密码" onPress={() => toggleKeys(this)} style={styles.password}>
                    <PasswordCells />
                  </PressArea>
                </Card>
              </MbScrollView>
              {/* The keys stay here while they are hidden: built anew, they would come in another order. */}
              <View style={!this.state.hasKeys && styles.away}>
                <PasswordKeys />
              </View>
              <Foot>
                <MainButton id="MbButton_aQDWkjAp" title="确认" />
              </Foot>
            </>
          )}
        </OwnRecord>
      </>
    );
  },
});

/**
 * `away` takes the keys out of the layout without unmounting them, so they leave no gap above the
 * foot. While `hasKeys` is true the style works out as `false`, which React Native ignores.
 */
const styles = StyleSheet.create({
  content: { gap: 12, padding: 12 },
  password: { paddingBottom: 8 },
  away: { display: 'none' },
});
