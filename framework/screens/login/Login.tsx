/*
 * Builds the sign-in screens from one recipe: logo, form, an optional foot and the way on into the
 * app. The options are fixed when `signInPage` is called, and the two screens made here differ
 * only in `takesCodes`, which shapes the form and also picks the update check that follows.
 * SignInForm does the signing in and calls `enter` when it has succeeded.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Picture } from '#/framework/components/picture/Picture';
import { config, uriconfig } from '#/framework/core/config';
import { DeviceFunc } from '#/framework/function/DeviceFunc';
import { updateAfterSignIn } from '#/framework/function/upgrade/versionCheck';
import { initialRouteName } from '#/framework/runtime/navigation/navigation';
import { handlers } from '#/framework/runtime/page/handlers';
import { page } from '#/framework/runtime/page/MbComponent';
import { Form } from '#/framework/screens/login/Form';
import { SignInForm, type SignInFormProps } from '#/framework/screens/login/SignInForm';

type SignInPage = Pick<SignInFormProps, 'takesCodes' | 'phoneHint'> & { foot?: ReactNode };

/** A screen to sign in on. It leads to the screen that the app shows its members first. */
export const signInPage = ({ foot, ...form }: SignInPage = {}) =>
  page({
    look: { pageBackgroundColor: 'white' },
    handlers: handlers({
      __didMount_Login() {
        DeviceFunc.checkHotUpdate();
      },
    }),

    render() {
      const enter = () => {
        const { defaultScreen, defaultsy } = uriconfig;
        // The first name that is set wins: the default screen's route, then `defaultsy`, then the
        // initial route. `??` passes over null and undefined only, so an empty name would still
        // count as set.
        this.resetNavigationRoute(defaultScreen?.routeName ?? defaultsy ?? initialRouteName());
        if (form.takesCodes) void updateAfterSignIn();
        else DeviceFunc.checkUpdate();
      };
      return (
        <Form>
          <View style={styles.logo}>
            <Picture source={config.logo} ground="transparent" />
          </View>
          <SignInForm hasLinks onSignedIn={enter} {...form} />
          {foot}
        </Form>
      );
    },
  });

export const login = signInPage();
export const login2 = signInPage({ takesCodes: true });

const styles = StyleSheet.create({
  logo: { alignSelf: 'center', width: 96, height: 96, marginTop: '20%', marginBottom: '15%' },
});
