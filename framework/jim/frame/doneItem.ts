import type { BarItem } from '#/framework/components/bar/MbNavBarButtonItem';
import { JIMConfig } from '#/framework/jim/JIMConfig';

/** At the right of a screen on which several are chosen. */
export const doneItem = (count: number, onPress: () => unknown): BarItem =>
  count ? { title: `完成(${count})`, color: JIMConfig.ccHighlightedColor, onPress } : { title: '完成', isDisabled: true };
