import { DefaultThemeConfig, type ThemeDefinition } from '#/framework/core/DefaultThemeConfig';
import { globals } from '#/framework/core/globals';

/** The look in force. Controls find their own entry under their name: `DefaultTheme.MbButton`. */
class Theme {
  [control: string]: any;

  name = '';
  themeColor = '';
  statusBarStyle: ThemeDefinition['statusBarStyle'] = 'light-content';
  statusBarTranslucent?: boolean;
  pageBackgroundColor = 'white';
  sysColor: Record<string, string> = {};
  sysFontColor: Record<string, string> = {};
  sysFontSize: Record<string, number> = {};
  borderType: Record<string, any> = {};
  placeholderTextColor = '';
  textInputColor = 'black';
  /** The font step that the member has chosen since the start: 0 to 6, where 1 is the usual size. */
  curSettingFontSize?: number;

  constructor() {
    this.initTheme(Theme.getDefaultTheme());
  }

  static getDefaultTheme = (): ThemeDefinition => DefaultThemeConfig[DefaultThemeConfig.default];

  changeTheme(name: string) {
    this.changeToTheme(DefaultThemeConfig[name]);
  }

  changeToTheme(theme?: ThemeDefinition) {
    if (!theme) console.warn('theme name cannot be null!');
    this.initTheme(theme ?? Theme.getDefaultTheme());
  }

  /** Controls that the new theme does not name keep their look. */
  initTheme(theme: ThemeDefinition) {
    this.name = theme.name;
    this.sysColor = { ...theme.sysColor };
    this.sysFontColor = { ...theme.sysFontColor };
    this.sysFontSize = { ...theme.sysFontSize };
    this.themeColor = this.getColor(theme.themeColor);
    this.sysColor.s_themeColor = this.themeColor;
    this.statusBarStyle = theme.statusBarStyle;
    this.statusBarTranslucent = theme.statusBarTranslucent;
    this.pageBackgroundColor = this.getColor(theme.pageBackgroundColor ?? 'white');
    this.borderType = { ...theme.borderType, default: theme.borderType[theme.borderType.default] };
    this.placeholderTextColor = this.getSysColor('color-text-placeholder');
    for (const [control, entry] of Object.entries(theme.component)) this[control] = this.parseCcStyle(entry);
  }

  /** The ground of main buttons: the theme colour, unless the theme has a ground of its own for them. */
  get mainGround() {
    return { backgroundColor: this.themeColor, ...this.MbButton?.solid };
  }

  /** A style with its named colours and sizes filled in. */
  parseCcStyle(style: any, name = ''): any {
    if (Array.isArray(style)) return style.map((item) => this.parseCcStyle(item));
    if (style === null || typeof style !== 'object') return this.formatValue(name, style);
    return Object.fromEntries(Object.entries(style).map(([key, value]) => [key, this.parseCcStyle(value, key)]));
  }

  formatValue(name: string, value: any) {
    if (/color/i.test(name)) return this.getColor(value);
    return /size/i.test(name) ? this.getSize(value) : value;
  }

  /** The look of one variant of a control, such as its 'form' or 'list'. */
  getTheme(control: string, variant: string) {
    const entry = this[control];
    return entry?.[variant] ?? entry?.custom ?? entry;
  }

  /** Named sizes grow and shrink with the member's font step; numbers stay. */
  getSize(size?: number | string): number {
    if (typeof size !== 'string') return Math.trunc(size!) || 16;
    return /^\d+$/.test(size) ? Number(size) : this.grown(this.sysFontSize[size] || 16);
  }

  /** A size, made larger or smaller by the member's font step. */
  grown(size: number) {
    const step = this.curSettingFontSize ?? Number(globals.preload_fontSize || 1);
    return size + 2 * (step - 1);
  }

  /** "s_themeColor" and the like name colours of the theme. */
  getColor(colour: any) {
    return typeof colour === 'string' && colour.includes('s_') ? this.sysColor[colour] : colour;
  }

  /** The colour of a meaning: "default", "danger", "color-text-primary". */
  getSysColor(name: string): string {
    if (name === 'default') return this.themeColor;
    return this.sysColor[name] ?? this.sysFontColor[name] ?? name;
  }
}

export const DefaultTheme = new Theme();
