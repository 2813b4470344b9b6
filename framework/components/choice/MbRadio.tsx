import { createRef } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { MbRadioGroup } from '#/framework/components/choice/MbRadioGroup';
import { Control } from '#/framework/runtime/page/Control';

interface MbRadioProps {
  items: { value: string }[];
  /** Gets the index of the chosen entry. */
  selectValue?: (index: number) => void;
  style?: StyleProp<ViewStyle>;
}

/** A few choices, one of which is always taken: in the beginning the first. */
export class MbRadio extends Control<MbRadioProps> {
  private group = createRef<MbRadioGroup>();

  /** Takes a choice without running the page's handler. */
  setValue(index: number) {
    this.group.current?.setSelectedIndex(index);
  }

  getValue() {
    return this.group.current?.state.selectedIndex ?? 0;
  }

  clickItem(index: number) {
    this.setValue(index);
    this.fire('selectValue', index);
  }

  render() {
    return (
      <MbRadioGroup
        ref={this.group}
        values={this.props.items}
        textField="value"
        initialIndex={0}
        onChangeValue={(_choice, index) => this.fire('selectValue', index)}
        style={this.props.style}
      />
    );
  }
}
