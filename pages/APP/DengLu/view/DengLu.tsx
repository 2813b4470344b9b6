/*
 * Puts a coloured head with picture, brand and close button above a white panel, whose two tabs
 * hold the sign-in by password and the one by code. The close button and the device's back button
 * share one exit, leave(), which decides by the number of open routes. Head and panel also share
 * one radius, because the panel is drawn up over the lower edge of the head.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { accentColor, headGround } from '#/app/colors';
import { Icon5, MbTabs, PressArea, Words } from '#/framework/components';
import { Picture } from '#/framework/components/picture/Picture';
import { t } from '#/framework/core/i18n';
import { getRoutes, goBack, resetInitialRoute } from '#/framework/runtime/navigation/navigation';
import { page } from '#/framework/runtime/page/MbComponent';
import { onBackButton } from '#/platform/backButton';
import handlers from '../func/DengLu';

/** 登录 */
export default page({
  handlers,
  look: { pageBackgroundColor: 'white', statusBarStyle: 'light-content' },

  render: () => (
    <>
      <Head />
      <View style={styles.panel}>
        <MbTabs
          id="MbTabs_Wfh1JGTs"
          swipeEnabled
          tintColor={accentColor}
          tabBarStyle={styles.tabs}
          tabs={[
            { id: 'MbTabsItem_TB7SPi4C', title: '密码登录', page: 'MiMaDengLu' },
            { id: 'MbTabsItem_eelNwme8', title: '短信登录', page: 'DuanXinDengLu' },
          ]}
        />
      </View>
    </>
  ),
});

/**
 * A component of its own, so that it can use hooks. The effect has no dependencies: it registers
 * the back listener once on mount and hands React the listener's remove as the cleanup.
 */
function Head() {
  const { top } = useSafeAreaInsets();
  // With nothing else open, the back button would leave the app.
  useEffect(() => onBackButton(() => getRoutes().length === 1 && leave()).remove, []);
  return (
    <View style={[styles.head, { paddingTop: top }]}>
      <Picture source={require('#/app/resource/dltbbj.png')} resizeMode="cover" />
      <View style={styles.brand}>
        <View style={styles.mark}>
          <Picture source={require('#/app/resource/mark.png')} />
        </View>
        <View>
          <Words size={26} color="white" style={styles.name}>
            Lumeta
          </Words>
          <Words color="white">健康好物，安心之选</Words>
        </View>
      </View>
      <PressArea accessibilityLabel={t('common_close')} onPress={leave} style={[styles.close, { top }]}>
        <Icon5 type="ii" name="close" size={24} color="white" />
      </PressArea>
    </View>
  );
}

/** Closes the login screen without a sign-in. If nothing else is open, the app's first screen opens. */
function leave() {
  // With a page beneath, say two routes, going back uncovers it. With one route there is nothing
  // to go back to.
  if (getRoutes().length > 1) goBack();
  else resetInitialRoute();
  // Read by the back listener: with one route its result is true, with more it is false and
  // leave() is not called.
  return true;
}

/**
 * The panel overlaps the head by these 16, so its rounded corners show the head behind them. The
 * head's minHeight keeps that strip, and the brand's bottom padding allows for it.
 */
const radius = 16;

/**
 * Head and panel ask for 236 + 400 - 16 = 620. At 800, the panel alone takes the spare 180, as the
 * head has no flexGrow. At 500, the missing 120 comes almost wholly from the head, since shrinking
 * is weighted by 1000 × 236 against 1 × 400.
 */
const styles = StyleSheet.create({
  /** Gives way to the keyboard, so that the button stays in sight. */
  head: {
    flexBasis: 236,
    flexShrink: 1000,
    minHeight: radius,
    justifyContent: 'center',
    overflow: 'hidden',
    ...headGround,
  },
  brand: { flexDirection: 'row', alignItems: 'center', gap: 4, paddingLeft: 16, paddingBottom: radius },
  mark: { width: 84, height: 84 },
  name: { fontWeight: 'bold', letterSpacing: 2 },
  close: { position: 'absolute', right: 4, width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  panel: {
    flexGrow: 1,
    flexShrink: 1,
    flexBasis: 400,
    marginTop: -radius,
    borderTopLeftRadius: radius,
    borderTopRightRadius: radius,
    backgroundColor: 'white',
  },
  tabs: { backgroundColor: 'transparent' },
});
