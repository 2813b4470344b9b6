/*
 * Runs the camera scanner until one text is read or the user cancels. Both ways out go through the
 * inherited `finish`, and the `isFinished` state then turns the scanner off and hides the cancel
 * button. A text that `signInCode` recognises leads to the sign-in page, and other texts go to the
 * inherited `handleResult`.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PressArea } from '#/framework/components/button/PressArea';
import { t } from '#/framework/core/i18n';
import { Words } from '#/framework/runtime/layout/Words';
import { MbFormComponent } from '#/framework/screens/MbFormComponent';
import { signInCode } from '#/framework/screens/scanned';
import { Scanner } from '#/platform/Scanner';

/** Reads one code. A browser's sign-in is answered here; any other text goes to whoever opened the scanner. */
export default class Scan extends MbFormComponent {
  static declaration = { look: { useSafeArea: false, statusBarStyle: 'light-content' as const } };

  /**
   * An arrow function in a field, so that `this` is still the screen when Scanner calls it.
   */
  private take = (text: string) => {
    const uuid = signInCode(text);
    this.finish(() => (uuid ? this.replacePage('ScanCodeLogin', { uuid }) : this.handleResult(text)));
  };

  __render() {
    const { isFinished } = this.state;
    const cancel = <CancelButton isHidden={isFinished} onPress={() => this.finish(() => this.goBack())} />;
    return <Scanner active={!isFinished} onScan={this.take} bottom={cancel} />;
  }
}

function CancelButton({ isHidden, onPress }: { isHidden?: boolean; onPress: () => void }) {
  const { bottom } = useSafeAreaInsets();
  // Once finished, the button turns transparent and ignores touches but keeps its place, so the
  // layout around it does not jump.
  return (
    <View style={[styles.foot, { paddingBottom: bottom + 16 }, isHidden && styles.hidden]}>
      <PressArea onPress={onPress} style={styles.button}>
        <Words size="medium" color="white">
          {t('common_cancel')}
        </Words>
      </PressArea>
    </View>
  );
}

const styles = StyleSheet.create({
  foot: { alignItems: 'center' },
  hidden: { opacity: 0, pointerEvents: 'none' },
  button: { minWidth: 120, height: 44, alignItems: 'center', justifyContent: 'center' },
});
