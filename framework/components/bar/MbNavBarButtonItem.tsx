import { StyleSheet } from 'react-native';
import { isNewPress } from '#/framework/components/button/press';
import { PressArea } from '#/framework/components/button/PressArea';
import { KeyboardHelper } from '#/framework/components/input/KeyboardHelper';
import { Icon5, type IconOptions } from '#/framework/runtime/icons/Icon5';
import { Words } from '#/framework/runtime/layout/Words';
import { alertFailure } from '#/framework/runtime/overlays/Alert5';
import { Control } from '#/framework/runtime/page/Control';

/** A button of a navigation bar: its icon, else its title. A press fires a push node, or runs the handler 'onPress_<id>'. */
export interface BarItem {
  id?: string;
  title?: string;
  icon?: Partial<IconOptions>;
  /** Whether the icon and the title are both shown. */
  showAll?: boolean;
  iconLocation?: 'left' | 'right';
  color?: string;
  isHidden?: boolean;
  /** Whether the button is grey and does nothing. */
  isDisabled?: boolean;
  push?: string;
  onPress?: () => unknown;
}

/** Takes the step of an item that was pressed. First it ends what the member was still typing. */
export async function runItem({ holder, page }: Pick<Control, 'holder' | 'page'>, { id, push, onPress }: BarItem) {
  await KeyboardHelper.dismissKeyboard();
  if (page?.isRemoved) return;
  if (onPress) return onPress();
  if (push) page.push(push)?.catch(alertFailure);
  else if (id) holder?.raise('onPress', id);
}

interface ButtonState {
  title?: string;
  isHidden?: boolean;
}

/** A button in the bar, which is a member of its page by its id. */
export class MbNavBarButtonItem extends Control<Omit<BarItem, 'isHidden'>, ButtonState> {
  state: ButtonState = {};

  setTitle(title: string) {
    this.setState({ title });
  }

  setHidden(isHidden = false) {
    this.setState({ isHidden });
  }

  render() {
    const { icon, showAll, iconLocation = 'right', color = 'white', isDisabled } = this.props;
    const { title = this.props.title, isHidden } = this.state;
    if (isHidden) return null;
    return (
      <PressArea
        accessibilityLabel={title}
        disabled={isDisabled}
        onPress={() => isNewPress(this) && runItem(this, this.props)}
        style={[styles.item, iconLocation === 'right' && styles.reversed, isDisabled && styles.disabled]}
      >
        {icon && <Icon5 size={22} {...icon} color={color} />}
        {!!title && (!icon || showAll) && (
          <Words numberOfLines={1} color={color}>
            {title}
          </Words>
        )}
      </PressArea>
    );
  }
}

const styles = StyleSheet.create({
  item: {
    flexDirection: 'row',
    minWidth: 44,
    minHeight: 44,
    gap: 4,
    paddingHorizontal: 8,
    alignItems: 'center',
    justifyContent: 'center',
  },
  reversed: { flexDirection: 'row-reverse' },
  disabled: { opacity: 0.4 },
});
