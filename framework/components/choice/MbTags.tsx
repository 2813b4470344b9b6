import { TagsControl } from '#/framework/components/choice/TagsControl';
import type { Row } from '#/framework/data/entity';

interface MbTagsProps {
  /** The tags, where no data set has them. */
  data?: Row[];
  titleField: string;
  /** The field that tells the tags apart. */
  uniqueField?: string;
  multiSelect?: boolean;
  /** How many tags are shown until the member asks for the others. */
  maxShowItemsCountDefault?: number;
  /** Gets the control, which knows its `selectedItems`. */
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
