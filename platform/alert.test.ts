import { expect, test, vi } from 'vitest';
import { alert } from './alert';
import { standIns } from './standIns';

test('a preset answer presses the button of that name, once', async () => {
  const [no, yes] = [vi.fn(), vi.fn()];
  standIns.preset('alert', '确定');
  alert('提示', '确定退出登录?', [{ text: '取消', onPress: no }, { text: '确定', onPress: yes }]);
  alert('提示', '确定退出登录?', [{ text: '取消', onPress: no }, { text: '确定', onPress: yes }]);
  await vi.waitFor(() => expect(yes).toHaveBeenCalled());
  expect(yes).toHaveBeenCalledTimes(1);
  expect(no).not.toHaveBeenCalled();
});
