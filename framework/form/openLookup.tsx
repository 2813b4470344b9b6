/*
 * Shows a lookup's rows where its `popType` says: 'dropDown' gives a sheet over the current page,
 * any other value the route `lookupView`. Both get the same choice. On the sheet, `useChoice`
 * supplies the confirm action for the frame and the remaining props for the list.
 */
import { useWindowDimensions, View } from 'react-native';
import { PickerSheet } from '#/framework/components/picker/PickerSheet';
import { showSheet } from '#/framework/components/picker/sheet';
import { LookupList, useChoice, type LookupChoice } from '#/framework/form/LookupList';
import { navigate } from '#/framework/runtime/navigation/navigation';

type TitledChoice = LookupChoice & { title: string };

/** Has the member choose from a lookup's rows, on a page of their own or on a sheet. */
export function openLookup(choice: TitledChoice) {
  if (choice.manager.lookup.popType !== 'dropDown') navigate('lookupView', choice);
  else showSheet((close) => <Sheet close={() => close()} {...choice} />);
}

function Sheet({ title, close, ...choice }: TitledChoice & { close: () => void }) {
  // Follows the window, so a turned phone resizes the list: a height of 800 gives 480.
  const height = useWindowDimensions().height * 0.6;
  const { confirm, ...list } = useChoice(choice, close);
  return (
    <PickerSheet title={title} cancel={close} confirm={confirm}>
      <View style={{ height }}>
        <LookupList manager={choice.manager} value={choice.value} {...list} />
      </View>
    </PickerSheet>
  );
}
