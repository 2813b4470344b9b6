import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Words } from '#/framework/components';
import { CardPicture } from '#/pages/shared/giftCards/CardPicture';
import { Card } from '#/pages/shared/layout/Card';

interface GivenCardProps {
  picture?: string | null;
  money?: number | null;
  /** The person on the other side. */
  name?: string | null;
  time?: string | null;
  /** Lies over the picture. */
  children?: ReactNode;
  /** After the rest. */
  foot?: ReactNode;
}

/** A card that has been given, in a list. */
export const GivenCard = ({ picture, money, name, time, children, foot }: GivenCardProps) => (
  <Card listed style={styles.card}>
    <CardPicture picture={picture} money={money}>
      {children}
    </CardPicture>
    <View style={styles.line}>
      <Words numberOfLines={1} style={styles.name}>
        赠送人：{name}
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
