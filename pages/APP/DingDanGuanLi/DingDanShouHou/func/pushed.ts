import { t } from '#/framework/core/i18n';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';

/** These pages show rows that their openers name. They can fail to come, and be asked for again. */
export const failed = (page: MbComponent) => page.setState({ failure: t('Page_dataQueryError') });

export function askAgain(page: MbComponent) {
  page.setState({ failure: undefined });
  page.parsePush(page.getPush());
}
