/*
 * Shows the terms of a welfare coupon as a heading and a list of rules. The text is fixed here and
 * nothing is read from the notice that led to the page.
 */
import { StyleSheet } from 'react-native';
import { MbNavigationBar, MbScrollView, Words } from '#/framework/components';
import { page } from '#/framework/runtime/page/MbComponent';
import { Card } from '#/pages/shared/layout/Card';

/**
 * The numbers are part of the text, so a rule put in between means renumbering the rest.
 */
const rules = [
  '1、Anvor之家福利券为满减券，优惠前金额满69元立减10元；',
  '2、仅限在Anvor之家APP及小程序使用；',
  '3、仅限线上使用；',
  '4、仅限普通订单使用；',
  '5、除部分奶油米制品及特殊商品外，全品类可用。',
];

/** 详情: of any notice. */
export default page({
  render: () => (
    <>
      <MbNavigationBar title="详情" />
      <MbScrollView>
        <Card listed style={styles.card}>
          <Words size="large" strong style={styles.heading}>
            Anvor之家福利券
          </Words>
          {rules.map((rule) => (
            <Words key={rule} size="medium">
              {rule}
            </Words>
          ))}
        </Card>
      </MbScrollView>
    </>
  ),
});

const styles = StyleSheet.create({
  card: { gap: 12 },
  heading: { textAlign: 'center' },
});
