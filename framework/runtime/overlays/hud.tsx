/*
 * Draws what a HudState holds as a dimmed layer with a box in the middle. The component creates
 * the state object, hands it out through its ref and redraws whenever the state's store changes;
 * timing and callbacks stay in HudState. A screen therefore calls show and dismiss on the ref and
 * passes nothing in as props. Box chooses between an alert with a button and a dark box with a
 * sign, a text or both.
 */
import { useEffect, useImperativeHandle, useState, type Ref } from 'react';
import { StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { t } from '#/framework/core/i18n';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { Busy } from '#/framework/runtime/layout/Busy';
import { Fade } from '#/framework/runtime/layout/Fade';
import { BackArea } from '#/framework/runtime/overlays/BackArea';
import { HUDMode, HudState, type Showing } from '#/framework/runtime/overlays/HudState';
import { useStore } from '#/framework/runtime/overlays/store';

export { HUDMode };
export type { HudState };

/** The status box that a screen shows over itself: `show(title, mode, delay, callback)` and `dismiss(runCallback)`. */
export function Hud({ isInTab, ref }: { isInTab?: boolean; ref?: Ref<HudState> }) {
  // Made once per mounted Hud, so that timers and the callback outlast every redraw.
  const [hud] = useState(() => new HudState());
  const showing = useStore(hud.showing);
  useImperativeHandle(ref, () => hud);
  // Stops the timers when the screen goes, so that no callback runs for a screen that is no longer
  // there.
  useEffect(() => () => hud.dispose(), [hud]);
  return (
    <Fade visible={!!showing} style={styles.dimmer}>
      {/* A page in a tab has its content where others have the back arrow. */}
      {!isInTab && <BackArea />}
      {showing && <Box showing={showing} confirm={() => hud.dismiss(true)} />}
    </Fade>
  );
}

export { Hud as hud };

/**
 * Modes that are missing here get no icon; apart from text and alert, Box then shows the busy
 * sign, as it does without a mode.
 */
const statusIcons: Record<string, string> = { [HUDMode.success]: 'check-circle', [HUDMode.fail]: 'close' };

function Box({ showing: { title, mode, delay }, confirm }: { showing: Showing; confirm: () => void }) {
  // A plain string becomes the message and leaves the heading empty. Without a title both are
  // undefined, and the dark box shows its sign alone.
  const { title: heading, message } = title && typeof title === 'object' ? title : { message: title };
  const size = DefaultTheme.getSize('font-size-medium');

  // Confirming early dismisses with the callback, which also stops the timers, so the callback
  // does not run again at the end of the delay.
  if (mode === HUDMode.alert) {
    const button = { color: DefaultTheme.themeColor, fontSize: size };
    return (
      <View accessibilityRole="alert" style={[styles.box, styles.alert]}>
        <View style={styles.heading}>
          <Text style={[styles.headingText, { fontSize: size }]}>{heading}</Text>
        </View>
        <Text style={[styles.text, styles.alertText, { fontSize: size }]}>{message}</Text>
        <TouchableOpacity accessibilityRole="button" onPress={confirm} style={styles.confirm}>
          <Text style={button}>{t('common_confirm')}</Text>
          {delay > 0 && <Text style={button}>{t('Page_hudDelayClose', { delay: Math.ceil(delay) })}</Text>}
        </TouchableOpacity>
      </View>
    );
  }

  const icon = statusIcons[mode ?? ''];
  const textOnly = mode === HUDMode.text;
  return (
    <View accessibilityLiveRegion="polite" style={[styles.box, textOnly && styles.textOnly]}>
      {icon && <Icon5 type="FA" name={icon} size={34} color="white" style={styles.icon} />}
      {!icon && !textOnly && <Busy size="large" color="white" />}
      {!!message && <Text style={[styles.text, textOnly && styles.flush, { fontSize: size }]}>{message}</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  dimmer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(120,120,120,0.28)',
  },
  box: {
    alignItems: 'center',
    minWidth: 112,
    maxWidth: '80%',
    padding: 24,
    borderRadius: 10,
    overflow: 'hidden',
    backgroundColor: '#333',
  },
  textOnly: { paddingVertical: 15 },
  icon: { marginBottom: 10 },
  text: { marginTop: 6, color: 'white', textAlign: 'center' },
  flush: { marginTop: 0 },
  // As the phone's own dialogs.
  alert: { width: 300, padding: 0, borderRadius: 14, backgroundColor: 'white' },
  heading: { paddingTop: 22, paddingHorizontal: 20 },
  headingText: { color: '#222', fontWeight: 'bold' },
  alertText: { marginTop: 8, marginBottom: 22, paddingHorizontal: 20, color: '#57606a' },
  confirm: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    alignSelf: 'stretch',
    minHeight: 48,
    borderTopWidth: 1,
    borderTopColor: '#e8eaed',
  },
});
