/*
 * Lets the member choose the size of the app's texts with a slider and shows the effect on sample
 * messages. The chosen step lives in the page's state: mounting fills it from storage, dragging
 * changes it, and the samples are drawn from it at once. Only the done button writes it to storage
 * and to the theme, so leaving by the cancel button changes nothing.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { MbNavigationBar } from '#/framework/components/bar/MbNavigationBar';
import { SeekBar } from '#/framework/components/picture/SeekBar';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { lookChanged } from '#/framework/runtime/layout/look';
import { handlers } from '#/framework/runtime/page/handlers';
import { page, type PageWith } from '#/framework/runtime/page/MbComponent';
import { tellDone } from '#/framework/runtime/page/tellDone';
import { storage } from '#/platform/storage';

const key = 'PRE_LOAD_FONTSIZE';
/**
 * Steps run from 0 to `largest`. This one holds when nothing has been stored or chosen.
 */
const usual = 1;
const largest = 6;

/**
 * The texts serve as React keys too, so no two may be the same.
 */
const examples = [
  { text: '预览字体大小', isMine: true },
  { text: '拖动下面的滑块，可设置字体大小' },
  { text: '设置后，会改变页面中字体大小。如果在使用过程中存在问题或意见，可反馈给我们。' },
];

type FontSizeSetting = PageWith<{ state: { step?: number } }>;

/** Sets how large the app's texts are. Sizes given by name follow at once, others only at the next start. */
export default page<FontSizeSetting>({
  look: { pageBackgroundColor: 'white' },
  handlers: handlers<FontSizeSetting>({
    async __didMount_FontSizeSetting() {
      // With nothing stored this parses an empty string to NaN, which fails the comparison below,
      // and the usual step stays. A stored 0 is a valid step and passes.
      const step = parseInt((await storage.get(key)) ?? '', 10);
      if (step >= 0 && !this.isRemoved) this.setState({ step });
    },

    // Storage comes first: if writing fails, the theme keeps its size and nothing is reported as
    // done. The theme must have the new step before `lookChanged` announces it.
    async onPress_done() {
      const { step = usual } = this.state;
      await storage.set(key, String(step));
      DefaultTheme.curSettingFontSize = step;
      lookChanged();
      tellDone(this, '部分页面字体将在重启APP后生效！');
    },
  }),

  render() {
    const { step = usual } = this.state;
    // Two points for each step around 16: step 0 gives 14, step 1 gives 16, step 6 gives 26.
    const size = 16 + 2 * (step - usual);
    // Turns the slider's position, a part of 1, into the nearest step: 0.4 * 6 = 2.4 becomes 2,
    // and the slider then stands at 2 / 6.
    const setStep = (part: number) => this.setState({ step: Math.round(part * largest) });
    return (
      <>
        <MbNavigationBar
          title="字体设置"
          leftItems={[{ title: '取消', onPress: () => this.goBack() }]}
          rightItems={[{ id: 'done', title: '完成' }]}
        />
        <ScrollView style={styles.ground} contentContainerStyle={styles.examples}>
          {examples.map(({ text, isMine }) => (
            <View key={text} style={[styles.line, isMine && styles.mine]}>
              <View style={[styles.face, { backgroundColor: DefaultTheme.themeColor }]}>
                <Icon5 type="ii" name="person" size={24} color="white" />
              </View>
              <View style={[styles.bubble, isMine && { backgroundColor: DefaultTheme.themeColor }]}>
                <Text style={{ color: isMine ? 'white' : '#222', fontSize: size, lineHeight: size * 1.4 }}>{text}</Text>
              </View>
            </View>
          ))}
        </ScrollView>
        <View style={styles.panel}>
          <View style={styles.marks}>
            <Text style={styles.small}>A</Text>
            <Text style={styles.usual}>标准</Text>
            <Text style={styles.large}>A</Text>
          </View>
          <SeekBar
            label="字体大小"
            progress={step / largest}
            onDrag={setStep}
            onSeek={setStep}
            color={DefaultTheme.themeColor}
            trackColor="#e0e0e6"
          />
        </View>
      </>
    );
  },
});

/**
 * The mark for the usual size is placed at 100 / 6, about 16.7%, which is step 1 of 6; its margin
 * of -14 is half its width of 28 and centres it there. Another usual step would need another
 * formula.
 */
const styles = StyleSheet.create({
  ground: { backgroundColor: '#f5f5f7' },
  examples: { gap: 16, padding: 16 },
  line: { flexDirection: 'row', alignItems: 'flex-start', gap: 10, paddingRight: 50 },
  mine: { flexDirection: 'row-reverse', paddingLeft: 50, paddingRight: 0 },
  face: { width: 40, height: 40, borderRadius: 8, alignItems: 'center', justifyContent: 'center' },
  bubble: { flexShrink: 1, paddingVertical: 10, paddingHorizontal: 14, borderRadius: 12, backgroundColor: 'white' },
  panel: { height: 112, paddingHorizontal: 24, paddingVertical: 16, backgroundColor: 'white' },
  marks: { height: 40 },
  small: { position: 'absolute', left: 0, bottom: 4, color: '#222', fontSize: 16 },
  // The mark stands above the step of the usual size.
  usual: { position: 'absolute', left: `${100 / largest}%`, bottom: 6, marginLeft: -14, width: 28, color: '#666', fontSize: 14 },
  large: { position: 'absolute', right: 0, bottom: 0, color: '#222', fontSize: 28 },
});
