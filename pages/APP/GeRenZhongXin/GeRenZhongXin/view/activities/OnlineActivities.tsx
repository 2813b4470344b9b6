/*
 * Draws a paged, refreshable list of activities, each with its picture and text. The parent
 * chooses the dataset and the push node by id, and a tap opens the activity by passing on its
 * FGUID.
 */
import { StyleSheet } from 'react-native';
import { MbListView, Touchable, Words } from '#/framework/components';
import type { RowOf } from '#/framework/data/entity';
import { usePage } from '#/framework/runtime/page/holder';
import type { Told } from '#/pages/APP/ShouYe/func/JianKangShangCheng_HuoDongNaRong';
import { Card } from '#/pages/shared/layout/Card';
import { GoodsPicture } from '#/pages/shared/goods/GoodsPicture';
import type { Activities } from '../../dataset/HuoDongZhongXin';

/**
 * Both ids must belong to the page around the component, which declares the dataset and the push
 * node.
 */
interface OnlineActivitiesProps {
  dataset: string;
  /** The page's push node to the details of an activity. */
  push: `MbPushData_${string}`;
}

/** Activities that members take part in from home. */
export function OnlineActivities({ dataset, push }: OnlineActivitiesProps) {
  // The push node is looked up on the page at the press, not while rendering, so a wrong id shows
  // itself only when someone taps.
  const page = usePage();
  return (
    <MbListView
      dataset={dataset}
      refreshable
      pagination
      hiddenFootText
      item={({ FGUID, Fimg4, Fcontent }: RowOf<typeof Activities, 'FGUID'>) => (
        <Touchable onPress={() => page[push].push<Told>({ FGUID })}>
          <Card listed style={styles.card}>
            <GoodsPicture picture={Fimg4} style={styles.picture} />
            <Words>{Fcontent}</Words>
          </Card>
        </Touchable>
      )}
    />
  );
}

/**
 * The radius applies to the picture alone; the card keeps its own shape.
 */
const styles = StyleSheet.create({ card: { gap: 12 }, picture: { borderRadius: 8 } });
