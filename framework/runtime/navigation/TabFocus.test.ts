/*
 * Checks TabFocus against a fake screen whose focus the tests turn on and off. An emitter stands
 * for the screen's events; the tab hears it through follow and passes on to the page only real
 * changes of its own focus, which collect in heard.
 */
import { expect, test } from 'vitest';
import { Emitter } from '#/framework/core/emitter';
import { TabFocus } from '#/framework/runtime/navigation/TabFocus';

/** A screen, and what the page in its tab hears of it. */
function open({ isShown = true, isFocused = true } = {}) {
  const events = new Emitter();
  const screen = {
    isFocused: () => isFocused,
    addListener: (event: string, listener: () => void) => events.on(event, listener).remove,
    replace: () => 'replaced',
  };
  const tab = new TabFocus(screen, isShown);
  const heard: string[] = [];
  for (const event of ['focus', 'blur']) tab.navigation.addListener(event, () => heard.push(event));
  const leave = tab.follow();
  const turn = (next: boolean) => {
    // Set before the event goes out, since TabFocus asks the screen's isFocused anew when it hears
    // one.
    isFocused = next;
    events.emit(next ? 'focus' : 'blur');
  };
  return { tab, heard, leave, turn, events };
}

test('a tab is in focus while it is shown and its screen is in front', () => {
  const { tab, heard, turn } = open();
  expect(tab.navigation.isFocused()).toBe(true);
  turn(false);
  tab.setShown(false);
  expect(tab.navigation.isFocused()).toBe(false);
  tab.setShown(true);
  turn(true);
  // Hiding the tab gives the last 'blur'. The screen's two turns after that change nothing for a
  // hidden tab, so heard ends at three.
  tab.setShown(false);
  turn(false);
  turn(true);
  expect(heard).toEqual(['blur', 'focus', 'blur']);
});

test('a screen that comes to the front later brings its shown tab along, and no other', () => {
  const shown = open({ isFocused: false });
  const hidden = open({ isShown: false, isFocused: false });
  shown.turn(true);
  hidden.turn(true);
  expect([shown.heard, hidden.heard]).toEqual([['focus'], []]);
});

test('everything else is the screen’s own, and nothing stays behind', () => {
  const { tab, leave, events } = open();
  expect(tab.navigation.replace()).toBe('replaced');
  let removed = 0;
  tab.navigation.addListener('beforeRemove', () => removed++);
  events.emit('beforeRemove');
  expect(removed).toBe(1);
  leave();
  // Counts the screen's listeners, which follow has added; the page's own for these two events sit
  // on the tab's emitter.
  expect([events.listenerCount('focus'), events.listenerCount('blur')]).toEqual([0, 0]);
});
