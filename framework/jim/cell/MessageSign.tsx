/*
 * Draws the small sign beside a message: a spinner while it is busy, otherwise a button to try
 * again or to download. The sign follows from the message alone, and the only state kept here is
 * the fade that holds it back at first.
 */
import { useEffect, useState, type ReactNode } from 'react';
import { Animated, Platform, StyleSheet } from 'react-native';
import { PressArea } from '#/framework/components/button/PressArea';
import type { MessageActions } from '#/framework/jim/cell/actions';
import { isFromHere, signOf } from '#/framework/jim/cell/signs';
import type { JIMMessage } from '#/framework/jim/packets';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { Busy } from '#/framework/runtime/layout/Busy';

/** Shows the sign of a message. A tap sends it again, or fetches its file. */
export function MessageSign({ message, actions }: { message: JIMMessage; actions: MessageActions }) {
  const sign = signOf(message);
  if (!sign) return null;
  // Where the message comes from decides what a tap does, not the sign: a failed one from here is
  // sent again, a failed one from elsewhere is fetched again.
  const isFetched = !isFromHere(message);
  const goOn = () => (isFetched ? actions.download(message) : actions.resend(message));
  // The key makes a changed sign start anew, invisible and with its own delay.
  return (
    <Late key={sign}>
      {sign === 'busy' ? (
        <Busy color="#7a9cc6" />
      ) : (
        <PressArea accessibilityLabel={isFetched ? '下载' : '重新发送'} onPress={goOn} style={styles.press}>
          {sign === 'failed' ? (
            <Icon5 type="ii" name="reload-circle" size={24} color="#ea4d4d" />
          ) : (
            <Icon5 type="ii" name="cloud-download-outline" size={22} color="#28b423" />
          )}
        </PressArea>
      )}
    </Late>
  );
}

/** Shows a sign after a moment. Most messages have gone out by then, and need none. */
function Late({ children }: { children: ReactNode }) {
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    // Nothing is seen for 300 milliseconds, and the sign is fully there after 500. The web has no
    // native driver for animations.
    const fade = Animated.timing(opacity, { toValue: 1, duration: 200, delay: 300, useNativeDriver: Platform.OS !== 'web' });
    fade.start();
    return () => fade.stop();
  }, []);
  return <Animated.View style={[styles.sign, { opacity }]}>{children}</Animated.View>;
}

/**
 * The width equals the room that the chat's cell keeps free beside the bubble.
 */
const styles = StyleSheet.create({
  sign: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  press: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
