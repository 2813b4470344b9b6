/*
 * Draws the journey of one parcel as a card: the carrier with the parcel number and a copy button,
 * then a timeline of events. The head is filled from the first event, so carrier and number change
 * together with the list. While other events are awaited the old ones stay, at half opacity.
 */
import { StyleSheet, View } from 'react-native';
import { accentColor, quietColor } from '#/app/colors';
import { MbTimeline, Words } from '#/framework/components';
import { Picture } from '#/framework/components/picture/Picture';
import { pictureUrl } from '#/framework/core/files/attachment';
import type { RowOf } from '#/framework/data/entity';
import { Card } from '#/pages/shared/layout/Card';
import { Copy } from '#/pages/shared/sharing/Copy';
import type { ParcelEvents } from '../../dataset/WuLiuGenZong';

export type Event = RowOf<typeof ParcelEvents, 'Fnumber'>;

interface JourneyProps {
  /**
   * Must hold at least one event, the newest in front. Nothing here sorts them, and the card has
   * no look for an empty list.
   */
  events: Event[];
  /** Whether the events are still those of the parcel before: the new ones are on their way. */
  isAwaited: boolean;
}

/** Who carries a parcel, and where it has been, the latest first. */
export function Journey({ events, isAwaited }: JourneyProps) {
  // An empty list would leave this undefined, and reading `Flogo` below would throw.
  const [latest] = events;
  // The `!!` matters, as an empty text left bare in a View is an error in React Native. In the
  // timeline index 0 is falsy, so the newest event gets the accent colour and those from 1 on the
  // quiet one.
  return (
    <Card style={isAwaited && styles.pale}>
      <View style={styles.head}>
        {!!latest.Flogo && (
          <View style={styles.logo}>
            <Picture source={pictureUrl(latest.Flogo)} />
          </View>
        )}
        <Words strong>{latest.Fname}</Words>
        <Words size="small" quiet style={styles.number}>
          {latest.Fnumber}
        </Words>
        <Copy text={latest.Fnumber} />
      </View>
      <MbTimeline
        data={events}
        circleColor={(_event, index) => (index ? quietColor : accentColor)}
        lineColor={quietColor}
        renderDetail={({ Ftime1, Fstatus }, index) => (
          <>
            <Words strong color={index ? undefined : accentColor}>
              {Ftime1}
            </Words>
            <Words size="small" quiet>
              {Fstatus}
            </Words>
          </>
        )}
      />
    </Card>
  );
}

const styles = StyleSheet.create({
  pale: { opacity: 0.5 },
  head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8, marginBottom: 8 },
  logo: { width: 24, height: 24 },
  number: { flexGrow: 1 },
});
