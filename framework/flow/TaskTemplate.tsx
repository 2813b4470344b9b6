import { StyleSheet, View } from 'react-native';
import { MbNavigationBar } from '#/framework/components/bar/MbNavigationBar';
import { Card } from '#/framework/components/box/Card';
import type { Deliver } from '#/framework/components/list/Fetching';
import { MbListView } from '#/framework/components/list/MbListView';
import type { MbListViewItem } from '#/framework/components/list/MbListViewItem';
import { t } from '#/framework/core/i18n';
import { flowChangedEvent } from '#/framework/flow/flowChanged';
import { openTask, type TaskRow } from '#/framework/flow/openTask';
import { answered, MbInterface } from '#/framework/function/MbInterface';
import { Words } from '#/framework/runtime/layout/Words';
import { handlers } from '#/framework/runtime/page/handlers';
import { page, type PageWith } from '#/framework/runtime/page/MbComponent';

type TaskList = PageWith<{ props: { queryType?: 'untreated' | 'processed' | 'completed' } }>;

const size = 10;

/** The member's tasks: those that wait for him, unless `queryType` names others. */
export default page<TaskList>({
  handlers: handlers<TaskList>({
    /** The first page loads as many tasks as are shown already, so that a member who has scrolled down keeps his place. */
    async onFetch_taskList(page: number, deliver: Deliver, fail: () => void) {
      const pages = Math.ceil(this.MbListView_taskList.getCount() / size);
      const asked = page === 1 ? { pageNum: 1, pageSize: size * (pages || 1) } : { pageNum: pages + 1, pageSize: size };
      const question = { ...asked, queryType: this.props.queryType };
      const { success, rows, outParameter } = await answered((done) => MbInterface.queryTask(question, done));
      if (success) deliver(rows ?? [], outParameter?.pageSize);
      else fail();
    },

    /** The member can be back here before the step that he took is done: the list loads anew once it is. */
    __didMount_TaskTemplate() {
      this.addListener(flowChangedEvent, () => this.isFocused && this.MbListView_taskList.onRefresh());
    },

    /** The member comes from another tab, or from a task that may be done by now. */
    __didReturn_TaskTemplate() {
      return this.MbListView_taskList.onRefresh();
    },

    onPress_taskList({ data }: MbListViewItem<TaskRow>) {
      return openTask(this, data);
    },
  }),

  render() {
    return (
      <>
        {!this.props.pName && <MbNavigationBar title={t('Flow_untreated')} />}
        <MbListView
          id="MbListView_taskList"
          childId="ftaskguid"
          refreshable
          pagination
          firstLoader
          item={drawTask}
          contentContainerStyle={styles.list}
        />
      </>
    );
  },
});

const drawTask = ({ fcreatorname, ftime, fpdisplayname, fdisplayname, fordernumber }: TaskRow) => (
  <Card headerTitle={fcreatorname} headerSubTitle={ftime}>
    <View style={styles.lines}>
      <Words>{[fpdisplayname, fdisplayname].filter(Boolean).join('：')}</Words>
      <Words size="small" quiet>
        {fordernumber}
      </Words>
    </View>
  </Card>
);

const styles = StyleSheet.create({
  list: { paddingTop: 6 },
  lines: { gap: 4, paddingHorizontal: 16, paddingVertical: 12 },
});
