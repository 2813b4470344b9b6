/*
 * Uses one overlay twice: first for the dialog, then for a layer that absorbs stray taps.
 * `showModal` waits on a promise that settles when the dialog hands back a key of `answers`, and
 * the record under that key becomes the result given to `report`. Taps are judged by one span,
 * `restless`, both before the dialog may be dismissed and after it is answered.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PressArea } from '#/framework/components/button/PressArea';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { t } from '#/framework/core/i18n';
import { report, type Callbacks } from '#/framework/function/results';
import { Words } from '#/framework/runtime/layout/Words';
import { Colors } from '#/framework/runtime/navigation/cm';
import { Mask } from '#/framework/runtime/overlays/Mask';
import { showOverlay } from '#/framework/runtime/overlays/overlays';
import { useBackButton } from '#/framework/runtime/overlays/useBackButton';

interface Question {
  title?: string;
  content?: string;
  showCancel?: boolean;
  cancelText?: string;
  cancelColor?: string;
  confirmText?: string;
  confirmColor?: string;
}

interface ModalAnswer {
  errMsg: 'showModal:ok' | 'showModal:cancel';
  confirm: boolean;
  cancel: boolean;
}

/**
 * The keys are the words the dialog answers with. A cancel is an ordinary result here, not a
 * thrown error, and differs by `errMsg` and the two flags.
 */
const answers = {
  confirm: { errMsg: 'showModal:ok', confirm: true, cancel: false },
  cancel: { errMsg: 'showModal:cancel', confirm: false, cancel: true },
} as const;

/**
 * Asks with buttons of its own words and colours, and answers which was pressed; a plain question is `askFirst`. A tap
 * beside the dialog and the back button cancel.
 */
export const showModal = ({ success, fail, complete, ...question }: Question & Callbacks) =>
  report({ success, fail, complete }, async () => {
    const answer = await new Promise<keyof typeof answers>((resolve) => {
      // Opened empty and filled below, because `close` needs the overlay's own `update` and
      // `remove` before the dialog that calls it can be built.
      const overlay = showOverlay(null);
      const close = (pressed: keyof typeof answers) => {
        // The shield replaces the dialog before the promise resolves, so the caller goes on at
        // once while the shield still lies there and later removes the overlay itself.
        overlay.update(<Shield remove={overlay.remove} />);
        resolve(pressed);
      };
      overlay.update(<Dialog {...question} answer={close} />);
    });
    // A copy, so that a caller who changes the result leaves the shared record as it was.
    return { ...answers[answer] } as ModalAnswer;
  });

/**
 * In milliseconds.
 */
const restless = 400;

/** Lies over the screen for a moment after the answer, and takes further taps: they are not meant for what comes next. */
function Shield({ remove }: { remove: () => void }) {
  const [taps, setTaps] = useState(0);
  // A tap changes `taps`, which clears the running timer and starts a new one: a tap after 300 ms
  // moves the removal from 400 to 700 ms.
  useEffect(() => {
    const waiting = setTimeout(remove, restless);
    return () => clearTimeout(waiting);
  }, [taps]);
  return <Mask onPress={() => setTaps(taps + 1)} />;
}

/**
 * Without `showCancel` the cancel button goes, but the back button and a tap beside the dialog
 * still answer `cancel`. The defaults stand in for undefined only.
 */
function Dialog({
  title,
  content,
  showCancel = true,
  cancelText = t('common_cancel'),
  cancelColor = '#57606a',
  confirmText = t('common_confirm'),
  confirmColor = DefaultTheme.themeColor,
  answer,
}: Question & { answer: (pressed: keyof typeof answers) => void }) {
  const cancel = () => answer('cancel');
  useBackButton(cancel);
  // The member may still be tapping where the button was that opened the dialog. Such taps do not close it.
  const lastTap = useRef(performance.now());
  // Measures from the last tap, not from the opening, and adding the pause sets `lastTap` to now.
  // Opened at 1000, a tap at 1300 is ignored (300), one at 1600 too (300), and one at 2100 cancels
  // (500).
  const tapBeside = () => {
    const pause = performance.now() - lastTap.current;
    lastTap.current += pause;
    if (pause > restless) cancel();
  };
  return (
    <Mask onPress={tapBeside} style={styles.ground}>
      <View
        accessibilityViewIsModal
        aria-label={title}
        role="alertdialog"
        // Taps on the dialog must not count as taps beside it.
        onStartShouldSetResponder={() => true}
        style={styles.dialog}
      >
        <View style={styles.words}>
          {!!title && (
            <Words size="medium" strong style={styles.title}>
              {title}
            </Words>
          )}
          {!!content && (
            <Words size="medium" quiet style={styles.content}>
              {content}
            </Words>
          )}
        </View>
        <View style={styles.buttons}>
          {showCancel && <Button text={cancelText} color={cancelColor} onPress={cancel} />}
          {showCancel && <View style={styles.line} />}
          <Button text={confirmText} color={confirmColor} onPress={() => answer('confirm')} />
        </View>
      </View>
    </Mask>
  );
}

/**
 * Shares the row evenly through `flex`, so a lone confirm button fills all of it.
 */
const Button = ({ text, color, onPress }: { text: string; color: string; onPress: () => void }) => (
  <PressArea onPress={onPress} style={styles.button}>
    <Words size="medium" strong numberOfLines={1} style={{ color }}>
      {text}
    </Words>
  </PressArea>
);

/**
 * `maxWidth` takes over on narrow screens: 84% of 320 is about 269, less than 300. The ground is
 * black at 60%, as `#0009` means an alpha of 0x99.
 */
const styles = StyleSheet.create({
  ground: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#0009' },
  dialog: { width: 300, maxWidth: '84%', borderRadius: 14, overflow: 'hidden', backgroundColor: 'white' },
  words: { minHeight: 88, justifyContent: 'center', gap: 8, paddingHorizontal: 20, paddingVertical: 22 },
  title: { textAlign: 'center' },
  content: { textAlign: 'center' },
  buttons: { flexDirection: 'row', borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: Colors.lineColor },
  line: { width: StyleSheet.hairlineWidth, backgroundColor: Colors.lineColor },
  button: { flex: 1, height: 48, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 12 },
});
