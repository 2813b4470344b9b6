/*
 * Lays out a row with the logo, a search box that takes the width left over, the scan key and, for
 * one role, the 3D key. The row starts below the status bar or notch, because the safe area's top
 * inset is added as padding. Presses are wired by id and push name, not by callbacks here.
 * ShopIn3D is exported so that another screen can use it with its own onPress; it reads the role
 * at each render and draws nothing unless that is 'QYGLY'.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { glass, headGround } from '#/app/colors';
import { Touchable } from '#/framework/components/button/Touchable';
import { Picture } from '#/framework/components/picture/Picture';
import { OrgFunc } from '#/framework/core/session';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { Words } from '#/framework/runtime/layout/Words';

/** The head of the home page: the way into the search, the scanner and, for shop managers, the 3D shop. */
export const TopBar = () => (
  <View style={[styles.bar, { paddingTop: useSafeAreaInsets().top }]}>
    <View style={styles.logo}>
      <Picture source={require('#/app/resource/small_logo.png')} />
    </View>
    <Touchable id="MbGridRow_LcWbAKMr" accessibilityLabel="搜索" push="MbPushData_MOTssmS4" style={styles.search}>
      <Words color="white" numberOfLines={1} style={styles.hint}>
        请输入搜索内容
      </Words>
      <Icon5 type="iconfont_dreva" name="icon-sousuo" size={20} color="white" />
    </Touchable>
    <Touchable id="MbColumn_BvBtGEjD" style={styles.key}>
      <Icon5 type="iconfont_dreva" name="icon-saoma1" size={20} color="white" />
      <Label>扫一扫</Label>
    </Touchable>
    <ShopIn3D id="MbColumn_AshOML0q" />
  </View>
);

/** The way into a shop in 3D, for those who manage one. */
export const ShopIn3D = (press: { id?: string; onPress?: () => void }) =>
  OrgFunc.bzRoleId() === 'QYGLY' && (
    <Touchable {...press} style={styles.key}>
      <Icon5 type="iconfont_dreva" name="icon-3D-2" size={20} color="white" />
      <Label>3D切换</Label>
    </Touchable>
  );

/**
 * Takes one plain string, so both keys get the same small white caption under their icon.
 */
const Label = ({ children }: { children: string }) => (
  <Words size={11} color="white">
    {children}
  </Words>
);

/**
 * headGround is spread last into bar, so a key it shares with the lines before it would win.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 12,
    ...headGround,
  },
  logo: { width: 32, height: 32 },
  search: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    marginVertical: 6,
    paddingHorizontal: 12,
    borderRadius: 10,
    backgroundColor: glass,
  },
  hint: { flex: 1 },
  key: { minWidth: 44, minHeight: 48, alignItems: 'center', justifyContent: 'center', gap: 2 },
});
