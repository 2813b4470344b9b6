/*
 * Waits for an NFC tag and passes its text on. Mounting checks that the device has NFC and that it
 * is switched on, then starts the reader and listens; a tag with text finishes the screen, one
 * without gives a hint and reading goes on. Going back from a dialog and handing over a text both
 * run through `finish`, so only the first of them takes effect.
 */
import { StyleSheet, View } from 'react-native';
import { MbNavigationBar } from '#/framework/components/bar/MbNavigationBar';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { t } from '#/framework/core/i18n';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { Words } from '#/framework/runtime/layout/Words';
import { cm } from '#/framework/runtime/navigation/cm';
import { alert, alert2, alertFailure } from '#/framework/runtime/overlays/Alert5';
import { MbFormComponent } from '#/framework/screens/MbFormComponent';
import { nfc, type NfcTag } from '#/platform/nfc';

/** Reads one tag. Its text goes to whoever opened the reader. */
export default class Nfc extends MbFormComponent {
  componentDidMount() {
    super.componentDidMount();
    this.startReading().catch(alertFailure);
  }

  componentWillUnmount() {
    super.componentWillUnmount();
    // Without a listener, a tag that is read during the unregistering no longer reaches this
    // screen.
    nfc.setTagListener(null);
    nfc.unregisterTagEvent().catch(console.warn);
  }

  private async startReading() {
    const leave = () => this.finish(() => this.goBack());
    // Leaves whether or not the settings could be opened.
    const toSettings = () => void nfc.openSettings().then(leave, leave);
    const confirm = { text: t('common_confirm'), onPress: toSettings };
    if (!(await nfc.isSupported())) return alert2(t('common_hint'), t('NFC_hintNoNFC'), [confirm]);
    if (!(await nfc.isEnabled())) {
      return alert2(t('common_hint'), t('NFC_hintNeedNFC'), [{ text: t('common_cancel'), onPress: leave }, confirm]);
    }
    await nfc.start();
    // The screen may have closed while the reader was starting. Its unmounting has then run
    // already, and nothing would remove a listener that is set now.
    if (this.isRemoved) return;
    // Set before the registration, so that the first tag finds a listener.
    nfc.setTagListener(this.take);
    await nfc.registerTagEvent();
  }

  /**
   * An arrow function, because it is passed on as the listener and needs `this`. Only the first
   * record of the tag is used.
   */
  private take = ({ ndefMessage }: NfcTag) => {
    const [record] = ndefMessage ?? [];
    // A record of another kind is read byte by byte.
    const text = record && (nfc.decodeText(record) ?? String.fromCharCode(...(record.payload ?? [])));
    if (text) this.finish(() => this.handleResult(text));
    else alert(t('NFC_hintError'));
  };

  /** A push node of the page that opened the reader can take the text along as a field. */
  handleResult(text: string) {
    const { type, routeName, id, field, options } = this.getParams() ?? {};
    if (type !== 'button') return super.handleResult(text);
    // Optional all the way: if the page or the node is not there, the screen still goes back and
    // the text is dropped.
    const node = cm.getPageRef(routeName)?.[id];
    // Goes back first, so that the node's push starts from the page it belongs to and not from the
    // reader.
    this.goBack();
    // With `field` 'FNUMBER' and the text 'A1' the node gets `data: { FNUMBER: 'A1' }`, which
    // replaces any `data` in the options.
    node?.onPress({ ...options, data: { [field]: text } });
  }

  __render() {
    return (
      <>
        <MbNavigationBar title="NFC" />
        <View style={styles.page}>
          <View style={styles.disc}>
            <Icon5 type="mci" name="nfc" size={64} color={DefaultTheme.themeColor} />
          </View>
          <Words size="medium" style={styles.hint}>
            {t('NFC_hintRead')}
          </Words>
        </View>
      </>
    );
  }
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 24, padding: 32, paddingBottom: 96 },
  disc: { width: 128, height: 128, alignItems: 'center', justifyContent: 'center', borderRadius: 64, backgroundColor: '#f5f5f7' },
  hint: { textAlign: 'center' },
});
