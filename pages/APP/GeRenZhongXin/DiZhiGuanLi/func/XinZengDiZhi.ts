import { getGlobalValue, setGlobalValue } from '#/framework/core/globals';
import { askFirst } from '#/framework/runtime/overlays/Alert5';
import { handlers } from '#/framework/runtime/page/handlers';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';

const save = (page: MbComponent) => {
  page.showHUD();
  return page.MbDataSet_rogFVFfL.save().finally(() => page.dismissHUD());
};

async function deleteAddress(page: MbComponent) {
  const { MbDataSet_rogFVFfL: addresses } = page;
  const address = addresses.getCurModel();
  if (!address) return;
  addresses.remove(address);
  try {
    await save(page);
  } catch {
    // The address is still there, and nothing of the deletion goes along with the next save.
    return addresses.reset();
  }
  if (address.data.Fconsignee === getGlobalValue('consignee')) setGlobalValue('consignee', undefined);
}

export default handlers({
  /** "保存并使用" */
  onPress_ZmY9dq9U() {
    return save(this);
  },

  /** "删除" */
  onPress_IJSsQUca() {
    askFirst('是否删除?', () => deleteAddress(this));
  },

  /** The chosen consignee gets another name. */
  afterchange_rogFVFfL(_address, _addresses, { field, oldValue }) {
    if (field === 'Fconsignee' && oldValue && oldValue === getGlobalValue('consignee')) this.isRenamed = true;
  },

  /** Saved or deleted: the opener learns it. */
  aftersave_rogFVFfL({ status }) {
    if (status !== 200) return;
    const [address] = this.MbDataSet_rogFVFfL.data;
    if (this.isRenamed && address) setGlobalValue('consignee', address.Fconsignee);
    this.pushDataCallback({ success: true, FGUID: address?.FGUID });
    this.goBack();
  },
});
