import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { accentColor, inkColor, softAccent } from '#/app/colors';
import { Icon5, MbButton, MbTextInput, Touchable, Words } from '#/framework/components';
import { goBack } from '#/framework/runtime/navigation/navigation';

interface SearchHeadProps {
  /** The word that the page has been searched for already. */
  word?: string;
  placeholder?: string;
  /** The button's words. */
  title?: string;
  onSearch: (word: string) => void;
  /** The arrow's colour, for pages that bring their own ground: the head then has none. */
  ink?: string;
  before?: ReactNode;
  after?: ReactNode;
}

/** The head of pages with a search. The button starts it, and not the typing. */
export function SearchHead({ word: given = '', placeholder = '请输入搜索内容', title = '搜索', onSearch, ink, before, after }: SearchHeadProps) {
  const { top } = useSafeAreaInsets();
  const [word, setWord] = useState(given);
  return (
    <View style={[styles.head, { paddingTop: top + 6 }, !ink && styles.ground]}>
      <BackArrow color={ink} />
      <View style={styles.box}>
        {before}
        <MbTextInput value={word} placeholder={placeholder} onChangeText={setWord} style={styles.input} />
        <MbButton type="solid" title={title} interval={200} onPress={() => onSearch(word)} />
      </View>
      {after}
    </View>
  );
}

export const BackArrow = ({ color = inkColor, onPress = goBack }: { color?: string; onPress?: () => void }) => (
  <Touchable accessibilityLabel="返回" onPress={onPress} style={styles.back}>
    <Icon5 type="iconfont_dreva" name="icon-jiantou" size={22} color={color} />
  </Touchable>
);

/** Looks like the field of a `SearchHead`, and leads to the page that has one. */
export const SearchEntry = ({ push }: { push: string }) => (
  <Touchable accessibilityLabel="搜索" push={push} style={[styles.box, styles.entry]}>
    <Words quiet numberOfLines={1} style={styles.hint}>
      请输入搜索内容
    </Words>
    <Icon5 type="iconfont_dreva" name="icon-sousuo" size={20} color={accentColor} />
  </Touchable>
);

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', paddingRight: 12, paddingBottom: 8 },
  ground: { backgroundColor: 'white' },
  back: { width: 44, height: 48, alignItems: 'center', justifyContent: 'center' },
  box: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 46,
    borderWidth: 1,
    borderColor: softAccent,
    borderRadius: 23,
    overflow: 'hidden',
    backgroundColor: 'white',
  },
  entry: { paddingHorizontal: 16 },
  hint: { flex: 1 },
  input: { flex: 1, paddingLeft: 16 },
});
