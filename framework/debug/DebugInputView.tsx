/*
 * Evaluates an expression typed by a developer, with the inspected page as `this`, and hands the
 * outcome to a nested DebugView for browsing. Text reaches `inputValue` by typing or through
 * `selectKey`, which the panel calls with a path picked on another screen. `run` turns that text
 * into a `result`. The panel's `back` and `home` commands are passed to the nested view through a
 * ref, and do nothing until a result is shown.
 */
import { Component, createRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { MbButton } from '#/framework/components/button/MbButton';
import { TextInput } from '#/framework/components/input/TextInput';
import { t } from '#/framework/core/i18n';
import { PublicUtils } from '#/framework/core/values/PublicUtils';
import type { PanelScreenProps } from '#/framework/debug/DebugPanel';
import { DebugView } from '#/framework/debug/DebugView';
import { Words } from '#/framework/runtime/layout/Words';

/** The value of the expression, with the page as its `this`. A failure is a result, too. */
async function evaluate(expression: string, page: unknown): Promise<unknown> {
  try {
    // The newline before the closing parenthesis lets the expression end in a `//` comment, which
    // would otherwise swallow the parenthesis. Since the text stands inside `return (...)`, a
    // statement such as `if (a) b()` is a syntax error: the Function constructor throws it and the
    // catch returns it. The `await` matters as well: without it, a rejected promise would slip
    // past the catch.
    return await new Function(`return (${expression}\n)`).call(page);
  } catch (error) {
    return error;
  }
}

interface RunnerState {
  inputValue: string;
  result?: { value: unknown; expression: string; run: number };
}

/** Runs what a developer types against the page, and shows what comes of it. */
export class DebugInputView extends Component<PanelScreenProps, RunnerState> {
  state: RunnerState = { inputValue: '' };

  private view = createRef<DebugView>();

  /** Adds a path that has been picked. */
  selectKey(path: string) {
    this.setState(({ inputValue }) => ({ inputValue: inputValue + path }));
  }

  back() {
    this.view.current?.back();
  }

  home() {
    this.view.current?.home();
  }

  private run = async () => {
    const { inputValue: expression } = this.state;
    if (!expression) return PublicUtils.alert(t('debug_inputExpression'));
    const value = await evaluate(expression, this.props.parent.getContext());
    // Any falsy outcome ends here, so 0, false and '' give the alert too, and the result of the
    // run before stays on the screen.
    if (!value) return PublicUtils.alert(t('debug_runResultEmpty'));
    // The count goes 1, 2, 3 and is the key of the DebugView below. That view builds its inspector
    // only once, when it is created, so it takes a new key to make it show a new value.
    this.setState(({ result }) => ({ result: { value, expression, run: (result?.run ?? 0) + 1 } }));
  };

  render() {
    const { parent } = this.props;
    const { inputValue, result } = this.state;
    const buttons = {
      run: this.run,
      select: () => parent.navigate('debugSelectView'),
      clean: () => this.setState({ inputValue: '' }),
    };
    return (
      <View style={styles.ground}>
        <View style={styles.buttons}>
          {Object.entries(buttons).map(([title, onPress]) => (
            <MbButton key={title} type="solid" icon={{ type: 'antdesign', name: 'right', size: 15 }} space={4} title={title} onPress={onPress} />
          ))}
        </View>
        <Words>{t('debug_labelCommandInput') + (parent.getContext()?.name ?? '')}</Words>
        <TextInput
          multiline
          autoCapitalize="none"
          aria-label={t('debug_inputExpression')}
          value={inputValue}
          onChangeText={(text) => this.setState({ inputValue: text })}
          style={styles.input}
        />
        <View style={styles.result}>
          {result && <DebugView key={result.run} ref={this.view} context={result.value} rootName={result.expression} />}
        </View>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  ground: { flex: 1, gap: 8, padding: 8, backgroundColor: '#adacac' },
  buttons: { flexDirection: 'row', gap: 8 },
  input: { height: 100, padding: 10, borderRadius: 10, fontSize: 16, textAlignVertical: 'top', backgroundColor: 'white' },
  result: { flex: 1, borderWidth: 1, borderColor: 'red', borderRadius: 10, overflow: 'hidden', backgroundColor: 'white' },
});
