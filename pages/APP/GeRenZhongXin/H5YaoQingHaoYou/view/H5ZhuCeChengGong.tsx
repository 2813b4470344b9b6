/*
 * Confirms the registration and offers the app for download. The page has no handlers of its own:
 * the button calls `downloadApp` directly, without the address that the form page passes. The
 * rules open in a sheet that `RulesButton` finds by id, so its `sheet` and the `id` of
 * `RulesSheet` have to stay the same.
 */
import { StyleSheet } from 'react-native';
import { MainButton } from '#/app/MainButton';
import { MbScrollView, Words } from '#/framework/components';
import { page } from '#/framework/runtime/page/MbComponent';
import { downloadApp } from '#/pages/shared/invitations/getApp';
import { BrowserHead } from '#/pages/shared/invitations/BrowserHead';
import { GiftHead } from '#/pages/shared/invitations/GiftHead';
import { RulesButton, RulesSheet } from '#/pages/shared/invitations/Rules';
import { Card } from '#/pages/shared/layout/Card';
import { HeadGround } from '#/pages/shared/layout/HeadGround';
import { Benefits } from './parts/Benefits';

/** Tells a friend that he has registered, and leads him to the app. */
export default page({
  look: { statusBarStyle: 'light-content' },

  // An arrow function will do here, since nothing in it uses `this`. The sheet stands beside the
  // scroll view, not in it, so it does not scroll with the content.
  render: () => (
    <>
      <BrowserHead title="Anvor之家君子就要有福同享" />
      <MbScrollView contentContainerStyle={styles.content}>
        <HeadGround scrolls />
        <GiftHead heading="注册成功">
          <RulesButton title="活动规则" sheet="MbFloatLayout_hRKiWNKK" />
        </GiftHead>
        <Card style={styles.card}>
          <Words>下载APP，用手机验证码登录</Words>
          <MainButton title="立即下载" onPress={() => downloadApp()} style={styles.button} />
          <Words size="small" quiet>
            没有反应，点击以上按钮下载
          </Words>
        </Card>
        <Benefits />
      </MbScrollView>
      <RulesSheet id="MbFloatLayout_hRKiWNKK" />
    </>
  ),
});

/**
 * `card` centres its children, which would shrink the button to its title; `alignSelf: 'stretch'`
 * gives it the full width again.
 */
const styles = StyleSheet.create({
  content: { gap: 12, padding: 12, paddingTop: 0 },
  card: { alignItems: 'center', gap: 12 },
  button: { alignSelf: 'stretch' },
});
