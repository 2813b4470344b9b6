/*
 * Keeps one list of notices for the whole app and draws it in a single overlay above the pages. A
 * call to show puts the message in the list and lays the overlay if there is none; MessageScreen
 * follows the list's store and gives each entry a Slot with a MessageBar. An entry marked as
 * leaving first shrinks, and only then does its Slot have it removed. When the last one is gone,
 * MessageScreen takes the overlay away, and the next show lays a new one.
 */
import { useEffect, useState, type ReactNode } from 'react';
import { Animated, Easing, ScrollView, StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { hooks, type Message } from '#/framework/core/hooks';
import { t } from '#/framework/core/i18n';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { MessageList, ThemeMap, type Entry } from '#/framework/runtime/overlays/messages';
import { showOverlay, type Overlay } from '#/framework/runtime/overlays/overlays';
import { useStore } from '#/framework/runtime/overlays/store';

/**
 * Shared by the manager, which fills and clears it, and by MessageScreen, which draws its entries
 * and reports back what the user does.
 */
const messages = new MessageList();
/**
 * Undefined while no overlay is laid; this is what keeps show from laying a second one.
 */
let bar: Overlay | undefined;

/** Short notices at the top of the screen, above every page: success, error, info or warn. */
export const MessageManager = {
  sharedInstance: () => MessageManager,

  show(message?: Message, type?: string) {
    // The list comes first: MessageScreen hides the overlay as soon as it finds the list empty.
    messages.showMessage(message, type);
    bar ??= showOverlay(<MessageScreen />, { onTop: true });
  },

  error(message?: Message) {
    MessageManager.show(message, 'error');
  },

  goOn: () => messages.goOn(),

  // Forgetting the overlay matters as much as removing it, since show lays a new one only while
  // bar is undefined. With no overlay there, this merely clears the list.
  hidden() {
    bar?.remove();
    bar = undefined;
    messages.clear();
  },
};

// Importing this module is what connects the hook. It can take the bare function because show does
// not use `this`.
hooks.showMessage = MessageManager.show;

export function MessageScreen() {
  const entries = useStore(messages.entries);
  const { top } = useSafeAreaInsets();
  // Runs after the drawing, when the last Slot has shrunk and its entry has been removed, so the
  // overlay does not cut that movement short.
  useEffect(() => {
    if (!entries.length) MessageManager.hidden();
  }, [entries.length]);
  return (
    <View pointerEvents="box-none" style={[styles.screen, { top }]}>
      {entries.map((entry) => (
        <Slot key={entry.id} leaving={entry.leaving} onGone={() => messages.removeMessage(entry.id)}>
          <MessageBar
            entry={entry}
            hold={() => messages.holdMessage(entry.id)}
            close={() => messages.closeMessage(entry.id)}
          />
        </Slot>
      ))}
    </View>
  );
}

/** The place of one notice. It grows and shrinks softly, so that the notices below do not jump. */
function Slot({ leaving, onGone, children }: { leaving?: boolean; onGone: () => void; children: ReactNode }) {
  // Runs from 0 to 1 and drives both opacity and height. With content 52 high, a presence of 0.5
  // gives a place 26 high.
  const [presence] = useState(() => new Animated.Value(0));
  // The full height of the content. The content is positioned absolutely, so its measure does not
  // shrink along with the place around it.
  const [height, setHeight] = useState(0);
  useEffect(() => {
    const move = Animated.timing(presence, {
      toValue: leaving ? 0 : 1,
      duration: 180,
      easing: Easing.out(Easing.quad),
      // Heights are laid out, which the native driver cannot do.
      useNativeDriver: false,
    });
    // A movement that was stopped reports finished as false, so the entry is removed only once it
    // has shrunk completely.
    move.start(({ finished }) => finished && leaving && onGone());
    // If the notice starts to leave while it still grows, the growing stops here and the shrinking
    // goes on from the value reached.
    return () => move.stop();
  }, [leaving]);
  return (
    <Animated.View
      pointerEvents={leaving ? 'none' : 'box-none'}
      style={{ opacity: presence, height: Animated.multiply(presence, height) }}
    >
      <View onLayout={(event) => setHeight(event.nativeEvent.layout.height)} style={styles.slotContent}>
        {children}
      </View>
    </Animated.View>
  );
}

interface MessageBarProps {
  entry: Entry;
  /** Keeps the message from closing by itself, since the user reads on. */
  hold: () => void;
  close: () => void;
}

export function MessageBar({ entry: { type, msg, detail }, hold, close }: MessageBarProps) {
  // Once opened, the detail stays open until the notice closes: the two buttons in the row give
  // way to one at the foot.
  const [detailed, setDetailed] = useState(false);
  const { bkColor, textColor, lineColor, icon } = ThemeMap[type];
  const text = { color: textColor, fontSize: DefaultTheme.getSize('font-size-normal') };
  const openDetail = () => {
    // Without this the notice could close by itself while the user reads the detail.
    hold();
    setDetailed(true);
  };
  return (
    <View accessibilityRole="alert" style={[styles.bar, { backgroundColor: bkColor, borderColor: lineColor }]}>
      <View style={[styles.row, detailed && { paddingRight: 14 }]}>
        <View style={styles.typeIcon}>
          <Icon5 type="antdesign" name={icon} size={20} color={textColor} />
        </View>
        <View style={[styles.divider, { backgroundColor: lineColor }]} />
        <Title text={msg} style={text} onPress={hold} />
        {!detailed && (
          <>
            {!!detail && <Button icon="infocirlceo" color={textColor} label={t('common_show')} onPress={openDetail} />}
            <Button icon="close" color={textColor} label={t('Message_close')} onPress={close} />
          </>
        )}
      </View>
      {detailed && (
        <>
          <ScrollView style={styles.detail}>
            <Text style={[styles.detailText, text]}>{detail}</Text>
          </ScrollView>
          <TouchableOpacity
            accessibilityRole="button"
            onPress={close}
            style={[styles.foot, { borderTopColor: lineColor }]}
          >
            <Text style={text}>{t('common_close')}</Text>
          </TouchableOpacity>
        </>
      )}
    </View>
  );
}

interface TitleProps {
  text: string;
  style: { color: string; fontSize: number };
  onPress: () => void;
}

/** Three lines show as they are; a longer text scrolls in a little less. */
function Title({ text, style, onPress }: TitleProps) {
  const [long, setLong] = useState(false);
  // At font size 16 a line is 22 high, and three lines with the text's padding of 10 above and
  // below make 86. Four lines make 108, so such a text counts as long and scrolls within 70.
  const lineHeight = Math.round(style.fontSize * 1.375);
  const threeLines = 3 * lineHeight + 2 * 10;
  const maxHeight = long ? 70 * (style.fontSize / 16) : threeLines;
  return (
    <ScrollView scrollEnabled={long} style={[styles.title, { maxHeight }]}>
      <Text
        onPress={onPress}
        onLayout={(event) => setLong(event.nativeEvent.layout.height > threeLines + 1)}
        style={[styles.titleText, style, { lineHeight }]}
      >
        {text}
      </Text>
    </ScrollView>
  );
}

/**
 * The button shows an icon alone, so the label is what a screen reader has to read out.
 */
function Button({ icon, color, label, onPress }: { icon: string; color: string; label: string; onPress: () => void }) {
  return (
    <TouchableOpacity accessibilityRole="button" accessibilityLabel={label} onPress={onPress} style={styles.button}>
      <Icon5 type="antdesign" name={icon} size={20} color={color} />
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  // Notices cover the page's title alone: the page can be seen, and the buttons beside the title can be pressed.
  screen: { position: 'absolute', left: 48, right: 48 },
  slotContent: { position: 'absolute', top: 0, left: 0, right: 0, paddingBottom: 8 },
  bar: {
    minHeight: 44,
    borderRadius: 8,
    borderWidth: StyleSheet.hairlineWidth,
    boxShadow: '0 2px 10px rgba(0, 0, 0, 0.08)',
  },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 44, paddingHorizontal: 4 },
  typeIcon: { width: 36, alignItems: 'center' },
  divider: { width: 1, alignSelf: 'stretch', transform: [{ scaleY: 0.6 }] },
  title: { flex: 1 },
  titleText: { paddingVertical: 10, paddingLeft: 10 },
  button: { width: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  detail: { height: 150 },
  detailText: { paddingVertical: 10, paddingHorizontal: 26 },
  foot: { minHeight: 44, alignItems: 'center', justifyContent: 'center', borderTopWidth: StyleSheet.hairlineWidth },
});
