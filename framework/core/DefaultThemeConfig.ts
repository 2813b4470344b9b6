/** A colour, or the name of one of the theme's own: "s_blue", "s_themeColor". */
type Colour = string;

/**
 * A theme as it is written, with its names unresolved. `initTheme` turns it into the look in
 * force: it copies the maps, so that entering `s_themeColor` does not change this object, and puts
 * colours and sizes in the place of their names.
 */
export interface ThemeDefinition {
  /**
   * A label that is passed on; `changeTheme` finds a theme by its key in the table below.
   */
  name: string;
  /**
   * Looked up in `sysColor` before `s_themeColor` is entered there, so it has to be a plain colour
   * or another of the theme's names.
   */
  themeColor: Colour;
  statusBarStyle: 'light-content' | 'dark-content';
  statusBarTranslucent?: boolean;
  /** The ground of pages that name none. Without it they are white. */
  pageBackgroundColor?: Colour;
  /**
   * Styles can use the names with `s_` in them; `getSysColor` finds the others too. A lookup goes
   * one step: a value that is itself a name is not followed.
   */
  sysColor: Record<string, Colour>;
  /**
   * Asked after `sysColor`, so the same name there wins.
   */
  sysFontColor?: Record<string, Colour>;
  /**
   * Sizes at font step 1. Each step adds 2, so 14 becomes 18 at step 3; a name that is missing
   * here starts from 16.
   */
  sysFontSize: Record<string, number>;
  /** Kinds of borders by name; `default` is the name of the one to use. */
  borderType: { default: string; [name: string]: any };
  /** What controls look like, under their names. */
  component: Record<string, any>;
}

/** Themes by name; `default` is the name of the one to use. */
export type ThemeTable = { default: string } & Record<string, any>;

/**
 * Shared by several entries below, which works because `parseCcStyle` builds new objects and
 * leaves these alone.
 */
const text = { color: '#444', fontSize: 'font-size-extra-small', textAlign: 'left' };
/**
 * Names are filled in by key, at any depth: `iconStyle.size` is looked up, while `height` and
 * `maxHeight` stay as they are.
 */
const input = {
  ...text,
  height: 30,
  maxHeight: 120,
  paddingLeft: 4,
  iconStyle: { size: 'font-size-normal', color: '#767676' },
};
/**
 * Has no `textAlign`: the title of a list field adds its own, the contents go without.
 */
const listField = { color: '#444', fontSize: 'font-size-normal' };

/** The framework's own look. */
export const standardTheme: ThemeDefinition = {
  name: 'default',
  themeColor: 's_blue',
  statusBarStyle: 'light-content',
  sysColor: {
    s_red: 'red',
    s_blue: '#1777ff',
    s_green: 'green',
    s_yellow: 'yellow',
    s_black: 'black',
    s_orange: 'orange',
    success: '#67C23A',
    warning: '#E6A23C',
    danger: '#F56C6C',
    info: '#909399',
    default: 's_themeColor',
  },
  sysFontColor: {
    'color-text-primary': '#303133',
    'color-text-regular': '#606266',
    'color-text-secondary': '#909399',
    'color-text-placeholder': '#C0C4CC',
  },
  sysFontSize: {
    'font-size-xxl': 24,
    'font-size-extra-large': 20,
    'font-size-large': 18,
    'font-size-medium': 16,
    'font-size-nm': 15,
    'font-size-normal': 14,
    'font-size-small': 13,
    'font-size-extra-small': 12,
  },
  borderType: {
    default: 'none',
    roundBorder: { borderColor: '#d3d3d3', borderWidth: 0.5, borderRadius: 4 },
    rectBorder: { borderColor: '#d3d3d3', borderWidth: 0.5 },
    underLine: { borderBottomColor: '#d3d3d3', borderBottomWidth: 0.5 },
    none: {},
  },
  component: {
    MbFormField: {
      title: { width: 110 },
      textAlign: { view: 'left', input: 'right' },
      justifyContent: { view: 'flex-start', input: 'flex-end' },
      separatorStyle: { borderBottomColor: '#e6e6e6', borderBottomWidth: 1 },
      form: {
        height: 46,
        padding: { paddingLeft: 4, paddingRight: 4 },
        titleStyle: { color: '#444', fontSize: 'font-size-medium', textAlign: 'left' },
        content_input: { color: '#444', fontSize: 'font-size-medium' },
        content_view: { color: '#7c7c7c', fontSize: 'font-size-nm' },
      },
      list: {
        height: 22,
        padding: { paddingLeft: 2, paddingRight: 2 },
        titleStyle: { ...listField, textAlign: 'left' },
        content_input: listField,
        content_view: listField,
      },
    },
    MbText: { custom: { ...text, numberOfLines: 10 }, list: { ...text, numberOfLines: 3 } },
    MbTextInput: { custom: input, list: input },
    MbListView: { item: { padding: 4 } },
    MbNavigationBar: {
      containerStyle: { backgroundColor: 's_themeColor' },
      titleStyle: { color: 'white', fontSize: 'font-size-medium' },
    },
    MbNavBarButtonItem: {
      titleStyle: { fontSize: 'font-size-normal', color: 'white' },
      iconStyle: { size: 'font-size-extra-large', color: 'white' },
    },
    MbTabs: { selectedColor: 's_themeColor', normalColor: '#bbb', fontSize: 'font-size-normal' },
    MbTabBar: { labelStyle: { fontSize: 'font-size-normal' }, iconStyle: { size: 'font-size-extra-large' } },
    // The ground in the place of a picture that is still on its way.
    Picture: { backgroundColor: '#f3f3f3' },
    MbButton: { fontSize: { small: 14, normal: 16, large: 20 }, iconSize: { small: 28, normal: 32, large: 40 } },
    AppList: {
      iconColor: 'white',
      iconBackgroundColor: 's_themeColor',
      iconSize: 'font-size-xxl',
      textColor: '#494949',
      textFontSize: 'font-size-normal',
    },
    JIM: {
      chatBadgeBackColorLeft: 'white',
      chatBadgeBackColorRight: '#91ea8e',
      chatTitleStyle: { color: '#333' },
    },
  },
};

/**
 * `default` holds a key, not a theme, so there are two lookups: `default` gives 'standard', and
 * that gives the theme.
 */
export const DefaultThemeConfig: ThemeTable = { default: 'standard', standard: standardTheme };
