/*
 * Shows what is searched at present and opens a menu to change it. The choice is not kept here: it
 * goes to onChange, and the caller passes it back as sought.
 */
import { StyleSheet } from 'react-native';
import { quietColor } from '#/app/colors';
import { Icon5, PressArea, showMenu, Words } from '#/framework/components';
import type { Sought } from '#/pages/shared/goods/searchHistory';

/**
 * Each title is both the menu's text and the value handed to onChange, so it must be a member of
 * Sought.
 */
const choices: { title: Sought; icon: object }[] = [
  { title: '商品', icon: { type: 'iconfont_dreva', name: 'icon-goumaijilu' } },
  { title: '店铺', icon: { type: 'iconfont_dreva', name: 'icon-_shangcheng' } },
];

/** Whether goods or shops are searched. */
export const SoughtChoice = ({ sought, onChange }: { sought: Sought; onChange: (sought: Sought) => void }) => (
  <PressArea onPress={() => showMenu({}, choices, ({ title }) => onChange(title))} style={styles.area}>
    <Words>{sought}</Words>
    <Icon5 type="iconfont_dreva" name="icon-xiangxia" size={15} color={quietColor} />
  </PressArea>
);

const styles = StyleSheet.create({
  area: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 44, paddingLeft: 16 },
});
