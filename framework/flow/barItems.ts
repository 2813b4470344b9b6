import type { ViewStyle } from 'react-native';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { t } from '#/framework/core/i18n';
import type { TextShape } from '#/framework/runtime/layout/Words';
import type { FlowTask } from '#/framework/runtime/navigation/flows';

/** What a bar can offer, in the order in which it stands there, with its icon. */
const icons = {
  add: 'add',
  delete: 'trash-outline',
  cancel: 'close-circle-outline',
  save: 'save-outline',
  flowOut: 'checkmark-circle-outline',
  saveFlowOut: 'checkmark-circle-outline',
  turnOut: 'arrow-redo-outline',
  signOut: 'person-add-outline',
  signAction: 'create-outline',
  flowBack: 'arrow-undo-outline',
};

export type FlowAction = keyof typeof icons;

export interface Shown {
  showAdd?: boolean;
  showDelete?: boolean;
  showCancel?: boolean;
  /** "保存", unless it is off. */
  showSaveItem?: boolean;
  /** "流转", unless it is off. */
  showFlowItem?: boolean;
  /** "提交", which saves and passes on. */
  showSaveflowItem?: boolean;
}

/** The items that the page wants to show, as far as the task allows them. */
export function itemsFor(task: FlowTask = {}, shown: Shown = {}): FlowAction[] {
  const { isSigntask, hasTurn, hasSign, hasBack, flowstate } = task;
  if (flowstate === 'tsFinished') return [];
  const { showAdd, showDelete, showCancel, showSaveItem = true, showFlowItem = true, showSaveflowItem } = shown;
  const goesOn = !isSigntask && (task.first || flowstate === 'tsProcessing');
  const offered: Partial<Record<FlowAction, boolean>> = {
    add: showAdd,
    delete: showDelete,
    cancel: showCancel,
    save: showSaveItem,
    flowOut: goesOn && showFlowItem,
    saveFlowOut: goesOn && showSaveflowItem,
    turnOut: hasTurn,
    signOut: hasSign && !isSigntask,
    signAction: hasSign && isSigntask,
    flowBack: hasBack && !isSigntask,
  };
  return (Object.keys(icons) as FlowAction[]).filter((action) => offered[action]);
}

interface ItemLook {
  title?: string;
  /** The icon, and the family to which it belongs. */
  name?: string;
  type?: string;
  showIcon?: boolean;
  showTitle?: boolean;
  iconStyle?: { size?: number; color?: string };
  titleStyle?: TextShape;
  containerStyle?: ViewStyle;
}

/** How an item looks. The theme's entry `MbFlowBar` has a say under `item` for all of them, and under an action for its own. */
export function lookOf(action: FlowAction) {
  const { item = {}, [action]: own = {} }: Partial<Record<string, ItemLook>> = DefaultTheme.MbFlowBar ?? {};
  const { title = t(`Flow_${action}`), name = icons[action], type = 'ii', showIcon = true, showTitle = true } = { ...item, ...own };
  return {
    accessibilityLabel: title,
    title: showTitle || !showIcon ? title : undefined,
    icon: showIcon ? { type, name, size: 20, ...item.iconStyle, ...own.iconStyle } : undefined,
    titleStyle: [item.titleStyle, own.titleStyle],
    style: [item.containerStyle, own.containerStyle],
  };
}

interface Standing {
  isChanged: boolean;
  /** A field is being typed in. A press on the bar ends that, and only then is the text in the record. */
  isTyping: boolean;
  hasTask: boolean;
  canAdd: boolean;
  canRemove: boolean;
}

/** Whether an item has something to do. */
export function isReady(action: FlowAction, { isChanged, isTyping, hasTask, canAdd, canRemove }: Standing) {
  if (action === 'add') return canAdd;
  if (action === 'delete') return canRemove;
  if (action === 'save' || action === 'cancel') return isChanged || isTyping;
  return hasTask || (action === 'saveFlowOut' && (isChanged || isTyping));
}
