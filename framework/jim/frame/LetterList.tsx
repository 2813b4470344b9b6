/*
 * Joins a sectioned list with a column of letters that scrolls it. Both work through one ref to
 * the list, either the caller's or one made here: a tapped letter is looked up among the list's
 * sections, and the list scrolls to the one found. The caller's props are spread after the
 * defaults, so they can replace the header, the separator and the rest.
 */
import { useRef, type ComponentProps, type RefObject } from 'react';
import { StyleSheet, View } from 'react-native';
import { MbLettersView } from '#/framework/components/list/MbLettersView';
import { MbSectionList } from '#/framework/components/list/MbSectionList';
import { RowLine } from '#/framework/jim/frame/ChatRow';
import { JIMConfig } from '#/framework/jim/JIMConfig';
import { Words } from '#/framework/runtime/layout/Words';

/** An address book: people under the letter that `groupField` has of them, with the alphabet beside them. */
export function LetterList({ list: given, ...props }: ComponentProps<typeof MbSectionList> & { list?: RefObject<MbSectionList | null> }) {
  // Made even when the caller brings a ref, because hooks have to run in the same order at each
  // render.
  const own = useRef<MbSectionList>(null);
  const list = given ?? own;

  const scrollTo = (letter: string) => {
    if (letter === '↑') return list.current?.scrollToOffset(0);
    // With sections A and C, "C" gives 1 and "B" gives -1. A letter without people, or a list that
    // is not mounted yet, leaves everything where it is.
    const sectionIndex = list.current?.getRows().findIndex(({ key }) => key === letter) ?? -1;
    if (sectionIndex >= 0) list.current?.scrollToLocation({ sectionIndex, animated: true });
  };

  return (
    <View style={styles.room}>
      <MbSectionList
        ref={list}
        refreshable
        renderCustomSectionHeader={({ key }) => <Letter letter={key} />}
        hiddenFootText
        showSeparatorLine
        separatorView={<RowLine />}
        {...props}
      />
      <View style={styles.letters}>
        <MbLettersView scrollTo={scrollTo} />
      </View>
    </View>
  );
}

const Letter = ({ letter }: { letter: string }) => (
  <Words accessibilityRole="header" size="small" quiet style={styles.letter}>
    {letter}
  </Words>
);

/**
 * `letters` lies over the right edge of the list at its full height. With `box-none` only the
 * letters themselves take touches, and the rest of the column lets them through to the rows.
 */
const styles = StyleSheet.create({
  room: { flex: 1 },
  letters: { position: 'absolute', top: 0, bottom: 0, right: 0, justifyContent: 'center', pointerEvents: 'box-none' },
  letter: { paddingHorizontal: 16, paddingVertical: 5, backgroundColor: JIMConfig.backgroundColor },
});
