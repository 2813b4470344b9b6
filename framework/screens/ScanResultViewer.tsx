/*
 * Puts the page parameter `content` into a scrolling card, as text that can be selected.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { MbNavigationBar } from '#/framework/components/bar/MbNavigationBar';
import { Words } from '#/framework/runtime/layout/Words';
import { page } from '#/framework/runtime/page/MbComponent';

/** Shows a scanned text that no page has asked for. */
export default page({
  look: { pageBackgroundColor: '#f5f5f7' },

  // Missing parameters, null and undefined give an empty card, while 0 is still shown as "0".
  render() {
    return (
      <>
        <MbNavigationBar title="扫描结果" />
        <ScrollView contentContainerStyle={styles.card}>
          <Words size="medium" selectable style={styles.text}>
            {String(this.getParams()?.content ?? '')}
          </Words>
        </ScrollView>
      </>
    );
  },
});

/**
 * `anywhere` lets a long text without spaces break inside the card. The cast gets this style past
 * the type check.
 */
const styles = StyleSheet.create({
  card: { margin: 12, padding: 16, borderRadius: 12, backgroundColor: 'white' },
  text: { overflowWrap: 'anywhere' } as object,
});
