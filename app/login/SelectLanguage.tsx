import { StyleSheet, View } from 'react-native';
import { serverTexts } from '#/app/serverTexts';
import { Icon5, MbNavigationBar, MbText, PressArea } from '#/framework/components';
import { AppConfig } from '#/framework/core/config';
import { i18n, t } from '#/framework/core/i18n';
import { handlers } from '#/framework/runtime/page/handlers';
import { page } from '#/framework/runtime/page/MbComponent';
import { storage } from '#/platform/storage';

const languages = [
  { locale: 'zh-CN', name: '中文' },
  { locale: 'en', name: 'English' },
];

/** Another language for the app's texts. */
export default page({
  look: { pageBackgroundColor: '#f5f5f7', statusBarStyle: 'dark-content' },

  handlers: handlers({
    __initPage_SelectLanguage() {
      this.setState({ locale: i18n.locale });
    },

    /** Kept at once: when the server cannot be reached, the next start tries again. */
    async onPress_save() {
      const { locale } = this.state;
      if (locale === i18n.locale) return;
      await storage.set(`${AppConfig.projectName}_locale`, locale);
      const texts = await serverTexts(locale).catch(() => undefined);
      if (!texts) return;
      i18n.merge(locale, texts);
      i18n.locale = AppConfig.locale = locale;
      this.resetNavigationRoute(AppConfig.initialRouteName ?? 'login');
    },
  }),

  render() {
    return (
      <>
        <MbNavigationBar
          title={t('SelectLanguage_title')}
          backgroundColor="white"
          showBack
          rightItems={[{ id: 'save', title: t('SelectLanguage_save') }]}
        />
        <View style={styles.card}>
          {languages.map(({ locale, name }, index) => {
            const isChosen = locale === this.state.locale;
            return (
              <PressArea
                key={locale}
                accessibilityRole="radio"
                accessibilityState={{ checked: isChosen }}
                onPress={() => this.setState({ locale })}
                style={[styles.row, index > 0 && styles.line]}
              >
                <MbText style={styles.name}>{name}</MbText>
                {isChosen && <Icon5 type="ii" name="checkmark" size={22} />}
              </PressArea>
            );
          })}
        </View>
      </>
    );
  },
});

const styles = StyleSheet.create({
  card: { margin: 12, paddingHorizontal: 16, borderRadius: 12, backgroundColor: 'white' },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 52 },
  line: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: '#e6e6e6' },
  name: { flex: 1, color: '#222', fontSize: 16 },
});
