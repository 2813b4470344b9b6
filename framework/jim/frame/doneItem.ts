import type { BarItem } from '#/framework/components/bar/MbNavBarButtonItem';
import { JIMConfig } from '#/framework/jim/JIMConfig';

/** The button "完成", at the right of the head where several can be chosen. */
export const doneItem = (count: number, onPress: () => unknown): BarItem =>
  count ? { title: `完成(${count})`, color: JIMConfig.ccHighlightedColor, onPress } : { title: '完成', isDisabled: true };
