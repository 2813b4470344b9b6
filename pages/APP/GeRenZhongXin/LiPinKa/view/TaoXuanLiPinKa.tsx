/*
 * Lets the member go from an occasion to a design and then to a value, with a preview of the
 * result. The choices live in the page's state, which starts as first and is changed through the
 * functions imported with the handlers; each render derives the designs and the shown design from
 * the page again. The values on offer belong to the shown design, and the chosen money is drawn
 * both on the swiped cards and in the preview. An amount of the member's own comes back from its
 * sheet through nameValue.
 */
import { StyleSheet, View } from 'react-native';
import { accentColor, inkColor, paleAccent, paleGround } from '#/app/colors';
import { MainButton, SideButton } from '#/app/MainButton';
import { MbFloatLayout, MbListView, MbNavigationBar, MbScrollView, PressArea, TabStrip, Words } from '#/framework/components';
import { page } from '#/framework/runtime/page/MbComponent';
import { CardPicture } from '#/pages/shared/giftCards/CardPicture';
import { Price } from '#/pages/shared/goods/Price';
import { AwaitedCards } from '#/pages/shared/layout/AwaitedCards';
import { Card } from '#/pages/shared/layout/Card';
import { Foot } from '#/pages/shared/layout/Foot';
import { Nothing } from '#/pages/shared/layout/Nothing';
import { OwnRecord } from '#/pages/shared/layout/OwnRecord';
import { CardDesigns, MemberName } from '../dataset/TaoXuanLiPinKa';
import { occasions } from '../func/occasions';
import handlers, {
  chooseOccasion, chooseValue, custom, designsOf, first, nameValue, refresh, shownDesign, type Design, type DesignPage,
} from '../func/TaoXuanLiPinKa';
import { AwaitedThumbnails, Thumbnails } from './card/Thumbnails';
import YuLanXiaoGuo from './YuLanXiaoGuo';
import ZiDingYi from './ZiDingYi';

/**
 * Pairs of question and answer. The question also serves as the React key, so no two pairs may
 * share one.
 */
const notes = [
  ['1.如何购买礼品卡', '点击挑选礼品卡页面，按步骤操作即可。'],
  ['2.礼品卡购买后，如何使用礼品卡', '返回查看礼品卡操作流程。'],
];

/** 挑选礼品卡: an occasion, a design and what it shall be worth. */
export default page<DesignPage>({
  handlers,
  state: first,
  datasets: {
    MbDataSet_FwWcD8eh: { model: CardDesigns, follows: 'wallet' },
    MbDataSet_d9sY3oob: { model: MemberName, action: 'autoAction', follows: 'member' },
  },
  pushes: { MbPushData_gkJRCtLF: { page: 'GouMaiLiPinKa' } },

  // The two sheets stand outside the choice between the empty notice and the record, so they are
  // drawn in either case and can be reached by id.
  render() {
    // The chosen tile is remembered by its index, cell, apart from the money it stands for. With a
    // range of '50|100|200' the tiles are 0, 1 and 2, and cell 1 marks 100. Because the mark and
    // the key go by index, a value that occurs twice still gives two tiles with only one marked.
    const { occasion, only, place, cell, money } = this.state;
    // Pressing a thumbnail scrolls the large list to the same index. The list draws the rows of
    // MbDataSet_FwWcD8eh, so these designs must keep the order of those rows, or a thumbnail would
    // lead to another card. When only is set, the thumbnails are left out.
    const designs = designsOf(this);
    const design = shownDesign(this);
    return (
      <>
        <MbNavigationBar title="挑选礼品卡" />
        <TabStrip
          titles={occasions.map(({ title }) => title)}
          index={occasion}
          tintColor={accentColor}
          onSelect={(index) => chooseOccasion(this, index)}
        />
        {!design && this.MbDataSet_FwWcD8eh.standing === 'here' ? (
          <Nothing picture={require('#/app/resource/gift_empty.png')} hint="更多礼品卡待解锁~">
            敬请期待
          </Nothing>
        ) : (
          <OwnRecord dataset="MbDataSet_FwWcD8eh" awaited={<Awaited />}>
            {() => (
              <>
                <MbScrollView
                  enableRefresh
                  onRefresh={(end) => void refresh(this).then(end, end)}
                  contentContainerStyle={styles.content}
                >
                  <MbListView
                    id="MbListView_W2ZN1qP2"
                    dataset="MbDataSet_FwWcD8eh"
                    horizontal
                    pagingEnabled
                    pagination
                    item={({ Fimg }: Design) => <CardPicture picture={Fimg} money={money} />}
                  />
                  {!only && (
                    <Thumbnails
                      designs={designs}
                      place={place}
                      onPress={(index) => this.MbListView_W2ZN1qP2.scrollToIndex(index)}
                    />
                  )}
                  <Card title="选择面额">
                    <View accessibilityRole="radiogroup" style={styles.values}>
                      {(design?.FmoneyRange ?? '').split('|').map((value, index) => (
                        <PressArea
                          key={index}
                          accessibilityRole="radio"
                          aria-checked={index === cell}
                          onPress={() => chooseValue(this, value, index)}
                          style={[styles.value, index === cell && styles.chosen]}
                        >
                          <Price bare={value === custom} money={value} size={16} color={index === cell ? accentColor : inkColor} />
                        </PressArea>
                      ))}
                    </View>
                  </Card>
                  <Card title="购卡须知">
                    {notes.map(([question, answer]) => (
                      <View key={question} style={styles.note}>
                        <Words>{question}</Words>
                        <Words size="small" quiet>
                          {answer}
                        </Words>
                      </View>
                    ))}
                  </Card>
                </MbScrollView>
                <Foot>
                  <SideButton title="预览" onPress={() => this.MbFloatLayout_P0wgRVI5.show()} />
                  <MainButton id="MbButton_DbLPZbwP" title="购买礼物" />
                </Foot>
              </>
            )}
          </OwnRecord>
        )}

        <MbFloatLayout id="MbFloatLayout_P0wgRVI5" floatPosition="center" floatSize="84%" floatDuration={200}>
          <YuLanXiaoGuo picture={design?.Fimg} money={money} close={() => this.MbFloatLayout_P0wgRVI5.hide()} />
        </MbFloatLayout>
        <MbFloatLayout id="MbFloatLayout_MCnLONky" floatPosition="center" floatSize="84%" floatDuration={200}>
          <ZiDingYi confirm={(value) => nameValue(this, value)} close={() => this.MbFloatLayout_MCnLONky.hide()} />
        </MbFloatLayout>
      </>
    );
  },
});

/**
 * Follows the outline of the loaded page, with the same padding and gaps: a picture without image
 * or amount, thumbnails, then two heights for the two cards below them. Changing the order of the
 * page means changing it here as well.
 */
const Awaited = () => (
  <View style={styles.content}>
    <CardPicture />
    <AwaitedThumbnails />
    <AwaitedCards heights={[156, 158]} />
  </View>
);

/**
 * Tiles stand three to a row: three bases of 30% make 90%, and their six side margins of 4 add 24,
 * which fits once the row is at least 240 wide; a fourth would need 120%. Growing shares out what
 * is left, so a lone fourth tile fills its own row. The border is 1 wide even when not chosen,
 * only transparent, so that choosing a tile changes its colours and not its size.
 */
const styles = StyleSheet.create({
  content: { gap: 12, padding: 12 },
  values: { flexDirection: 'row', flexWrap: 'wrap', margin: -4, marginTop: 4 },
  value: {
    flexBasis: '30%',
    flexGrow: 1,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    margin: 4,
    borderWidth: 1,
    borderColor: 'transparent',
    borderRadius: 8,
    backgroundColor: paleGround,
  },
  chosen: { borderColor: accentColor, backgroundColor: paleAccent },
  note: { gap: 2, marginTop: 8 },
});
