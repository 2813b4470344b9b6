/*
 * Lays a strip of letters over a sectioned list and jumps to the section whose key is the letter
 * touched. The list itself, its rows and its scrolling come from MbSectionList; this class
 * supplies defaults for the look and wraps the inherited render.
 */
import { StyleSheet, View } from 'react-native';
import { MbLettersView } from '#/framework/components/list/MbLettersView';
import { MbSectionList } from '#/framework/components/list/MbSectionList';
import type { Section } from '#/framework/components/list/sections';
import { RowLine } from '#/framework/jim/frame/ChatRow';
import { Nobody } from '#/framework/jim/frame/Nobody';
import { Words } from '#/framework/runtime/layout/Words';

/** An address book: friends under their letters, with the alphabet at the edge. `groupField` names the field with the letter. */
export class LetterList extends MbSectionList {
  static defaultProps = {
    refreshable: true,
    hiddenFootText: true,
    showSeparatorLine: true,
    separatorView: <RowLine />,
    renderCustomSectionHeader: ({ key }: Section) => (
      <Words accessibilityRole="header" size="small" quiet style={styles.letter}>
        {key}
      </Words>
    ),
    renderEmptyView: () => (
      <Nobody way="添加好友" screen="JIMAddFriend">
        还没有好友
      </Nobody>
    ),
  };

  /**
   * An arrow function, so that "this" still is the list when the strip calls it.
   */
  private scrollTo = (letter: string) => {
    // The arrow stands for the top of the list and is no section key.
    if (letter === '↑') return this.scrollToOffset(0, false);
    // The position among the rows serves as the section index. A letter without friends gives -1,
    // and the list stays where it is.
    const sectionIndex = this.getRows().findIndex(({ key }) => key === letter);
    if (sectionIndex >= 0) this.scrollToLocation({ sectionIndex, animated: false });
  };

  render() {
    return (
      <View style={styles.room}>
        {super.render()}
        {this.getCount() > 0 && (
          <View style={styles.letters}>
            <MbLettersView scrollTo={this.scrollTo} />
          </View>
        )}
      </View>
    );
  }
}

/**
 * The strip covers the full height of the right edge; "box-none" lets touches that miss the
 * letters reach the list below.
 */
const styles = StyleSheet.create({
  room: { flex: 1 },
  letters: { position: 'absolute', top: 0, bottom: 0, right: 0, justifyContent: 'center', pointerEvents: 'box-none' },
  letter: { paddingHorizontal: 16, paddingVertical: 5 },
});
