/*
 * Keeps the pages of all tabs stacked over each other, hides all but the current one, and lists
 * their titles in a layout that floats in from the left. A swipe from the left edge or a call to
 * `openDrawer` shows the list. A chosen title goes through `setIndex`, which changes the index in
 * `TabHost` and then closes the drawer.
 */
import { createRef } from 'react';
import { PanResponder, ScrollView, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { MbFloatLayout } from '#/framework/components/box/MbFloatLayout';
import { PressArea } from '#/framework/components/button/PressArea';
import { TabHost, type TabHostProps } from '#/framework/components/tabs/TabHost';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { Kept } from '#/framework/runtime/layout/Kept';

/** One page at a time. A drawer at the left edge, opened by a swipe or by the page, lists the titles of all. */
export class MbDrawerNavigator extends TabHost<TabHostProps> {
  /**
   * The base allows only two kinds, so to its pages this host counts as `MbTabs`.
   */
  readonly pName = 'MbTabs';

  private drawer = createRef<MbFloatLayout>();
  /**
   * Claims a touch only when it moves right by more than 10 and further than it moves up or down:
   * dx 12 with dy 5 opens the drawer, dx 12 with dy 15 does not. It opens as soon as the touch is
   * claimed and does not follow the finger.
   */
  private edge = PanResponder.create({
    onMoveShouldSetPanResponder: (_event, { dx, dy }) => dx > Math.max(10, Math.abs(dy)),
    onPanResponderGrant: () => this.openDrawer(),
  });

  openDrawer() {
    this.drawer.current?.show();
  }

  closeDrawer() {
    this.drawer.current?.hide();
  }

  /**
   * The base ignores the current index, but the drawer closes all the same, so pressing the
   * current title just puts the list away.
   */
  setIndex(index: number) {
    super.setIndex(index);
    this.closeDrawer();
  }

  render() {
    const { tabs } = this.props;
    const { index } = this.state;
    return (
      <View style={styles.fill}>
        {tabs.map((tab, position) => (
          <Kept key={tab.id} hidden={position !== index} style={StyleSheet.absoluteFill}>
            {this.renderPage(tab, position)}
          </Kept>
        ))}
        <View {...this.edge.panHandlers} style={styles.edge} />
        <MbFloatLayout ref={this.drawer} floatPosition="left" floatSize="72%">
          <Titles titles={tabs.map(({ title = '' }) => title)} index={index} choose={(chosen) => this.setIndex(chosen)} />
        </MbFloatLayout>
      </View>
    );
  }
}

/**
 * A component of its own because the insets come from a hook, which the class cannot call.
 */
function Titles({ titles, index, choose }: { titles: string[]; index: number; choose: (index: number) => void }) {
  const { top, bottom } = useSafeAreaInsets();
  const fontSize = DefaultTheme.getSize('font-size-medium');
  return (
    <ScrollView contentContainerStyle={{ paddingTop: top + 12, paddingBottom: bottom + 12 }}>
      {titles.map((title, position) => {
        const isChosen = position === index;
        // Skipped here rather than filtered out before, so positions still match the tabs: of 'A',
        // '' and 'C', the last still chooses 2.
        if (!title) return null;
        return (
          <PressArea
            key={position}
            accessibilityRole="tab"
            aria-selected={isChosen}
            onPress={() => choose(position)}
            style={styles.entry}
          >
            <Text
              numberOfLines={1}
              style={{ color: isChosen ? DefaultTheme.themeColor : '#222', fontSize, fontWeight: isChosen ? '600' : '400' }}
            >
              {title}
            </Text>
          </PressArea>
        );
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  edge: { position: 'absolute', top: 0, bottom: 0, left: 0, width: 16, touchAction: 'pan-y', userSelect: 'none' } as ViewStyle,
  entry: { minHeight: 48, justifyContent: 'center', paddingHorizontal: 20 },
});
