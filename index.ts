import '#/app/config';
import { registerRootComponent } from 'expo';
import { AppRegistry, LogBox, Platform } from 'react-native';
import { projectValues } from '#/app/projectValues';
import { App } from '#/start/App';
import { allScreens } from '#/start/screens';

function start() {
  // Warnings are for the console: the phone would lay them over the app.
  LogBox.ignoreAllLogs();
  registerRootComponent(App);
  AppRegistry.registerComponent(projectValues.name, () => App);
  // Tests reach the framework and the open pages as `app` and `cm`.
  if (!('TEST' in globalThis)) return;
  void Promise.all([import('#/framework'), allScreens()]).then(([app]) => Object.assign(globalThis, { app, cm: app.cm }));
}

// Called from here, `start` would have a browser read the whole app twice: the toolkit's first style fails on purpose, and
// the browser notes each line that led there. So the browser calls it a moment later; a phone asks for the app at once.
if (Platform.OS === 'web') setTimeout(start);
else queueMicrotask(start);
