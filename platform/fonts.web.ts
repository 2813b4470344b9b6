/** Fonts by family, each by its address. */
export async function loadFonts(fonts: Record<string, any>) {
  await Promise.all(
    Object.entries(fonts).map(([family, address]) => {
      const font = new FontFace(family, `url(${address})`);
      document.fonts.add(font);
      return font.load();
    }),
  );
}
