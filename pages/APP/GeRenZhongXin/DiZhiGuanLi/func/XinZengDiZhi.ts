import { getGlobalValue, setGlobalValue } from '#/framework/core/globals';
import { askFirst } from '#/framework/runtime/overlays/Alert5';
import { changed } from '#/framework/runtime/page/changes';
import { handlers } from '#/framework/runtime/page/handlers';
import type { MbComponent, PageWith } from '#/framework/runtime/page/MbComponent';
import { save } from '#/pages/shared/server/save';

type AddressForm = PageWith<{
  /** The consignee that the shop window names has got another name. */
  isRenamed?: boolean;
}>;

export default handlers<AddressForm>({
  /** "保存并使用" */
  async onPress_ZmY9dq9U() {
    const { MbDataSet_rogFVFfL: addresses } = this;
    await save(this, addresses);
    if (this.isRenamed) setGlobalValue('consignee', addresses.data[0].Fconsignee);
    leave(this);
  },

  /** "删除" */
  onPress_IJSsQUca() {
    askFirst('是否删除?', () => deleteAddress(this));
  },

  afterchange_rogFVFfL(_address: unknown, _addresses: unknown, { field, oldValue }: { field: string; oldValue?: string }) {
    if (field === 'Fconsignee' && oldValue && oldValue === getGlobalValue('consignee')) this.isRenamed = true;
  },
});

async function deleteAddress(page: MbComponent) {
  const { MbDataSet_rogFVFfL: addresses } = page;
  const address = addresses.getCurModel();
  if (!address) return;
  addresses.remove(address);
  try {
    await save(page, addresses);
  } catch {
    // The address is still there, and nothing of the deletion goes along with the next save.
    return addresses.reset();
  }
  if (address.data.Fconsignee === getGlobalValue('consignee')) setGlobalValue('consignee', undefined);
  leave(page);
}

/** Who asked for an address takes the one that has been saved. */
function leave(page: MbComponent) {
  changed('addresses');
  page.pushDataCallback(page.MbDataSet_rogFVFfL.data[0]);
  page.goBack();
}
