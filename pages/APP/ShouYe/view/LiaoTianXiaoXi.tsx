import { RecentChats } from '#/framework/jim/recent/RecentChats';
import { page } from '#/framework/runtime/page/MbComponent';

/** 聊天消息 */
export default page({ render: () => <RecentChats /> });
