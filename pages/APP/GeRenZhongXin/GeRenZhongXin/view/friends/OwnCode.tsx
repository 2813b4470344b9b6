/*
 * Puts a QR code, a short invitation and a save button into a floating layer at the centre of the
 * page. The layer is mounted with the page and is reached by its id, which the close button uses
 * to hide it. The code gets just an id and a size here, not its content.
 */
import { StyleSheet, View } from 'react-native';
import { quietColor } from '#/app/colors';
import { MainButton } from '#/app/MainButton';
import { Icon5, MbFloatLayout, PressArea, Words } from '#/framework/components';
import { MbQRCode } from '#/framework/media/MbQRCode';
import { usePage } from '#/framework/runtime/page/holder';

/** The member's invitation link as a QR code, in a layer over the page. */
export function OwnCode() {
  // The component takes no props and finds its page through the hook, so it has to be rendered
  // inside one.
  const page = usePage();
  return (
    <MbFloatLayout id="MbFloatLayout_Ld7bWiuK" floatPosition="center" floatSize="80%" floatDuration={100}>
      <View style={styles.card}>
        <PressArea accessibilityLabel="关闭" onPress={() => page.MbFloatLayout_Ld7bWiuK.hide()} style={styles.close}>
          <Icon5 type="iconfont_pelv" name="icon-cuowu" size={22} color={quietColor} />
        </PressArea>
        <Words size="large" strong>
          Anvor之家
        </Words>
        <Words quiet style={styles.text}>
          可分享给好友或{'\n'}邀请扫码注册绑定
        </Words>
        <MbQRCode id="MbQRCode_FBCdqsmu" size={200} />
        <MainButton id="MbText_qxFt9WoA" title="保存二维码至相册" style={styles.save} />
      </View>
    </MbFloatLayout>
  );
}

/**
 * The close button is positioned absolutely, so it takes no room in the column and the title stays
 * centred. The save button stretches itself against the card's centring.
 */
const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: 8, padding: 20, borderRadius: 12, backgroundColor: 'white' },
  close: { position: 'absolute', top: 0, right: 0, width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  text: { textAlign: 'center' },
  save: { alignSelf: 'stretch' },
});
