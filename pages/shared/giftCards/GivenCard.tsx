import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Words } from '#/framework/components';
import { CardPicture } from '#/pages/shared/giftCards/CardPicture';
import { Card } from '#/pages/shared/layout/Card';

interface GivenCardProps {
  picture?: string | null;
  money?: number | null;
  /** The friend who gave the card or, if the member gave it, who got it. */
  name?: string | null;
  isOwnGift?: boolean;
  time?: string | null;
  /** What lies over the picture. */
  children?: ReactNode;
  /** What stands below the giver and the time. */
  foot?: ReactNode;
}

/** A card that has been given, in a list. */
export const GivenCard = ({ picture, money, name, isOwnGift, time, children, foot }: GivenCardProps) => (
  <Card listed style={styles.card}>
    <CardPicture picture={picture} money={money}>
      {children}
    </CardPicture>
    <View style={styles.line}>
      <Words numberOfLines={1} style={styles.name}>
        {isOwnGift ? '赠送给：' : '赠送人：'}
        {name}
      </Words>
      <Words size="small" quiet>
        {time}
      </Words>
    </View>
    {foot}
  </Card>
);

const styles = StyleSheet.create({
  card: { padding: 0 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 12, padding: 12 },
  name: { flexGrow: 1 },
});
