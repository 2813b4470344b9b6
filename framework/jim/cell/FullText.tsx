import { ScrollView, StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { Words } from '#/framework/runtime/layout/Words';
import { SiblingModal } from '#/framework/runtime/overlays/SiblingModal';

/** Shows a text over the whole screen, in large letters. A long text begins at the top and can be scrolled. A tap closes it. */
export const showFullText = (text: string) =>
  SiblingModal.show(
    <SafeAreaView style={styles.screen}>
      <ScrollView contentContainerStyle={styles.content}>
        <Words size={26} style={styles.text}>
          {text}
        </Words>
      </ScrollView>
    </SafeAreaView>,
    { backgroundColor: 'white' },
  );

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 20 },
  text: { maxWidth: '100%' },
});
