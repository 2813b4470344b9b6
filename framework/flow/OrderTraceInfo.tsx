/*
 * Shows how far an order has come as a timeline built from the answer to `taskDiagram`. Mounting,
 * pulling to refresh and the retry button all go through `load`, which writes `entries` and
 * `hasFailed` to the page's state. `render` reads those two: without `entries` the placeholder
 * stands there, otherwise the timeline, or a hint when the list is empty. `drawFace` and
 * `drawEntry` draw each step from its entry alone.
 */
import { StyleSheet, View } from 'react-native';
import { MbNavigationBar } from '#/framework/components/bar/MbNavigationBar';
import { MbScrollView } from '#/framework/components/list/MbScrollView';
import { MbTimeline } from '#/framework/components/list/MbTimeline';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { t } from '#/framework/core/i18n';
import { DateFunc } from '#/framework/core/values/DateFunc';
import { PublicUtils } from '#/framework/core/values/PublicUtils';
import { durationText } from '#/framework/flow/duration';
import { answered, MbInterface } from '#/framework/function/MbInterface';
import { Words } from '#/framework/runtime/layout/Words';
import { handlers } from '#/framework/runtime/page/handlers';
import { page, type PageWith } from '#/framework/runtime/page/MbComponent';
import { PagePlaceholder } from '#/framework/runtime/page/PagePlaceholder';

/** Who has handled a step of the order, or has to. */
interface Entry {
  fusername?: string;
  /**
   * 'processed' gets its label, a missing or empty stage gets the red call to act, and any other
   * value shows nothing.
   */
  ftaskstage?: string;
  fcreatetime: string;
  /**
   * Missing as long as the step is open. The row then says in red that it is unreceived, counts
   * its duration up to now and leaves out the postscript.
   */
  finishtime?: string;
  fdescription?: string;
}

type Trace = PageWith<{ state: { entries?: Entry[]; hasFailed?: boolean } }>;

/** 流程监控: how far an order has come, and who has it now. */
export default page<Trace>({
  handlers: handlers<Trace>({
    __didMount_OrderTraceInfo() {
      return load(this);
    },
  }),

  render() {
    const { entries, hasFailed } = this.state;
    return (
      <>
        <MbNavigationBar title={t('Flow_monitoring')} />
        {entries ? (
          <MbScrollView enableRefresh onRefresh={(end) => void load(this).then(end)}>
            {entries.length ? (
              <MbTimeline data={entries} renderCircle={drawFace} renderDetail={drawEntry} style={styles.card} />
            ) : (
              <Words quiet style={styles.empty}>
                {t('Flow_emptyCC')}
              </Words>
            )}
          </MbScrollView>
        ) : (
          <PagePlaceholder failure={hasFailed ? t('Page_dataQueryError') : undefined} retry={() => void load(this)} />
        )}
      </>
    );
  },
});

/** Loads the order's steps. Those that are shown stay when that fails. */
async function load(page: Trace) {
  // Takes the error off the placeholder while a retry runs. `entries` is not touched, so a refresh
  // keeps the timeline on screen.
  page.setState({ hasFailed: false });
  const order = page.getParams()?.order ?? {};
  const { success, outParameter } = await answered((done) => MbInterface.taskDiagram(order, done));
  // The flag shows only while `entries` is still undefined. A failed load returns normally here,
  // so the pull to refresh still gets its `end` call.
  if (!success) return page.setState({ hasFailed: true });
  const { historyInfo, activeInfo } = outParameter;
  // Either list can be missing. Past steps come before the active ones: two in `historyInfo` and
  // one in `activeInfo` give three entries in that order. Two empty lists give `[]`, which counts
  // as loaded and leads to the hint, not to the placeholder.
  page.setState({ entries: [historyInfo ?? [], activeInfo ?? []].flat() });
}

/**
 * Spreading the name splits it by code points, so a first character made of a surrogate pair is
 * not cut in half. `||` also catches an empty name, for which `[0]` would give nothing to draw.
 */
const drawFace = ({ fusername }: Partial<Entry>) => (
  <View style={[styles.face, { backgroundColor: DefaultTheme.themeColor }]}>
    <Words color="white">{[...(fusername || '空')][0]}</Words>
  </View>
);

const drawEntry = (row: object) => {
  const { fusername, ftaskstage, fcreatetime, finishtime, fdescription } = row as Entry;
  const red = DefaultTheme.getSysColor('danger');
  return (
    <View style={styles.entry}>
      <View style={styles.head}>
        <Words style={styles.name}>
          {fusername}
          {'  '}
          {ftaskstage ? ftaskstage === 'processed' && t('Flow_processed') : <Words color={red}>{t('Flow_needToProcess')}</Words>}
        </Words>
        {finishtime ? (
          <Words size="small" quiet>
            {PublicUtils.formatDateStr(finishtime)}
          </Words>
        ) : (
          <Words size="small" color={red}>
            {t('Flow_unreceived')}
          </Words>
        )}
      </View>
      {!!fcreatetime && (
        <Words size="small" quiet>
          {t('TaskCenter_labelTimeConsuming')}
          {durationText(fcreatetime, finishtime || DateFunc.now())}
        </Words>
      )}
      {!!finishtime && (
        <Words size="small" quiet>
          {t('Flow_labelPostscript')}
          {fdescription}
        </Words>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  card: { margin: 12, padding: 16, paddingBottom: 0, borderRadius: 12, backgroundColor: 'white' },
  empty: { marginTop: 80, textAlign: 'center' },
  face: { width: 36, height: 36, borderRadius: 18, alignItems: 'center', justifyContent: 'center' },
  entry: { gap: 4 },
  head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 12 },
  name: { flexGrow: 1 },
});
