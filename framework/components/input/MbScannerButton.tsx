/*
 * Draws a button from an optional title and an optional icon, and opens the 'Scan' page when it is
 * pressed. The scanned text comes back through a callback handed over with the navigation, which
 * fires the control's own `scanCallback`.
 */
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { PressArea } from '#/framework/components/button/PressArea';
import { Icon5, type IconOptions } from '#/framework/runtime/icons/Icon5';
import { Words, type TextShape } from '#/framework/runtime/layout/Words';
import { navigate } from '#/framework/runtime/navigation/navigation';
import { Control } from '#/framework/runtime/page/Control';

interface ScannerButtonProps {
  title?: string;
  titleStyle?: TextShape;
  icon?: Partial<IconOptions>;
  iconLocation?: 'right' | 'left' | 'top' | 'bottom';
  style?: StyleProp<ViewStyle>;
  /** Gets the scanned text. Without it the text is shown to the user. */
  scanCallback?: (text: string) => void;
}

/**
 * The icon comes after the title in the tree, so 'right' and 'bottom' keep that order and 'left'
 * and 'top' reverse it.
 */
const directions = { right: 'row', left: 'row-reverse', top: 'column-reverse', bottom: 'column' } as const;

/** Opens the scanner. */
export class MbScannerButton extends Control<ScannerButtonProps> {
  private scan = () => {
    const scanCallback = (text: string) => this.fire('scanCallback', text);
    // The wrapper above exists in any case, so it is passed on only if somebody handles it;
    // otherwise the page could not tell that the text has no taker.
    navigate('Scan', this.handles('scanCallback') ? { scanCallback } : undefined);
  };

  /**
   * Without a title the screen reader still gets a label. The double negation keeps an empty title
   * from becoming a bare text child of the press area.
   */
  render() {
    const { title, titleStyle, icon, iconLocation = 'right', style } = this.props;
    return (
      <PressArea
        accessibilityLabel={title ?? '扫一扫'}
        onPress={this.scan}
        style={[styles.button, { flexDirection: directions[iconLocation] }, style]}
      >
        {!!title && (
          <Words numberOfLines={1} style={titleStyle}>
            {title}
          </Words>
        )}
        {icon && <Icon5 {...icon} />}
      </PressArea>
    );
  }
}

const styles = StyleSheet.create({
  button: { minWidth: 44, minHeight: 44, gap: 6, alignItems: 'center', justifyContent: 'center' },
});
