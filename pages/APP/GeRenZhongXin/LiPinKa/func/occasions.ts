/** The occasions for which cards are given. Designs bear the `theme`; pages name an occasion by its place here. */
export const occasions = [
  { theme: '孝敬长辈', title: '孝敬长辈', tile: '孝敬长辈', icon: 'heart-outline' },
  { theme: '生日祝福', title: '生日祝福', tile: '生日礼物', icon: 'gift-outline' },
  { theme: '深厚友谊', title: '深厚友谊', tile: '深厚友谊', icon: 'people-outline' },
  { theme: '感谢TA', title: '感谢Ta', tile: '感谢Ta', icon: 'flower-outline' },
] as const;
