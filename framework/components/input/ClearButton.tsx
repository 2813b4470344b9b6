import { StyleSheet } from 'react-native';
import { PressArea } from '#/framework/components/button/PressArea';
import { t } from '#/framework/core/i18n';
import { Icon5 } from '#/framework/runtime/icons/Icon5';

/** In a browser a press would take the focus away from the input beside the button. */
export const keepsFocus: object = { onMouseDown: (event: Event) => event.preventDefault() };

/** Empties the input beside it. */
export const ClearButton = ({ onPress }: { onPress: () => void }) => (
  <PressArea {...keepsFocus} accessibilityLabel={t('common_reset')} onPress={onPress} style={styles.button}>
    <Icon5 type="ii" name="close-circle" size={18} color="#8A8A96" />
  </PressArea>
);

const styles = StyleSheet.create({
  button: { width: 44, minHeight: 44, marginHorizontal: -8, alignItems: 'center', justifyContent: 'center' },
});
