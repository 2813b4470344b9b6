import { RecentChats } from '#/framework/jim/recent/RecentChats';
import { page } from '#/framework/runtime/page/MbComponent';

export default page({ render: () => <RecentChats /> });
