import { findPage } from '#/framework/runtime/navigation/cm';
import { tellFirst } from '#/framework/runtime/overlays/Alert5';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import { refreshMember } from '#/pages/shared/member/member';

/**
 * The member reads that it has been sent, and is back at the list from which he came. The list of that name shows it
 * anew; without one, whoever opened the page gets an answer.
 */
export const submitted = (page: MbComponent, list?: string) =>
  tellFirst('提交成功', () => {
    if (list) findPage(list)?.callEventFunc('loadPageData');
    else page.pushDataCallback();
    refreshMember();
    // Whoever has left stays where he is by now.
    if (page.isRemoved) return;
    // Some openers name no list, or one that is not open.
    const { ROUTENAME } = page.getPushCustomData() ?? {};
    const opener = ROUTENAME && findPage(ROUTENAME);
    if (opener) opener.comeForward();
    else page.goBack();
  });
