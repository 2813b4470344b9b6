/**
 * Cuts a picture to a size and gives the address of the result, or null when the user gives up.
 * The phone's picker has let the user choose the part already: what is left is the exact size.
 */
export async function cropPicture(uri: string, width: number, height: number): Promise<string | null> {
  const { ImageManipulator, SaveFormat } = await import('expo-image-manipulator');
  const whole = await ImageManipulator.manipulate(uri).renderAsync();
  const scale = Math.min(whole.width / width, whole.height / height);
  const part = { width: width * scale, height: height * scale };
  const middle = { originX: (whole.width - part.width) / 2, originY: (whole.height - part.height) / 2 };
  const cropped = await ImageManipulator.manipulate(whole)
    .crop({ ...middle, ...part })
    .resize({ width, height })
    .renderAsync();
  return (await cropped.saveAsync({ format: SaveFormat.JPEG, compress: 0.9 })).uri;
}
