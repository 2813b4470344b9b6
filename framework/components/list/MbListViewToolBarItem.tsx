import type { ComponentProps } from 'react';
import { MbButton } from '#/framework/components/button/MbButton';
import type { MbListView } from '#/framework/components/list/MbListView';
import type { ListRecord } from '#/framework/components/list/records';
import { t } from '#/framework/core/i18n';

interface ToolProps extends Omit<ComponentProps<typeof MbButton>, 'onPress'> {
  /** What a press does to the list, unless `onPress` does something else. */
  funcName?: 'add' | 'delete';
  context?: Pick<MbListView, 'add' | 'delete'>;
  model?: ListRecord;
  index?: number;
  onPress?: (record?: ListRecord, index?: number) => void;
}

/** A button that adds a row to a list, or takes one out of it. */
export const MbListViewToolBarItem = ({ funcName, context, model, index, onPress, ...button }: ToolProps) => (
  <MbButton
    title={funcName && t(`common_${funcName}`)}
    {...button}
    onPress={() => (onPress ? onPress(model, index) : funcName && context?.[funcName](model!))}
  />
);
