/*
 * Edits one address, new or existing, in a form on AddressBook with the extra rules of
 * addressFields. Both buttons find their handlers by the end of their ids. Saving and deleting
 * each go through `save`, and only when that succeeds does the page report 'addresses', hand the
 * record back and close. A failed deletion resets the data set and stays here.
 */
import { StyleSheet } from 'react-native';
import { MainButton, SideButton } from '#/app/MainButton';
import { MbNavigationBar, MbRow, MbScrollView, MbText } from '#/framework/components';
import { MbForm, MbFormCascade, MbFormField, MbFormSwitch, MbTagView } from '#/framework/form';
import { page } from '#/framework/runtime/page/MbComponent';
import { Foot } from '#/pages/shared/layout/Foot';
import { addressFields } from '../dataset/addressFields';
import { AddressBook } from '../dataset/XinZengShouHuoDiZhi';
import handlers from '../func/XinZengDiZhi';

/** 新增/编辑地址 */
export default page({
  handlers,
  saves: true,
  datasets: {
    MbDataSet_rogFVFfL: { model: AddressBook, fields: addressFields },
  },

  render() {
    // The pen in the address list opens this page with an FGUID, the button for a new address with
    // nothing. So push data stands for an existing record, and only then is there something to
    // delete.
    const isEdited = !!this.getPushCustomData();
    // Both forms work on the same data set, so one save covers the default switch as well. The
    // region is a single input for three fields: its `pathLabels` run from province to county, in
    // the order of the tree, and AddressBook requires all three.
    return (
      <>
        <MbNavigationBar id="MbNavigationBar_q04a0yJo" title="新增/编辑地址" />
        <MbScrollView>
          <MbForm dataset="MbDataSet_rogFVFfL">
            <MbRow flexWrap="wrap">
              <MbFormField id="MbFormField_oimnQQEU" field="Fconsignee" autoComplete="name" style={styles.name} />
              <MbTagView id="MbFormField_SOVMONey" field="Fgender" hiddenTitle style={styles.gender} />
            </MbRow>
            <MbFormField id="MbFormField_IhnnP1Be" field="Fphone" keyboardType="phone-pad" autoComplete="tel" />
            <MbFormCascade
              id="MbFormField_WsXePPDg"
              field="Fcounty"
              title="所在地区"
              pathLabels={['Fprovince', 'Fcity', 'Fcounty']}
            />
            <MbFormField id="MbFormField_sJYUQwEg" field="Faddress" rowsNum={0} autoComplete="street-address" />
            <MbFormField id="MbFormField_jyeH6T53" field="Ftag" />
          </MbForm>
          <MbForm dataset="MbDataSet_rogFVFfL">
            <MbFormSwitch id="MbFormField_QWVWtZMU" field="Fdefault" title="设为默认收货地址" />
            <MbText id="MbText_KRVwZmrD" size="small" quiet style={styles.hint}>
              在启动APP时，将优先定位至默认地址，避免下单时选择错误地址给您的配送造成不便。
            </MbText>
          </MbForm>
        </MbScrollView>
        <Foot>
          {isEdited && <SideButton id="MbButton_IJSsQUca" title="删除" />}
          <MainButton id="MbButton_ZmY9dq9U" title="保存并使用" />
        </Foot>
      </>
    );
  },
});

/**
 * The name starts from 180 and takes the space left beside the gender. Where both don't fit, the
 * row wraps and the gender moves below.
 */
const styles = StyleSheet.create({
  name: { flexGrow: 1, flexShrink: 1, flexBasis: 180 },
  gender: { borderTopWidth: 0 },
  hint: { paddingBottom: 14 },
});
