import { useRef } from 'react';
import { View } from 'react-native';
import { PickerSheet } from '#/framework/components/picker/PickerSheet';
import { PickerView } from '#/framework/components/picker/PickerView';
import { showSheet } from '#/framework/components/picker/sheet';

interface MbPickerProps<Choice> {
  title?: string;
  /** The choices, each shown by its text. */
  data: readonly Choice[];
  selectedIndex?: number;
  confirm?: (choice: Choice) => void;
  cancel?: () => void;
  /** Closes the panel before the answer. */
  close?: (then?: () => void) => void;
}

/** One entry of a list, chosen on a wheel. */
export function MbPicker<Choice>(props: MbPickerProps<Choice>) {
  const { title, data, selectedIndex, confirm, cancel, close = (then) => then?.() } = props;
  const wheel = useRef<PickerView<Choice>>(null);
  // A wheel that is still turning comes to rest while the sheet slides away, and that choice counts.
  const answer = () => confirm?.(wheel.current!.getValue() as Choice);
  return (
    <PickerSheet title={title} cancel={() => close(cancel)} confirm={() => close(answer)}>
      <View style={{ paddingBottom: 12 }}>
        <PickerView ref={wheel} list={data} selectedIndex={selectedIndex} />
      </View>
    </PickerSheet>
  );
}

/** `MbPicker` on a sheet that slides up from the bottom of the screen. */
export const PickerModal = {
  show: <Choice,>(options: Omit<MbPickerProps<Choice>, 'close'>) =>
    void showSheet((close) => <MbPicker {...options} close={close} />),
};
