import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useEffect } from 'react';
import { afterStart } from '#/start/afterStart';
import type { assemble } from '#/start/assemble';
import { followLinks } from '#/start/openAddressed';
import { uriconfig } from '#/framework/core/config';
import { initialRouteName, isReadyRef, navigationRef } from '#/framework/runtime/navigation/navigation';
import { OverlayHost } from '#/framework/runtime/overlays/SiblingModal';
import { PageBoundary } from '#/framework/runtime/page/PageBoundary';
import { afterInteractions } from '#/platform/afterInteractions';

export type Routes = ReturnType<typeof assemble>;

const Stack = createNativeStackNavigator();

function onReady() {
  isReadyRef.current = true;
  followLinks();
}

/** One stack holds every screen; overlays, messages and the sign-in modal lie above it. */
export function Root({ routes }: { routes: Routes }) {
  const { initialScreen, defaultScreen, loginScreen } = uriconfig;
  const described = [initialScreen, defaultScreen, loginScreen].filter((screen) => screen?.params);
  useEffect(() => void afterInteractions(afterStart), []);
  return (
    <OverlayHost>
      <NavigationContainer ref={navigationRef} onReady={onReady} documentTitle={{ enabled: false }}>
        <Stack.Navigator
          initialRouteName={initialRouteName()}
          screenOptions={{ headerShown: false, animation: 'slide_from_right' }}
          screenLayout={({ navigation, children }) => (
            <PageBoundary leave={navigation.canGoBack() ? navigation.goBack : undefined}>{children}</PageBoundary>
          )}
        >
          {routes.map(([name, { screen, options }], index) => {
            const descriptor = described.find(({ routeName }) => routeName === name);
            return (
              <Stack.Screen
                key={`route-${index}`}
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
