import { StyleSheet, View } from 'react-native';
import { MbButton } from '#/framework/components/button/MbButton';
import { useIsGuest, whenInChat } from '#/framework/jim/frame/chatTrouble';
import { JIMConfig } from '#/framework/jim/JIMConfig';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { Words } from '#/framework/runtime/layout/Words';
import { usePage } from '#/framework/runtime/page/holder';

interface NobodyProps {
  icon: string;
  children: string;
  /** What helps, and the screen where it is done. */
  way: string;
  screen: string;
}

/** Stands in a list of people or talks while there are none. A guest has to sign in first, which the bar above offers. */
export function Nobody({ icon, children, way, screen }: NobodyProps) {
  const own = usePage();
  const isGuest = useIsGuest();
  return (
    <View style={styles.content}>
      <Icon5 type="ii" name={icon} size={48} color={JIMConfig.ccNormalColor} />
      <Words quiet>{children}</Words>
      {!isGuest && (
        <MbButton type="outline" title={way} onPress={() => whenInChat(own, () => own.navigate(screen))} style={styles.way} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, minHeight: 240, alignItems: 'center', justifyContent: 'center', gap: 12 },
  way: { marginTop: 8 },
});
