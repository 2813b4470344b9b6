/*
 * Draws the cards that the upgrade dialogs show: an offer, the progress, the result, and a plain
 * older look. The cards keep no state of the upgrade; callers pass in texts, fractions and buttons
 * and replace the whole card at each step. Only `Button` has state, for the time its action runs.
 * Colours and font sizes are read from `DefaultTheme` at each rendering, so a newly drawn card
 * follows the theme.
 */
import { useState, type ReactNode } from 'react';
import {
  Image,
  ScrollView,
  StyleSheet,
  Text,
  TouchableOpacity,
  View,
  type TextProps,
} from 'react-native';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { t } from '#/framework/core/i18n';
import { Busy } from '#/framework/runtime/layout/Busy';

/**
 * The bundler resolves `require` while building, so each path has to be a literal and cannot be
 * put together at run time.
 */
const pictures = {
  rocket: require('@lobehub/fluent-emoji-3d/assets/1f680.webp'),
  parcel: require('@lobehub/fluent-emoji-3d/assets/1f4e6.webp'),
  trouble: require('@lobehub/fluent-emoji-3d/assets/1f615.webp'),
};

interface CardButton {
  /**
   * It also serves as the React key, so the titles within one card must differ.
   */
  title: string;
  /** The button is busy until the returned promise has settled. */
  onPress: () => unknown;
  /** The button has the theme colour. */
  main?: boolean;
}

/** What is new, and the choice whether to take it. */
export const PromptCard = ({ notes, buttons }: { notes?: string; buttons: CardButton[] }) => (
  <View style={[styles.card, styles.narrow]}>
    <View style={[styles.banner, { backgroundColor: DefaultTheme.themeColor }]}>
      <Words size="font-size-extra-large" style={styles.bannerTitle}>
        {t('Upgrade_title')}
      </Words>
      <Image source={pictures.rocket} style={styles.rocket} />
    </View>
    <View style={styles.body}>
      <Words style={styles.label}>{t('Upgrade_updateDesc')}：</Words>
      <ScrollView style={styles.notes}>
        <Words style={styles.text}>{notes}</Words>
      </ScrollView>
      {buttons.map((button) => (
        <Button key={button.title} {...button} />
      ))}
    </View>
  </View>
);

/** `fraction` is what has arrived, from 0 to 1. */
export const ProgressCard = ({ fraction, note }: { fraction: number; note?: string }) => (
  <View style={[styles.card, styles.narrow, styles.low]}>
    <View style={[styles.picture, { backgroundColor: DefaultTheme.themeColor }]}>
      <Image source={pictures.parcel} style={styles.parcel} />
    </View>
    <View style={[styles.body, styles.progressBody]}>
      <Words style={styles.centred}>{t('Upgrade_hintDownloading')}</Words>
      <ProgressBar fraction={fraction} />
      {note && (
        <Words size="font-size-extra-small" numberOfLines={2} style={styles.note}>
          {note}
        </Words>
      )}
    </View>
  </View>
);

/**
 * `failed` only adds the picture; the wording is up to the caller. The buttons share the row in
 * equal widths.
 */
interface ResultProps {
  failed?: boolean;
  title: string;
  message?: string;
  buttons: CardButton[];
}

/** How the upgrade went, and what can follow. */
export const ResultCard = ({ failed, title, message, buttons }: ResultProps) => (
  <View style={[styles.card, styles.narrow]}>
    <View style={[styles.body, styles.result]}>
      {failed && <Image source={pictures.trouble} style={styles.trouble} />}
      <Words size="font-size-large" style={styles.title}>
        {title}
      </Words>
      {message && <Words style={styles.centred}>{message}</Words>}
    </View>
    <View style={styles.row}>
      {buttons.map((button) => (
        <View key={button.title} style={styles.share}>
          <Button {...button} />
        </View>
      ))}
    </View>
  </View>
);

/**
 * Without buttons the foot is left out altogether. `PlainCard` calls `onPress` directly and does
 * not use `Button`, so its buttons show no busy state.
 */
interface PlainProps {
  title: string;
  children: ReactNode;
  buttons?: CardButton[];
}

/** The older look: a title bar, a message, and buttons between thin lines. */
export const PlainCard = ({ title, children, buttons = [] }: PlainProps) => (
  <View style={[styles.card, styles.wide]}>
    <Words size="font-size-medium" style={styles.titleBar}>
      {title}
    </Words>
    <View style={styles.body}>{children}</View>
    {buttons.length > 0 && (
      <View style={styles.foot}>
        {buttons.map(({ title, onPress, main }, index) => (
          <TouchableOpacity
            key={title}
            accessibilityRole="button"
            onPress={onPress}
            style={[styles.plainButton, index > 0 && styles.line]}
          >
            <Words size="font-size-medium" style={main && { color: DefaultTheme.themeColor }}>
              {title}
            </Words>
          </TouchableOpacity>
        ))}
      </View>
    )}
  </View>
);

/**
 * Expects a fraction from 0 to 1; nothing here limits it.
 */
export function ProgressBar({ fraction }: { fraction: number }) {
  // Rounded up, so the first bytes already show: 0.001 gives 1%, and 0.425 gives 43%. `as const`
  // keeps the type a number with a percent sign, which `width` accepts, where a plain string would
  // not do.
  const percentage = `${Math.ceil(fraction * 100)}%` as const;
  return (
    <View accessibilityRole="progressbar" style={styles.bar}>
      <View style={[styles.done, { width: percentage, backgroundColor: DefaultTheme.themeColor }]} />
      <Words size="font-size-extra-small" style={fraction > 0.5 && styles.onColour}>
        {percentage}
      </Words>
    </View>
  );
}

/**
 * The caller's style comes last in the list and so overrides the colour and size set here.
 */
export const Words = ({ size = 'font-size-normal', style, ...props }: TextProps & { size?: string }) => (
  <Text {...props} style={[styles.words, { fontSize: DefaultTheme.getSize(size) }, style]} />
);

/**
 * While the action runs, a spinner replaces the title and the button is disabled, so a second tap
 * cannot start a second download or installation.
 */
function Button({ title, onPress, main }: CardButton) {
  const [busy, setBusy] = useState(false);
  const press = async () => {
    setBusy(true);
    try {
      // `await` also takes actions that return no promise; for them the button is free again
      // almost at once.
      await onPress();
    } finally {
      // In `finally`, so that the button can be used again even when the action fails.
      setBusy(false);
    }
  };
  const { themeColor } = DefaultTheme;
  return (
    <TouchableOpacity
      accessibilityRole="button"
      disabled={busy}
      onPress={press}
      style={[styles.button, main && DefaultTheme.mainGround]}
    >
      {busy ? (
        <Busy color={main ? 'white' : themeColor} />
      ) : (
        <Words size="font-size-medium" style={{ color: main ? 'white' : '#666' }}>
          {title}
        </Words>
      )}
    </TouchableOpacity>
  );
}

/**
 * Holds just the colour; each style that spreads it chooses which edge gets the line.
 */
const hairline = { borderColor: '#e6e6e6' };

/**
 * `low` needs a height of its own, because the picture and the text below it divide the card by
 * `flex: 1`. `done` is positioned absolutely, so the growing fill does not push the percentage out
 * of the centre, and the bar's hidden overflow cuts the fill to the rounded ends.
 */
const styles = StyleSheet.create({
  card: { overflow: 'hidden', borderRadius: 14, backgroundColor: 'white' },
  narrow: { width: '80%', maxWidth: 420 },
  wide: { width: '88%', maxWidth: 460 },
  low: { height: '34%', minHeight: 250 },
  words: { color: '#333' },
  banner: {
    height: 110,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingLeft: 24,
    paddingRight: 18,
  },
  bannerTitle: { color: 'white', fontWeight: 'bold' },
  rocket: { width: 84, height: 84 },
  body: { padding: 20, gap: 10 },
  label: { fontWeight: 'bold' },
  notes: { minHeight: 140, maxHeight: 200 },
  text: { color: '#555', lineHeight: 22 },
  picture: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  parcel: { width: 72, height: 72 },
  progressBody: { flex: 1, justifyContent: 'center', paddingVertical: 10 },
  centred: { textAlign: 'center', color: '#555', lineHeight: 22 },
  note: { textAlign: 'center', color: '#666' },
  bar: {
    height: 18,
    justifyContent: 'center',
    alignItems: 'center',
    overflow: 'hidden',
    borderRadius: 9,
    backgroundColor: '#eee',
  },
  done: { position: 'absolute', left: 0, top: 0, bottom: 0 },
  onColour: { color: 'white' },
  result: { alignItems: 'center', paddingTop: 26 },
  trouble: { width: 72, height: 72 },
  title: { fontWeight: 'bold', textAlign: 'center' },
  row: { flexDirection: 'row', gap: 12, paddingHorizontal: 20, paddingBottom: 20 },
  share: { flex: 1 },
  button: { height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: 22, backgroundColor: '#f5f5f7' },
  titleBar: {
    paddingVertical: 14,
    textAlign: 'center',
    fontWeight: 'bold',
    borderBottomWidth: StyleSheet.hairlineWidth,
    ...hairline,
  },
  foot: { flexDirection: 'row', borderTopWidth: StyleSheet.hairlineWidth, ...hairline },
  plainButton: { flex: 1, height: 48, alignItems: 'center', justifyContent: 'center' },
  line: { borderLeftWidth: StyleSheet.hairlineWidth, ...hairline },
});
