/**
 * Cuts a picture to a size and gives the address of the result, or null when the user gives up.
 * The phone's picker has let the user choose the part already: what is left is the exact size.
 */
export async function cropPicture(uri: string, width: number, height: number): Promise<string | null> {
  const { ImageManipulator, SaveFormat } = await import('expo-image-manipulator');
  // Twice the size is enough to cut from. A phone may lack the memory for all of a large photo.
  const whole = await ImageManipulator.manipulate(uri, { maxWidth: 2 * width, maxHeight: 2 * height }).renderAsync();
  const scale = Math.min(whole.width / width, whole.height / height);
  // Unrounded, a side may be a hair longer than the picture's, which the phone refuses.
  const part = { width: Math.round(width * scale), height: Math.round(height * scale) };
  const middle = { originX: (whole.width - part.width) / 2, originY: (whole.height - part.height) / 2 };
  const cropped = await ImageManipulator.manipulate(whole)
    .crop({ ...middle, ...part })
    .resize({ width, height })
    .renderAsync();
  return (await cropped.saveAsync({ format: SaveFormat.JPEG, compress: 0.9 })).uri;
}
