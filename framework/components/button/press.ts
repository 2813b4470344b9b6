import { rowOf } from '#/framework/components/row';
import { alertFailure, attend } from '#/framework/runtime/overlays/Alert5';
import type { Control } from '#/framework/runtime/page/Control';

/** The properties of every control that can be pressed. */
export interface PressProps {
  /** Runs on a press. In a list row it gets the row. */
  onPress?: (...args: any[]) => void;
  /** A push node of the page, fired in place of a handler. A row's data goes along. */
  push?: string;
  /** Presses less than this many milliseconds after another one do not count. */
  interval?: number;
}

type Pressed = Pick<Control, 'holder' | 'page' | 'handles' | 'fire'> & { readonly props: PressProps & { id?: string } };

const lastPresses = new WeakMap<object, number>();

/** Whether a press on the control does anything. */
export const isPressable = (control: Pressed) => !!control.props.push || control.handles('onPress');

/**
 * Whether this press counts as a new one. When a row goes, the next row moves up under the finger: quick presses in a list
 * are one, wherever they fall.
 */
export function isNewPress(control: Pressed) {
  const now = performance.now();
  const list = rowOf(control.holder)?.listView;
  const pressed = list ?? control;
  const isNew = now - (lastPresses.get(pressed) ?? -Infinity) >= (control.props.interval ?? 300);
  if (isNew || list) lastPresses.set(pressed, now);
  return isNew;
}

/** Takes the step of a press. In a list row the row's record becomes current first. */
export function act(control: Pressed, ...args: any[]) {
  // The member may have left the page while its keyboard was closing.
  if (control.page?.isRemoved) return;
  const { push, onPress } = control.props;
  const row = rowOf(control.holder);
  row?.setCurRecord?.();
  if (push) return control.page.push(push, row && { data: row.data })?.catch(alertFailure);
  return row && onPress ? attend(() => onPress(row)) : control.fire('onPress', ...args);
}

export const press = (control: Pressed, ...args: any[]) => isNewPress(control) && act(control, ...args);
