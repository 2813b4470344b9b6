/*
 * Tests `alert` in two settings: with a preset answer, and against `Phone`, a small model of
 * Android's dialogs and app states. The second test is one long story, in which the queue of
 * dialogs, the state of the app and the list `heard` carry over from step to step.
 */
import { setTimeout as wait } from 'node:timers/promises';
import type { AlertButton, AlertOptions } from 'react-native';
import { expect, it, test, vi } from 'vitest';
import { alert } from './alert';
import { standIns } from './standIns';

test('a preset answer presses the button of that name, once', async () => {
  const [no, yes] = [vi.fn(), vi.fn()];
  // One preset serves one alert: the second, identical one must not press again, hence the count
  // of 1 below.
  standIns.preset('alert', '确定');
  alert('提示', '确定退出登录?', [{ text: '取消', onPress: no }, { text: '确定', onPress: yes }]);
  alert('提示', '确定退出登录?', [{ text: '取消', onPress: no }, { text: '确定', onPress: yes }]);
  await vi.waitFor(() => expect(yes).toHaveBeenCalled());
  expect(yes).toHaveBeenCalledTimes(1);
  expect(no).not.toHaveBeenCalled();
});

/** As on Android: a dialog closes the one before it. It is lost if it comes while the app is not in front, or with its window. */
class Phone {
  currentState = 'active';
  private isInFront = true;
  private dialog?: { title: string; buttons: AlertButton[]; options: AlertOptions };
  private listeners = new Set<(state: string) => void>();

  alert = (title: string, _message: string, buttons: AlertButton[], options: AlertOptions) => {
    if (!this.isInFront) return;
    this.dismiss();
    this.dialog = { title, buttons, options };
  };
  addEventListener = (_name: string, listener: (state: string) => void) => {
    this.listeners.add(listener);
    return { remove: () => this.listeners.delete(listener) };
  };

  /**
   * Empties the field before a callback runs, so that a dialog which the callback opens is not
   * wiped out.
   */
  private close() {
    const { dialog } = this;
    this.dialog = undefined;
    return dialog;
  }
  dismiss = () => this.close()?.options.onDismiss?.();
  press = (text: string) => this.close()?.buttons.find((button) => button.text === text)?.onPress?.();
  /**
   * Neither a button nor `onDismiss` is called: the dialog vanishes without a word to the code
   * that asked for it.
   */
  loseWindow = () => void this.close();
  /** The app hears a little later that it is no longer in front. */
  leave = () => void (this.isInFront = false);
  async tell(state: string) {
    await wait(0);
    this.isInFront = state === 'active';
    this.currentState = state;
    // Goes through a copy, so a listener added meanwhile waits for the next change.
    for (const listener of [...this.listeners]) listener(state);
  }
  sees = (title: string) => vi.waitFor(() => expect(this.dialog?.title).toBe(title));
}

const phone = new Phone();
vi.mock('react-native', () => ({ Alert: phone, AppState: phone }));

it('shows dialogs one after the other, once the app is in front', async () => {
  // The query loads a module of its own, apart from the `alert` imported above.
  const { alert } = await vi.importActual<typeof import('./alert')>('./alert.ts?phone');
  const heard: string[] = [];
  const hear = (text: string) => () => void heard.push(text);

  await phone.tell('background');
  // This button asks for a third dialog while the second already waits, so the third has to come
  // last.
  alert('已提交', '', [{ text: '确定', onPress: () => alert('去评价?') }]);
  alert('已充值', '', [{ text: '确定', onPress: hear('已充值') }], { cancelable: true, onDismiss: hear('算了') });
  await phone.tell('active');
  await phone.sees('已提交');
  phone.press('确定');
  await phone.sees('已充值');
  phone.dismiss();
  await phone.sees('去评价?');
  expect(heard).toEqual(['算了']);
  phone.press('OK');

  // The app was leaving when the answer came.
  phone.leave();
  // `currentState` still says active here, but the phone already drops the dialog. It must be
  // shown again after the return.
  alert('已付款', '', [{ text: '确定', onPress: hear('已付款') }]);
  await phone.tell('background');
  await phone.tell('active');
  await phone.sees('已付款');
  await phone.tell('background');
  phone.loseWindow();
  await phone.tell('active');
  await phone.sees('已付款');
  phone.press('确定');
  // Shown more than once, the dialog still reports its answer a single time.
  await vi.waitFor(() => expect(heard).toEqual(['算了', '已付款']));
});
