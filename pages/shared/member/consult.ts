import type { Collection } from '#/framework/data/Collection';
import { IMFunc } from '#/framework/function/imService';
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';

/** Sends a text to the member's own contact in the shop, and opens the chat. `contacts` has one row or none. */
export function consult(contacts: Collection, text: string) {
  const { fuserid: chatId, fusername: chatName } = contacts.data[0] ?? {};
  if (!chatId || !chatName) return MessageManager.show('您当前还没有客服，请联系工作人员', 'warn');
  IMFunc.sendText(text, chatId, chatName);
  IMFunc.gotoChat({ chatId, chatName });
}
