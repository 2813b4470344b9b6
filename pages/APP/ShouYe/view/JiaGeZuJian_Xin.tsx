import { StyleSheet, View } from 'react-native';
import { page, type PageWith } from '#/framework/runtime/page/MbComponent';
import { Price } from '#/pages/shared/goods/Price';

interface AmountProps {
  /** Shown as it is. */
  money?: number | string | null;
  preText?: string;
  /** With the currency sign. */
  isShow?: boolean;
  integer_fontSize?: number;
  integer_fontColor?: string;
  decimal_fontColor?: string;
  unitText?: string;
  isShowUnit?: boolean;
  /** Struck through. */
  isShowDel?: boolean;
  /** At the left, else in the middle or at the right … */
  isLeft?: boolean;
  isHorizonCenter?: boolean;
  /** … and at the top, else in the middle or at the bottom. */
  isTop?: boolean;
  isVerticalCenter?: boolean;
}

/** 价格组件: an amount of money in the place that the page around it gives it. */
export default page<PageWith<{ props: AmountProps }>>({
  render() {
    const { money, preText, isShow = true, unitText = '', isShowUnit, isShowDel } = this.props;
    const { integer_fontSize, integer_fontColor, decimal_fontColor } = this.props;
    const { isLeft = true, isHorizonCenter, isTop, isVerticalCenter } = this.props;
    return (
      <View style={[styles.place, { alignItems: side(isLeft, isHorizonCenter), justifyContent: side(isTop, isVerticalCenter) }]}>
        <Price
          money={String(money ?? '')}
          before={preText}
          bare={!isShow}
          after={isShowUnit ? `/${unitText}` : ''}
          size={integer_fontSize}
          color={integer_fontColor}
          smallColor={decimal_fontColor || undefined}
          struck={isShowDel}
        />
      </View>
    );
  },
});

const side = (isFirst?: boolean, isCentred?: boolean) => (isFirst ? 'flex-start' : isCentred ? 'center' : 'flex-end');

const styles = StyleSheet.create({ place: { flexGrow: 1 } });
