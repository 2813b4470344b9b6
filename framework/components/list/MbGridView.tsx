import { MbListView } from '#/framework/components/list/MbListView';

/**
 * A list in columns, by default three, without a text at its end. Rows that are loaded come page by page, and anew on a
 * pull, unless the page says otherwise.
 */
export class MbGridView extends MbListView {
  static defaultProps = { numColumns: 3, allLoadedText: '', pagination: true };

  protected get isRefreshable() {
    return this.props.refreshable ?? !!(this.props.dataset || this.handles('onFetch'));
  }
}
