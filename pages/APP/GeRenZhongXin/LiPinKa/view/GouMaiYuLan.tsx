/*
 * Draws a gift card with its picture, recipient, words, greetings and giver, purely from props,
 * above a cross that calls close. It loads and changes nothing, so what it shows is whatever the
 * card holds when it is drawn. The greetings are passed without onRemove, which the purchase page
 * does supply.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { paleGround } from '#/app/colors';
import { Words } from '#/framework/components';
import type { AttachmentList } from '#/framework/form/AttachmentList';
import { page, type PageWith } from '#/framework/runtime/page/MbComponent';
import { CardPicture } from '#/pages/shared/giftCards/CardPicture';
import type { Purchase } from '../func/GiftPayment';
import { CloseBelow } from './card/CloseBelow';
import { Greetings } from './voice/Greetings';

/**
 * Each prop may be missing: the card's fields are read with ?. and come out blank, and the
 * greetings are left out altogether.
 */
interface PurchasePreviewProps {
  card?: Purchase;
  greetings?: AttachmentList;
  close?: () => void;
}

/** 购买预览: the card as it will be given. */
export default page<PageWith<{ props: PurchasePreviewProps }>>({
  render() {
    const { card, greetings, close } = this.props;
    return (
      <>
        <View style={styles.card}>
          <CardPicture picture={card?.Fimg} money={card?.Fmoney} style={styles.picture} />
          <ScrollView style={styles.letter} contentContainerStyle={styles.content}>
            <Words size="medium" strong>
              祝福语
            </Words>
            <View style={styles.line}>
              <Words>Dear,</Words>
              <Words>{card?.FuserPhone}</Words>
            </View>
            <Words style={styles.words}>{card?.Fwords}</Words>
            {greetings && <Greetings list={greetings} />}
          </ScrollView>
          <View style={[styles.line, styles.giver]}>
            <Words quiet>赠送人:</Words>
            <Words>{card?.SYS_FOPERATORNAME}</Words>
          </View>
        </View>
        <CloseBelow close={close} />
      </>
    );
  },
});

/**
 * The letter scrolls within a greatest height of 300, so long words or many greetings do not push
 * the giver's line and the cross further down. The card clips its corners with overflow hidden,
 * which is why the picture's own radius is set to 0.
 */
const styles = StyleSheet.create({
  card: { borderRadius: 12, overflow: 'hidden', backgroundColor: 'white' },
  picture: { borderRadius: 0 },
  letter: { maxHeight: 300 },
  content: { gap: 8, padding: 16 },
  line: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  words: { minHeight: 88, padding: 12, borderRadius: 8, backgroundColor: paleGround },
  giver: { padding: 16 },
});
