import JIMChatRecent from '#/framework/jim/recent/JIMChatRecent';
import { page } from '#/framework/runtime/page/MbComponent';

/** 聊天消息: the chat's own list. */
export default page({ ...JIMChatRecent.declaration });
