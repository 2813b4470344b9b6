import { MbListView } from '#/framework/components/list/MbListView';

/** A list in three columns, unless it says how many. Nothing stands at its end. */
export class MbGridView extends MbListView {
  static defaultProps = { numColumns: 3, allLoadedText: '' };
}
