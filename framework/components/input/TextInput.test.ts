import { expect, test, vi } from 'vitest';

const keyboard = vi.hoisted(() => ({ isShown: vi.fn(), dismiss: vi.fn(), onHide: vi.fn() }));
vi.mock('#/platform/keyboard', () => ({ keyboard }));
vi.mock('#/platform/TextInput', () => ({ TextInput: 'TextInput' }));

test('editing ends with the keyboard, unless another one takes its place', async () => {
  vi.useFakeTimers();
  await import('#/framework/components/input/TextInput');
  const [[hidden]] = keyboard.onHide.mock.calls;
  // The true case must run first: the mock is never cleared, so a dismissal from the false case
  // would break the next check for none.
  for (const isShown of [true, false]) {
    keyboard.isShown.mockReturnValue(isShown);
    hidden();
    expect(keyboard.dismiss).not.toHaveBeenCalled();
    vi.runAllTimers();
    expect(keyboard.dismiss).toHaveBeenCalledTimes(isShown ? 0 : 1);
  }
  vi.useRealTimers();
});
