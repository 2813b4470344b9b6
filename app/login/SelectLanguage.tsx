/*
 * Lets the member pick a language for the app. A tap only marks a row in the page's state; saving
 * stores the choice, fetches the texts from the server, switches the locale and starts the
 * navigation over.
 */
import { StyleSheet, View } from 'react-native';
import { lineColor } from '#/app/colors';
import { serverTexts } from '#/app/serverTexts';
import { Icon5, MbNavigationBar, PressArea, Words } from '#/framework/components';
import { AppConfig } from '#/framework/core/config';
import { i18n, t } from '#/framework/core/i18n';
import { handlers } from '#/framework/runtime/page/handlers';
import { page, type PageWith } from '#/framework/runtime/page/MbComponent';
import { storage } from '#/platform/storage';

/**
 * `locale` is what gets compared, stored and sent for; `name` is written in its own language, so
 * it can be read whatever language is in use.
 */
const languages = [
  { locale: 'zh-CN', name: '中文' },
  { locale: 'en', name: 'English' },
];

type SelectLanguage = PageWith<{ state: { locale?: string } }>;

/** Another language for the app's texts. */
export default page<SelectLanguage>({
  handlers: handlers<SelectLanguage>({
    /** The choice is kept at once: if the server cannot be reached, the next start tries again. */
    async onPress_save() {
      const { locale } = this.state;
      // Nothing was tapped, or the language is in use already.
      if (!locale || locale === i18n.locale) return;
      await storage.set(`${AppConfig.projectName}_locale`, locale);
      // A failed request becomes `undefined`, and the handler ends with the present language still
      // in use.
      const texts = await serverTexts(locale).catch(() => undefined);
      if (!texts) return;
      // The texts come before the switch, so that the new locale has its texts when it takes
      // effect. `i18n` and `AppConfig` both hold the locale and are set together to stay equal.
      i18n.merge(locale, texts);
      i18n.locale = AppConfig.locale = locale;
      this.resetNavigationRoute(AppConfig.initialRouteName ?? 'login');
    },
  }),

  render() {
    // Until a row is tapped the language in use counts as chosen: with `en` in use, "English"
    // carries the mark.
    const { locale: chosen = i18n.locale } = this.state;
    return (
      <>
        <MbNavigationBar
          title={t('SelectLanguage_title')}
          showBack
          rightItems={[{ id: 'save', title: t('SelectLanguage_save') }]}
        />
        <View style={styles.card}>
          {languages.map(({ locale, name }, index) => {
            const isChosen = locale === chosen;
            return (
              <PressArea
                key={locale}
                accessibilityRole="radio"
                aria-checked={isChosen}
                onPress={() => this.setState({ locale })}
                style={[styles.row, index > 0 && styles.line]}
              >
                <Words size="medium" style={styles.name}>
                  {name}
                </Words>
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
  line: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: lineColor },
  name: { flex: 1 },
});
