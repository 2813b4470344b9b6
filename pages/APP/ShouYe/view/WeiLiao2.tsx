import JIMHome from '#/framework/jim/own/JIMHome';
import { page } from '#/framework/runtime/page/MbComponent';

/** 微聊: the chat as it comes, with its own friends. */
export default page({ ...JIMHome.declaration });
