import { StyleSheet, View } from 'react-native';
import { Picture, type PictureSource } from '#/framework/components/picture/Picture';
import { Words } from '#/framework/runtime/layout/Words';

interface NothingProps {
  picture?: PictureSource;
  children?: string;
}

/** What stands where there is nothing to show. Lists without rows show it by themselves. */
export const Nothing = ({ picture = require('#/app/resource/emptybg.png'), children = '暂无相关数据！~' }: NothingProps) => (
  <View style={styles.content}>
    <View style={styles.picture}>
      <Picture source={picture} />
    </View>
    <Words quiet style={styles.text}>
      {children}
    </Words>
  </View>
);

const styles = StyleSheet.create({
  content: { alignItems: 'center', marginTop: 20, paddingHorizontal: 24, paddingBottom: 24 },
  picture: { width: 211, height: 166 },
  text: { marginTop: 8, textAlign: 'center' },
});
