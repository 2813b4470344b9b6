/*
 * Asks for a code from the member's phone before the payment password is cancelled. OwnRecord
 * takes the dataset by its name and hands a row to the child function, which passes the phone
 * number on to PhoneProof. PhoneProof finds the page by itself and writes what is typed into
 * `code`, so the page state must keep a field of that name.
 */
import { StyleSheet, View } from 'react-native';
import { MainButton } from '#/app/MainButton';
import { MbNavigationBar, MbScrollView, Words } from '#/framework/components';
import type { RowOf } from '#/framework/data/entity';
import { page } from '#/framework/runtime/page/MbComponent';
import { Foot } from '#/pages/shared/layout/Foot';
import { OwnRecord } from '#/pages/shared/layout/OwnRecord';
import { PaymentPassword } from '../dataset/WoDeQianBao';
import type { ProofPage } from '../func/changePassword';
import handlers from '../func/WoDeQianBaoQuXiaoZhiFuMiMa';
import { PhoneProof } from './password/PhoneProof';

/** 取消密码 */
export default page<ProofPage>({
  handlers,
  state: { code: '' },
  saves: true,
  datasets: { MbDataSet_FiMuiqRc: { model: PaymentPassword, action: 'autoAction' } },

  // The name given to OwnRecord has to match the key under `datasets`.
  render: () => (
    <>
      <MbNavigationBar title="取消密码" />
      <OwnRecord dataset="MbDataSet_FiMuiqRc">
        {({ fmbphone_6R }: RowOf<typeof PaymentPassword>) => (
          <>
            <MbScrollView contentContainerStyle={styles.content}>
              <View style={styles.heading}>
                <Words size="medium" strong>
                  取消支付密码
                </Words>
                <Words quiet>请输入验证码，用于取消验证</Words>
              </View>
              <PhoneProof phone={fmbphone_6R} />
            </MbScrollView>
            <Foot>
              <MainButton id="MbButton_Jtbdbudy" title="确认" />
            </Foot>
          </>
        )}
      </OwnRecord>
    </>
  ),
});

/**
 * The heading stands outside any card, so its 4 adds to the 12 of the content and its words start
 * 16 from the edge.
 */
const styles = StyleSheet.create({
  content: { gap: 12, padding: 12 },
  heading: { gap: 2, paddingHorizontal: 4 },
});
