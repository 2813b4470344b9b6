import type { Control } from '#/framework/runtime/Control';

/** Whether anything happens when the control fires this event. */
export const handles = ({ props, page }: Pick<Control, 'props' | 'page'>, event: string) =>
  !!((props as Record<string, any>)[event] || (props.id && page?.hasHandler(`${event}_${props.id.slice(-8)}`)));
