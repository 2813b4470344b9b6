import { askFirst } from '#/framework/runtime/overlays/Alert5';
import { changed } from '#/framework/runtime/page/changes';
import { handlers } from '#/framework/runtime/page/handlers';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import { save } from '#/pages/shared/server/save';

export default handlers({
  /** "保存并使用" */
  async onPress_ZmY9dq9U() {
    await save(this, this.MbDataSet_rogFVFfL);
    leave(this);
  },

  /** "删除" */
  onPress_IJSsQUca() {
    askFirst('是否删除?', () => deleteAddress(this));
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
    // The server still has the address. Without `reset` the next save would delete it after all.
    return addresses.reset();
  }
  leave(page);
}

/** Leads back. A page that has asked for an address gets the one that has been saved. */
function leave(page: MbComponent) {
  changed('addresses');
  page.pushDataCallback(page.MbDataSet_rogFVFfL.data[0]);
  page.goBack();
}
