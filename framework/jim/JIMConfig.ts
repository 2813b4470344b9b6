import { StyleSheet, type ViewStyle } from 'react-native';
import { config, uriconfig } from '#/framework/core/config';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { OrgFunc } from '#/framework/core/session';
import { recordIn } from '#/framework/core/values/record';
import { gradientStyle } from '#/framework/runtime/layout/boxStyle';
import { lookChanged } from '#/framework/runtime/layout/look';
import { storage } from '#/platform/storage';

/** The colour that was chosen for the chat on this phone, whoever signs in. */
let highlight: string | undefined;
storage.get('Theme').then((text) => {
  highlight ??= recordIn<{ value?: string }>(text)?.value;
  // The first screen may be there already.
  if (highlight) lookChanged();
}, console.warn);

/** How the chat looks, and who chats. Every screen of the chat reads it. */
export const JIMConfig = {
  statusBarType: 'dark-content' as const,
  backgroundColor: '#f0f5f7',
  headerBackgroundColor: 'white',
  headerTitleColor: 'black',
  ccNormalColor: '#adacac',

  /** The theme's colour until the member chooses another. */
  get ccHighlightedColor() {
    return highlight ?? DefaultTheme.themeColor;
  },
  set ccHighlightedColor(colour: string) {
    highlight = colour;
  },
  /** The ground of main buttons. A chosen colour is drawn as a gradient, since it has to cover the theme's own one. */
  get mainGround(): ViewStyle | undefined {
    return highlight ? gradientStyle({ colors: [highlight] }) : DefaultTheme.mainGround;
  },

  arrowColor: '#aaa',
  chatBarBackColor: '#f8f8f8',
  separatorColor: '#d5d4d4',
  separatorWidth: StyleSheet.hairlineWidth,
  recentTopColor: 'white',
  pressInColor: '#cbcbcb',

  get chatBadgeBackColorRight(): string {
    return DefaultTheme.JIM?.chatBadgeBackColorRight ?? '#ceb1fa';
  },
  get chatBadgeBackColorLeft(): string {
    return DefaultTheme.JIM?.chatBadgeBackColorLeft ?? 'white';
  },
  get chatTitleStyle(): object {
    return DefaultTheme.JIM?.chatTitleStyle ?? {};
  },
  get logo() {
    return config.logo;
  },
  /** The key for the cards that members scan. Installations that are to read each other's cards have the same one. */
  get jimSerKey(): string | undefined {
    return uriconfig.jim?.jimSerKey;
  },

  userId: OrgFunc.userId,
  userName: OrgFunc.userName,
};
