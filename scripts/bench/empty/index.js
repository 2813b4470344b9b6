/*
 * Registers an app with a single native-stack screen that shows only "Hello", the text that the
 * start benchmark waits for on the empty side of its ratio.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { registerRootComponent } from 'expo';
import { createElement as view } from 'react';
import { Text } from 'react-native';

/** An empty app, on the same libraries as ours. */
const Stack = createNativeStackNavigator();
const Hello = () => view(Text, null, 'Hello');

registerRootComponent(() =>
  view(NavigationContainer, null, view(Stack.Navigator, null, view(Stack.Screen, { name: 'Hello', component: Hello }))),
);
