/*
 * Builds the shop's theme from the framework's standard one, replacing colours, font sizes and the
 * looks of components. Small helpers make the text looks that several entries share. Two entries
 * draw whole pages: they hold only a view path, which is turned into a screen when the entry is
 * drawn.
 */
import { createElement } from 'react';
import {
  accentColor, accentGround, awaitedGround, dangerColor, faintColor, inkColor, lineColor, paleGround, quietColor, textColor,
} from '#/app/colors';
import { config } from '#/framework/core/config';
import { standardTheme, type ThemeDefinition, type ThemeTable } from '#/framework/core/DefaultThemeConfig';
import { PublicUtils } from '#/framework/core/values/PublicUtils';
import { useReady } from '#/framework/runtime/navigation/navigation';

/** Draws a page with what it is told. The page is looked up only then, since pages load later than the theme. */
const draw = (viewPath: string) => (told?: object) => createElement(Found, { viewPath, told });

/**
 * Draws nothing while no screen is known for the path. The path goes through `parsePagePath`, as
 * the keys of the page table do, so it must be the file's place under `pages/` with 'pelv/' in
 * front and without '.tsx'.
 */
function Found({ viewPath, told }: { viewPath: string; told?: object }) {
  useReady();
  const Page = config.getScreen(PublicUtils.parsePagePath(viewPath));
  return Page ? createElement(Page, told) : null;
}

/**
 * The standard looks that the entries below extend. Spreading is shallow: an entry that names
 * `form` replaces the whole of it, which is why MbFormField spreads `form` and `list` once more.
 */
const { MbFormField, MbText, MbTextInput, MbListView, MbButton, JIM } = standardTheme.component;

/**
 * `fontSize` takes a key of `sysFontSize`, not a number: 'font-size-extra-small' is 12 in this
 * theme.
 */
const fieldText = (fontSize: string, color = textColor) => ({ color, fontSize });
const text = fieldText('font-size-extra-small');
/**
 * `text` comes after the standard look, so its colour and size win. MbTextInput uses this one
 * object for both `custom` and `list`, so a change here reaches both.
 */
const input = { ...MbTextInput.custom, ...text, iconStyle: { size: 14, color: quietColor } };

/**
 * The top level, `sysColor` and `sysFontColor` start from the standard theme, but `sysFontSize`
 * and `component` are written out in full: a standard entry that is not repeated there is missing
 * from this theme.
 */
const pelv: ThemeDefinition = {
  ...standardTheme,
  themeColor: 's_custom',
  statusBarStyle: 'dark-content',
  statusBarTranslucent: true,
  pageBackgroundColor: paleGround,
  // These colours are darker than the framework's: they are read on white and on the pages' grey.
  sysColor: { ...standardTheme.sysColor, s_custom: accentColor, success: '#27801A', danger: dangerColor },
  sysFontColor: { ...standardTheme.sysFontColor, 'color-text-placeholder': quietColor },
  sysFontSize: {
    'font-size-extra-large': 20,
    'font-size-large': 18,
    'font-size-medium': 16,
    'font-size-normal': 14,
    'font-size-small': 13,
    'font-size-extra-small': 12,
  },
  component: {
    MbFormPanel: { padding: 10 },
    MbFormField: {
      ...MbFormField,
      form: {
        ...MbFormField.form,
        titleStyle: { ...fieldText('font-size-medium'), textAlign: 'left' },
        content_input: fieldText('font-size-medium'),
        content_view: fieldText('font-size-medium', quietColor),
      },
      list: {
        ...MbFormField.list,
        titleStyle: { ...fieldText('font-size-normal'), textAlign: 'left' },
        content_input: fieldText('font-size-normal'),
        content_view: fieldText('font-size-normal'),
      },
    },
    Row: { custom: {}, list: {}, form: { borderBottomWidth: 0.5, borderColor: lineColor } },
    MbText: { custom: { ...MbText.custom, ...text }, list: { ...MbText.list, ...text } },
    MbTextInput: { custom: input, list: input },
    MbListView: { ...MbListView, renderEmptyView: draw('pelv/APP/ShouYe/view/listemptypage') },
    MbNavigationBar: { backgroundColor: 'white', titleColor: inkColor, titleSize: 16 },
    MbNavBarButtonItem: { fontSize: 14, color: 'white' },
    BZSegmentedControl: { fontSize: 14, color: 's_themeColor' },
    MbTabs: { selectedColor: 's_themeColor', normalColor: faintColor },
    MbTabBar: {},
    Picture: { backgroundColor: awaitedGround },
    MbButton: { ...MbButton, shape: { borderRadius: 24 }, solid: accentGround },
    BZFlowControl: { iconColor: 's_themeColor', titleColor: quietColor },
    AppList: {
      iconColor: 'white',
      iconBackgroundColor: 's_themeColor',
      iconSize: 24,
      textColor,
      textFontSize: 14,
    },
    // The ground of the member's own chat messages, a pale violet.
    JIM: { ...JIM, chatBadgeBackColorRight: '#E2D0F4' },
    LoginModal: { renderView: draw('pelv/APP/DengLu/view/WeiXinDanChuDengLu') },
  },
};

/** The shop's look: violet on white. */
export const AppTheme: ThemeTable = { default: 'pelv', pelv };
