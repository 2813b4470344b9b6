import { MbListView } from '#/framework/components';
import type { MbListViewProps } from '#/framework/components/list/MbListView';
import { showHome } from '#/pages/shared/layout/goHome';
import { Nothing } from '#/pages/shared/layout/Nothing';

/** The orders of one tab. */
export const OrderList = (props: Pick<MbListViewProps, 'dataset' | 'item'>) => (
  <MbListView
    {...props}
    refreshable
    pagination
    renderEmptyView={() => <Nothing button={{ title: '去逛逛', onPress: showHome }}>这里还没有订单</Nothing>}
  />
);
