/*
 * Lets the member pick the chat's highlight colour from a fixed list. A choice goes three ways:
 * into `JIMConfig` for the running app, into storage under `Theme`, and into the state that ticks
 * the row. On opening, the stored choice is read back to tick its row; the colour in `JIMConfig`
 * is not touched by that.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Menu } from '#/framework/components/box/Menu';
import { PressArea } from '#/framework/components/button/PressArea';
import { TickMark } from '#/framework/components/choice/Tick';
import { MbScrollView } from '#/framework/components/list/MbScrollView';
import { recordIn } from '#/framework/core/values/record';
import { JIMBaseScreen } from '#/framework/jim/frame/JIMBaseScreen';
import { JIMConfig } from '#/framework/jim/JIMConfig';
import { lookChanged } from '#/framework/runtime/layout/look';
import { Words } from '#/framework/runtime/layout/Words';
import { page } from '#/framework/runtime/page/MbComponent';
import { storage } from '#/platform/storage';

/**
 * `text` is both the label and the key by which a stored theme is found again. After a renaming,
 * an old choice no longer matches and the first theme is ticked.
 */
const themes = [
  { text: '紫色', value: '#9D60F6', subValue: '#ceb1fa' },
  { text: '绿色', value: '#6ad966', subValue: '#9cda9a' },
  { text: '蓝色', value: '#4d82fa', subValue: 'rgba(58,132,246,0.58)' },
  { text: '橙色', value: '#f89523', subValue: 'rgba(255,161,103,0.58)' },
  { text: '青色', value: '#ade83a', subValue: 'rgb(188,227,130)' },
];
type Theme = (typeof themes)[number];

/** The chat's colour. */
export default page({
  render: () => (
    <JIMBaseScreen title="主题选择">
      <MbScrollView>
        <Themes />
      </MbScrollView>
    </JIMBaseScreen>
  ),
});

function Themes() {
  // Undefined until storage has answered, and afterwards too if nothing was stored: then no row is
  // ticked.
  const [chosen, setChosen] = useState<Theme>();
  useEffect(() => {
    const show = (text: string | null) => {
      const stored = recordIn<Theme>(text);
      // The stored theme is looked up in `themes` because rows compare by identity: a freshly
      // parsed object would equal none of them.
      if (stored) setChosen(themes.find((theme) => theme.text === stored.text) ?? themes[0]);
    };
    storage.get('Theme').then(show, console.warn);
  }, []);

  const choose = (theme: Theme) => {
    // The colour is set before `lookChanged`, so that what is drawn anew finds it. Storing is not
    // awaited: if it fails, the colour still applies now, with a warning in the console.
    JIMConfig.ccHighlightedColor = theme.value;
    storage.set('Theme', JSON.stringify(theme)).catch(console.warn);
    setChosen(theme);
    lookChanged();
  };
  return (
    <Menu listed>
      {themes.map((theme) => (
        <PressArea
          key={theme.text}
          accessibilityRole="radio"
          aria-checked={theme === chosen}
          onPress={() => choose(theme)}
          style={styles.row}
        >
          <View style={[styles.colour, { backgroundColor: theme.value }]} />
          <Words size="medium" style={styles.name}>
            {theme.text}
          </Words>
          <TickMark isTicked={theme === chosen} color={theme === chosen ? theme.value : undefined} />
        </PressArea>
      ))}
    </Menu>
  );
}

/**
 * A radius of half the side, 12 of 24, makes the colour sample a circle.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 52 },
  colour: { width: 24, height: 24, borderRadius: 12 },
  name: { flex: 1 },
});
