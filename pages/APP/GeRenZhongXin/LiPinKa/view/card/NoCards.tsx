import { StyleSheet, View } from 'react-native';
import { MainButton } from '#/app/MainButton';
import { Words } from '#/framework/components';
import { Picture } from '#/framework/components/picture/Picture';

interface NoCardsProps {
  title: string;
  hint?: string;
  /** The push node to where cards are bought. */
  buy?: string;
}

export const NoCards = ({ title, hint, buy }: NoCardsProps) => (
  <View style={styles.content}>
    <View style={styles.picture}>
      <Picture source={require('#/app/resource/gift_empty.png')} />
    </View>
    <Words size="medium" strong>
      {title}
    </Words>
    {hint && <Words quiet>{hint}</Words>}
    {buy && <MainButton title="去购买" push={buy} style={styles.button} />}
  </View>
);

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: 6, paddingVertical: 48 },
  picture: { width: 180, height: 143 },
  button: { minWidth: 148, marginTop: 16 },
});
