/*
 * Shows a picture with a skip button laid over it. The number on the button is `left` from the
 * page's state, which this view only reads. A press hands the page to the imported `leave`.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { textColor } from '#/app/colors';
import { PressArea, Words } from '#/framework/components';
import { Picture } from '#/framework/components/picture/Picture';
import { page } from '#/framework/runtime/page/MbComponent';
import { mobileResource } from '#/pages/shared/server/mobileResource';
import { open } from '#/pages/shared/server/open';
import handlers, { leave, type Advertisement } from '../func/GuangGaoYe';

/** 广告页: a picture for three seconds, then the app's tabs. */
export default page<Advertisement>({
  handlers,
  look: { pageBackgroundColor: 'white', useSafeArea: false, statusBarStyle: 'light-content' },
  pushes: { MbPushData_jTkk8msN: open('ShouYe', { unit: 'EqkUggHG', navigationType: 'relaunch' }) },

  // The test is for undefined, not for a falsy value, so a count of 0 still shows as 跳过(0).
  render() {
    const { left } = this.state;
    return (
      <View style={styles.page}>
        <Picture source={mobileResource('guangao.gif')} />
        <Skip onPress={() => leave(this)}>{left === undefined ? '跳过' : `跳过(${left})`}</Skip>
      </View>
    );
  },
});

/**
 * The page turns the safe area off, so the button adds the top inset itself: an inset of 47 puts
 * it at 59. The inset comes from a hook, which has to be called in a function component like this
 * one.
 */
const Skip = ({ children, onPress }: { children: string; onPress: () => void }) => (
  <PressArea onPress={onPress} style={[styles.area, { top: useSafeAreaInsets().top + 12 }]}>
    <Words color="white" style={styles.chip}>
      {children}
    </Words>
  </PressArea>
);

const styles = StyleSheet.create({
  page: { flex: 1 },
  area: { position: 'absolute', right: 20, minHeight: 44, justifyContent: 'center' },
  chip: { minWidth: 80, paddingVertical: 5, borderRadius: 20, overflow: 'hidden', textAlign: 'center', backgroundColor: textColor },
});
