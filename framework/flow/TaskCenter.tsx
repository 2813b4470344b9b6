/*
 * Puts one `TaskTemplate` page under each tab and hands it the `queryType` that it sends with its
 * query.
 */
import { MbNavigationBar } from '#/framework/components/bar/MbNavigationBar';
import { MbTabs } from '#/framework/components/tabs/MbTabs';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { t } from '#/framework/core/i18n';
import TaskTemplate from '#/framework/flow/TaskTemplate';
import { page } from '#/framework/runtime/page/MbComponent';

/**
 * The order here is the order of the tabs. Each word is also part of a text key: 'untreated' comes
 * first, as `MbTabsItem_1` with the title `Flow_untreated`.
 */
const lists = ['untreated', 'processed', 'completed'];

/** 任务中心: what waits for the member, what he has passed on, and what is done. */
export default page({
  render: () => (
    <>
      <MbNavigationBar title={t('TaskCenter_title')} />
      <MbTabs
        tintColor={DefaultTheme.themeColor}
        tabs={lists.map((queryType, index) => ({
          id: `MbTabsItem_${index + 1}`,
          title: t(`Flow_${queryType}`),
          page: TaskTemplate,
          props: { queryType },
        }))}
      />
    </>
  ),
});
