/*
 * Stores the consent, then closes the page; if storing fails, it stays open.
 */
import { StorageFunc } from '#/framework/function/StorageFunc';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';

export async function agree(page: MbComponent) {
  await StorageFunc.setStorage({ key: 'agreeAgreement', data: true });
  page.goBack();
}
