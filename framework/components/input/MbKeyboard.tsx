import { StyleSheet, Text, View } from 'react-native';
import { PressArea } from '#/framework/components/button/PressArea';
import { rowsOf, shuffledDigits, type Key, type Layout } from '#/framework/components/input/keyboardLayouts';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { t } from '#/framework/core/i18n';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { Control } from '#/framework/runtime/page/Control';

interface MbKeyboardProps {
  /** The keys that are shown first, by default letters. 'number' has no way to the letters. */
  type?: Layout;
  /** Whether the digits stand in another order each time. */
  randomNumber?: boolean;
  /** Gets the digit, the letter or the sign of the pressed key. */
  onPress?: (text: string) => void;
  onDelete?: () => void;
  onConfirm?: () => void;
  /** The height is that of the whole keyboard; colour and size are those of its keys. */
  style?: { height?: number; backgroundColor?: string; color?: string; fontSize?: number };
}

interface KeyboardState {
  layout: Layout;
  digits?: string[];
  isUpper: boolean;
}

/** Keys for entries that the phone's own keyboard shall not see. */
export class MbKeyboard extends Control<MbKeyboardProps, KeyboardState> {
  state: KeyboardState = { layout: this.props.type ?? 'qwerty', digits: this.newDigits(), isUpper: false };

  private newDigits() {
    return this.props.randomNumber ? shuffledDigits() : undefined;
  }

  randomNumbers() {
    this.setState({ digits: this.newDigits() });
  }

  /** The keys that type nothing: their step, and how they look. */
  private readonly deeds: Record<string, { label: string; icon?: string; press: () => void }> = {
    shift: { label: '切换', icon: 'arrow-up-bold-outline', press: () => this.setState({ isUpper: !this.state.isUpper }) },
    delete: { label: t('common_delete'), icon: 'backspace-outline', press: () => this.fire('onDelete') },
    space: { label: '空格', icon: 'keyboard-space', press: () => this.fire('onPress', ' ') },
    confirm: { label: '确认', press: () => this.fire('onConfirm') },
    symbols: { label: '!?#', press: () => this.setState({ layout: 'symbol' }) },
    letters: { label: 'ABC', press: () => this.setState({ layout: 'qwerty' }) },
    digits: { label: '123', press: () => this.setState({ layout: 'number', digits: this.newDigits() }) },
  };

  private renderKey = (key: Key, place: number) => {
    const { isWide } = this;
    const text = typeof key === 'string' ? key : undefined;
    const { does = '', width = 1 } = typeof key === 'string' ? {} : key;
    const deed = this.deeds[does];
    const box = [styles.key, { flexGrow: width }];
    if (!text && !deed) return <View key={place} style={box} />;

    const { color: ink = '#222', fontSize = isWide && text ? 24 : 17 } = this.props.style ?? {};
    const isConfirm = does === 'confirm';
    const ground = text || does === 'space' ? 'white' : isConfirm ? DefaultTheme.themeColor : isWide ? undefined : '#cfcfd6';
    return (
      <PressArea
        key={place}
        accessibilityLabel={text ?? deed.label}
        activeOpacity={0.5}
        onPress={text ? () => this.fire('onPress', text) : deed.press}
        style={[box, { backgroundColor: ground }]}
      >
        {deed?.icon ? (
          <Icon5 type="mci" name={deed.icon} size={fontSize + 4} color={ink} />
        ) : (
          <Text style={{ color: isConfirm ? 'white' : ink, fontSize }}>{text ?? deed.label}</Text>
        )}
      </PressArea>
    );
  };

  private get isWide() {
    return this.state.layout === 'number';
  }

  render() {
    const { height = 230, backgroundColor = '#e9e9ee' } = this.props.style ?? {};
    const { layout, ...look } = this.state;
    const rows = rowsOf(layout, { ...look, hasLetters: this.props.type !== 'number' });
    const longest = Math.max(...rows.map(widthOf));
    return (
      <View style={[styles.keys, { height, backgroundColor }]}>
        {rows.map((row, place) => {
          // The keys are equally wide in all rows, and shorter rows stand in the middle.
          const edge = `${((longest - widthOf(row)) / 2 / longest) * 100}%` as const;
          return (
            <View key={place} style={[styles.row, !this.isWide && styles.narrow, { paddingHorizontal: edge }]}>
              {row.map(this.renderKey)}
            </View>
          );
        })}
      </View>
    );
  }
}

/** The width of a row, counted in usual keys. */
const widthOf = (row: Key[]) => row.reduce((sum, key) => sum + (typeof key === 'string' ? 1 : (key.width ?? 1)), 0);

const styles = StyleSheet.create({
  keys: { gap: 6, padding: 6 },
  row: { flex: 1, flexDirection: 'row', gap: 6 },
  narrow: { gap: 4 },
  key: { flexBasis: 0, alignItems: 'center', justifyContent: 'center', borderRadius: 6 },
});
