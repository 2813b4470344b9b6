import type { LoadInfo } from '#/framework/runtime/DataStateManager';

/** Whether the server has rows beyond those of this load: its total says so, or else a full page does. */
export const hasMoreRows = ({ factRecordSize = -1, pageSize = 20 }: LoadInfo, count: number, added: number) =>
  factRecordSize < 0 ? added >= pageSize : added > 0 && count < factRecordSize;
