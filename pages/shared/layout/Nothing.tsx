import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { MainButton } from '#/app/MainButton';
import { Picture, type PictureSource } from '#/framework/components/picture/Picture';
import { Words } from '#/framework/runtime/layout/Words';

export interface NothingProps {
  picture?: PictureSource;
  children?: string;
  hint?: string;
  /** The button that leads the member on. */
  button?: ComponentProps<typeof MainButton>;
}

/** What stands where there is nothing to show. Lists without rows show it by themselves. */
export const Nothing = ({
  picture = require('#/app/resource/emptybg.png'), children = '暂无相关数据！~', hint, button,
}: NothingProps) => (
  <View style={styles.content}>
    <View style={styles.picture}>
      <Picture source={picture} />
    </View>
    <Words size="medium" strong style={styles.text}>
      {children}
    </Words>
    {hint && (
      <Words quiet style={styles.text}>
        {hint}
      </Words>
    )}
    {button && <MainButton {...button} style={[styles.button, button.style]} />}
  </View>
);

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: 6, paddingHorizontal: 24, paddingVertical: 32 },
  // All drawings for empty places have this size.
  picture: { width: 180, height: 143 },
  text: { textAlign: 'center' },
  button: { minWidth: 148, marginTop: 16 },
});
