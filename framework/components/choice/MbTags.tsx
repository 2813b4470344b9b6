import { TagsControl } from '#/framework/components/choice/TagsControl';
import type { Row } from '#/framework/data/entity';

interface MbTagsProps {
  /** The tags, without a data set. */
  data?: Row[];
  titleField: string;
  /** Tells the tags apart. */
  uniqueField?: string;
  multiSelect?: boolean;
  /** So many show at first. */
  maxShowItemsCountDefault?: number;
  /** With the control, which knows its `selectedItems`. */
  onValueChanged?: (tags: MbTags) => void;
}

/** Tags of which the member chooses some, or one. */
export class MbTags extends TagsControl<MbTagsProps> {
  protected get settings() {
    const { data: rows, titleField, uniqueField: valueField, multiSelect = true, maxShowItemsCountDefault: most } = this.props;
    return { rows, titleField, valueField, multiSelect, most };
  }

  protected report() {
    this.fire('onValueChanged', this);
  }
}
