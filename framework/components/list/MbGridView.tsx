import { MbListView } from '#/framework/components/list/MbListView';

/** A list in columns, by default three, without a text at its end. */
export class MbGridView extends MbListView {
  static defaultProps = { numColumns: 3, allLoadedText: '' };
}
