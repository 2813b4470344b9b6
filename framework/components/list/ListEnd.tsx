/*
 * Turns the loading state of a list into what is drawn below its rows or instead of them. The
 * caller's own fetching view is asked first, then the empty list is dealt with, so everything
 * after that can count on rows being there. Failures offer `retry` in both cases.
 */
import { useEffect, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { PressArea } from '#/framework/components/button/PressArea';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { t } from '#/framework/core/i18n';
import { Busy } from '#/framework/runtime/layout/Busy';
import { Words } from '#/framework/runtime/layout/Words';
import { PagePlaceholder } from '#/framework/runtime/page/PagePlaceholder';

interface ListEndProps {
  isEmpty: boolean;
  /** 'waiting': nobody has asked for rows yet. 'more': the next ones come when the end comes near. */
  state: 'waiting' | 'loading' | 'failed' | 'more' | 'end';
  retry: () => void;
  renderEmptyView?: false | (() => ReactNode);
  hiddenFootText?: boolean;
  allLoadedText?: string;
  waitingSpinnerText?: string;
  getFetchingView?: () => ReactNode;
}

/** What stands after the last row, or in place of rows. */
export function ListEnd({ isEmpty, state, retry, renderEmptyView, hiddenFootText, getFetchingView, ...texts }: ListEndProps) {
  // The defaults stand in for undefined only: an empty `allLoadedText` stays empty, and then no
  // text is drawn at the end.
  const { allLoadedText = t('ListView_footText'), waitingSpinnerText } = texts;
  // Without rows this view replaces the placeholder during 'loading'; with rows it replaces the
  // busy foot during 'more'. In other states it is not used.
  if (getFetchingView && state === (isEmpty ? 'loading' : 'more')) return getFetchingView();
  if (isEmpty) {
    if (state === 'loading') return <PagePlaceholder />;
    if (state === 'failed') return <PagePlaceholder failure={t('Page_dataQueryError')} retry={retry} />;
    if (renderEmptyView === false) return null;
    // The key mounts a new view when the state changes. Without it, a list going from 'waiting' to
    // 'end' would keep its 600 ms delay, as the patience is read only on mounting.
    return <EmptyView key={state} patience={state === 'waiting' ? 600 : 0} draw={renderEmptyView} />;
  }
  if (state === 'more') {
    return (
      <View style={styles.foot}>
        <Busy />
        {!!waitingSpinnerText && (
          <Words size="small" quiet>
            {waitingSpinnerText}
          </Words>
        )}
      </View>
    );
  }
  if (state === 'failed') {
    return (
      <PressArea onPress={retry}>
        <Foot>
          {t('Page_dataQueryError')}
          <Words size="small" color={DefaultTheme.themeColor}>{`  ${t('common_refresh')}`}</Words>
        </Foot>
      </PressArea>
    );
  }
  // With rows, 'waiting' and 'loading' draw nothing here.
  if (state !== 'end' || hiddenFootText || !allLoadedText) return null;
  return <Foot>{allLoadedText}</Foot>;
}

/** Shows that there are no rows, after a moment: somebody may be about to load some. */
function EmptyView({ patience, draw }: { patience: number; draw?: () => ReactNode }) {
  // A patience of 0 shows the view in the first drawing already, with no blank moment.
  const [isShown, setShown] = useState(!patience);
  useEffect(() => {
    const waiting = setTimeout(() => setShown(true), patience);
    return () => clearTimeout(waiting);
  }, []);
  if (!isShown) return null;
  // The list's own view comes before the theme's. If the chosen one returns null or undefined, the
  // standard text appears.
  return (draw ?? DefaultTheme.MbListView?.renderEmptyView)?.() ?? <Foot>{t('ListView_nodata')}</Foot>;
}

const Foot = ({ children }: { children: ReactNode }) => (
  <Words size="small" quiet style={styles.text}>
    {children}
  </Words>
);

const styles = StyleSheet.create({
  foot: { flexDirection: 'row', minHeight: 48, gap: 8, alignItems: 'center', justifyContent: 'center' },
  text: { padding: 16, textAlign: 'center' },
});
