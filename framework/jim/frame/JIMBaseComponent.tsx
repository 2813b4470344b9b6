/*
 * Draws a bar that names the current trouble of the chat and, where something helps, a button for
 * it. `useChatTrouble` supplies the trouble and redraws the bar as it changes, while a timer holds
 * the bar back until the trouble has lasted for `patience`. The trouble's `remedy` then picks the
 * entry of `remedies` whose title and step the button gets.
 */
import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { PressArea } from '#/framework/components/button/PressArea';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { LoginFunc } from '#/framework/function/signIn/LoginFunc';
import { useChatTrouble } from '#/framework/jim/frame/chatTrouble';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { Words } from '#/framework/runtime/layout/Words';
import { openSignIn } from '#/framework/runtime/navigation/signInScreen';

/**
 * The keys are the `remedy` values that `troubleOf` gives out, so a new one there needs an entry
 * here.
 */
const remedies = {
  signIn: { title: '登录', step: () => openSignIn() },
  connect: { title: '重连', step: () => LoginFunc.jimLogin() },
};

/** How long the line may be gone before the bar says so, in milliseconds. */
const patience = 800;

/** Says on every screen of the chat why nothing comes or goes, and what helps. */
export function JIMBaseComponent() {
  const trouble = useChatTrouble();
  const [isMissed, setMissed] = useState(false);
  const isOver = !trouble;
  // The wait hangs on whether there is trouble, not on which. If "未连接[1]" turns into "连接中..."
  // after 500 ms, the timer runs on and the bar comes at 800. Trouble that ends sooner clears the
  // timer, so a short break shows nothing.
  useEffect(() => {
    if (isOver) return setMissed(false);
    const waiting = setTimeout(() => setMissed(true), patience);
    return () => clearTimeout(waiting);
  }, [isOver]);
  if (!trouble || !isMissed) return null;

  // Without a remedy, as with "登录中...", this is undefined, and a spinner stands in the place of
  // the alert icon and button.
  const remedy = trouble.remedy && remedies[trouble.remedy];
  const colour = DefaultTheme.themeColor;
  return (
    <View accessibilityLiveRegion="polite" style={styles.bar}>
      {remedy ? <Icon5 type="ii" name="alert-circle" size={18} color="#d74e4e" /> : <ActivityIndicator size="small" color={colour} />}
      <Words quiet style={styles.title}>
        {trouble.title}
      </Words>
      {remedy && (
        <PressArea onPress={remedy.step} style={styles.remedy}>
          <View style={[styles.button, { backgroundColor: colour }]}>
            <Words size="small" color="white">
              {remedy.title}
            </Words>
          </View>
        </PressArea>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44, paddingLeft: 16, backgroundColor: '#fdf1e7' },
  title: { flex: 1 },
  remedy: { minWidth: 44, minHeight: 44, justifyContent: 'center', paddingHorizontal: 12 },
  button: { paddingVertical: 3, paddingHorizontal: 12, borderRadius: 14 },
});
