/*
 * Mounts the navigation with the screens known so far and adds the rest once the container is
 * ready. Its onReady loads the full set, the new state renders the stack again, and an effect then
 * marks navigation as ready through isReadyRef. The surrounding services are started separately,
 * once after mounting.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { startTransition, useEffect, useState } from 'react';
import { afterStart } from '#/start/afterStart';
import { beginning } from '#/start/openAddressed';
import { allScreens, firstScreens, knownScreens } from '#/start/screens';
import { uriconfig } from '#/framework/core/config';
import { isReadyRef, navigationRef } from '#/framework/runtime/navigation/navigation';
import { OverlayHost } from '#/framework/runtime/overlays/SiblingModal';
import { PageBoundary } from '#/framework/runtime/page/PageBoundary';
import { afterInteractions } from '#/platform/afterInteractions';

const Stack = createNativeStackNavigator();

/** One stack holds every screen; overlays, messages and the sign-in modal lie above it. */
export function Root() {
  const [screens, setScreens] = useState(knownScreens);
  const { initialScreen, defaultScreen, loginScreen } = uriconfig;
  const described = [initialScreen, defaultScreen, loginScreen].filter((screen) => screen?.params);
  useEffect(() => void afterInteractions(afterStart), []);
  // Navigation waits until all screens are known.
  const settle = () => {
    // The two conditions can come true in either order, so this is tried from the effect and from
    // onReady. While only firstScreens are registered, the stack has no route for other pages, so
    // the flag stays down.
    if (screens !== firstScreens && navigationRef.isReady()) isReadyRef.current = true;
  };
  useEffect(settle, [screens]);
  const complete = async () => {
    // If knownScreens already went beyond firstScreens, the effect may have run before the
    // container was ready; this call then sets the flag without waiting for another render.
    settle();
    const all = await allScreens();
    startTransition(() => setScreens(all));
  };
  return (
    <OverlayHost>
      <NavigationContainer
        ref={navigationRef}
        initialState={{ routes: beginning() }}
        onReady={complete}
        documentTitle={{ enabled: false }}
        // Otherwise it makes addresses of all parameters, which fails at half an emoji.
        linking={{ enabled: false, prefixes: [] }}
      >
        <Stack.Navigator
          screenOptions={{ headerShown: false, animation: 'slide_from_right' }}
          screenLayout={({ navigation, children }) => (
            <PageBoundary leave={navigation.canGoBack() ? navigation.goBack : undefined}>{children}</PageBoundary>
          )}
        >
          {Object.entries(screens).map(([name, { screen, options }]) => {
            // Configured params and options reach a screen by its route name, and these options
            // are spread last, so they win over the screen's own. If two configured screens share
            // a name, the earlier in the list counts: initial, default, login.
            const descriptor = described.find(({ routeName }) => routeName === name);
            return (
              <Stack.Screen
                key={name}
                name={name}
                component={screen}
                initialParams={descriptor?.params}
                options={{ ...options, ...descriptor?.options }}
              />
            );
          })}
        </Stack.Navigator>
      </NavigationContainer>
    </OverlayHost>
  );
}
