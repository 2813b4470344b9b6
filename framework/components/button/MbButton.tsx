/*
 * Draws a box with an icon, a title or both, coloured by theme and type, and runs one step for
 * each tap that counts. A tap goes from `PressArea` to `press`, which drops it while the button is
 * disabled or when it follows too soon on another. Otherwise it waits for the keyboard to close
 * and leaves the push or the handler to `act`. The state holds nothing but the disabled flag,
 * which overrides the prop once it is set.
 */
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { act, isNewPress, type PressProps } from '#/framework/components/button/press';
import { PressArea } from '#/framework/components/button/PressArea';
import { KeyboardHelper } from '#/framework/components/input/KeyboardHelper';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { Icon5, type IconOptions } from '#/framework/runtime/icons/Icon5';
import { gradientStyle, type GradientProps } from '#/framework/runtime/layout/boxStyle';
import { Words, type TextShape, type TextSize } from '#/framework/runtime/layout/Words';
import { Control } from '#/framework/runtime/page/Control';

interface MbButtonProps extends PressProps, GradientProps {
  title?: string;
  titleSize?: TextSize;
  titleStyle?: TextShape;
  icon?: Partial<IconOptions>;
  iconStyle?: StyleProp<TextStyle>;
  iconLocation?: 'left' | 'right' | 'top' | 'bottom' | 'iconLeft' | 'iconRight' | 'iconUp' | 'iconDown' | '';
  /** The space between icon and title. */
  space?: number;
  /** The colour, by its meaning. */
  theme?: 'primary' | 'success' | 'danger' | 'warning' | 'info';
  /** 'custom' is shaped by `style` alone. */
  type?: 'solid' | 'outline' | 'clear' | 'custom' | 'default';
  /** Whether the button is disabled, until `setDisabled` says otherwise. */
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
}

/**
 * Locations without an entry, such as 'left' and 'iconLeft', fall back to 'row'. The icon comes
 * before the title in the markup, so the reversed directions put it behind or below.
 */
const directions: Record<string, ViewStyle['flexDirection']> = {
  right: 'row-reverse',
  iconRight: 'row-reverse',
  top: 'column',
  iconUp: 'column',
  bottom: 'column-reverse',
  iconDown: 'column-reverse',
};

export class MbButton extends Control<MbButtonProps, { disabled?: boolean }> {
  state: { disabled?: boolean } = {};

  setDisabled(disabled: boolean) {
    this.setState({ disabled });
  }

  setEditable(editable: boolean) {
    this.setDisabled(!editable);
  }

  private get isDisabled() {
    // The state is undefined until `setDisabled` runs, and so long the prop counts. After
    // `setDisabled(false)` the `??` keeps that false, even if the prop is true.
    return this.state.disabled ?? !!this.props.disabled;
  }

  /**
   * What a tap does, and the Enter key in the last field of a form. The page's handler finds the input finished that
   * the member was still typing.
   */
  press = async () => {
    // The order matters: `isNewPress` notes the time of the press, so a tap on a disabled button
    // must not reach it and use up the interval.
    if (this.isDisabled || !isNewPress(this)) return;
    await KeyboardHelper.dismissKeyboard();
    act(this);
  };

  render() {
    const { title, titleSize, titleStyle, icon, iconStyle, iconLocation = 'left', space = 10, theme, type, style } = this.props;
    const disabled = this.isDisabled;
    const colour = DefaultTheme.sysColor[theme ?? ''] ?? DefaultTheme.themeColor;
    // A solid button has a filled ground and needs white ink; the other types write in the colour
    // itself.
    const ink = type === 'solid' ? 'white' : colour;
    const look = DefaultTheme.MbButton;
    // Later styles win: `style` overrides shape, ground and gradient, and the dimming of a
    // disabled button comes after it. `icon` is spread last in the same way, so its own colour
    // beats the ink.
    return (
      <PressArea
        accessibilityLabel={this.props.accessibilityLabel}
        disabled={disabled}
        onPress={this.press}
        activeOpacity={0.8}
        style={[
          styles.box,
          { flexDirection: directions[iconLocation] ?? 'row' },
          type !== 'custom' && [styles.shaped, look?.shape],
          type === 'solid' && (theme ? { backgroundColor: colour } : DefaultTheme.mainGround),
          type === 'outline' && { borderWidth: 1, borderColor: colour },
          gradientStyle(this.props),
          style,
          disabled && styles.disabled,
        ]}
      >
        {icon && <Icon5 color={ink} style={iconStyle} {...icon} />}
        {icon && !!title && <View style={{ width: space, height: space }} />}
        {!!title && (
          <Words size={titleSize} strong={type === 'solid'} style={[styles.title, look?.titleStyle, { color: ink }, titleStyle]}>
            {title}
          </Words>
        )}
      </PressArea>
    );
  }
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center', borderRadius: 6, overflow: 'hidden' },
  shaped: { minHeight: 44, paddingHorizontal: 16 },
  title: { flexShrink: 1, textAlign: 'center' },
  disabled: { opacity: 0.6 },
});
