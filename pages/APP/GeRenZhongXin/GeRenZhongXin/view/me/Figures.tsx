/*
 * Shows the member's social counters and what his wallet holds, as two cards for the page about
 * himself. Both read the record through memberOf, which may yield nothing, and both tell a guest's
 * 0 from a member's value that has not arrived. The push nodes and the dataset are taken from the
 * surrounding page, which must declare them.
 */
import { accentColor, priceColor, textColor } from '#/app/colors';
import { Icon5, Words } from '#/framework/components';
import { Failure } from '#/framework/runtime/layout/Failure';
import { usePage } from '#/framework/runtime/page/holder';
import type { Told } from '#/pages/APP/ShouYe/func/JianKangZiXun';
import Glyphs from '#/pages/APP/ShouYe/view/JiaGeZuJian';
import { balanceText } from '#/pages/shared/goods/Price';
import { Card } from '#/pages/shared/layout/Card';
import { Figure, FigureRow } from '#/pages/shared/layout/Figure';
import { isSignedIn, whenSignedIn } from '#/pages/shared/member/member';
import { memberOf, openWallet, refresh } from '../../func/WoDe';

/** The member's likes, fans and articles, and how many people he follows. */
export function Counters() {
  const page = usePage();
  // Without a record the empty object keeps the destructuring from throwing, and Count receives
  // undefined. A real 0 is shown as 0, because ?? replaces only null and undefined.
  const { FCOUNT_1D, fssl_4U, gzsl_XC, dtsl_KP } = memberOf(page) ?? {};
  return (
    <Card>
      <FigureRow>
        <Figure label="获赞与收藏" push="MbPushData_mRSEpjGm">
          <Count>{FCOUNT_1D}</Count>
        </Figure>
        <Figure label="粉丝" push="MbPushData_uw73gTVM">
          <Count>{fssl_4U}</Count>
        </Figure>
        <Figure label="关注" onPress={() => page.MbPushData_news.push<Told>({ tabIndex: 0 })}>
          <Count>{gzsl_XC}</Count>
        </Figure>
        <Figure label="动态" push="MbPushData_NxBkN6vD">
          <Count>{dtsl_KP}</Count>
        </Figure>
      </FigureRow>
    </Card>
  );
}

/** A guest sees 0. For a member the place stays empty until the server has answered. */
export const Count = ({ children }: { children?: number | null }) => (
  <Words size={19} color={textColor}>
    {children ?? (isSignedIn() ? '' : 0)}
  </Words>
);

/** What the member owns. */
export function Figures() {
  const page = usePage();
  // Undefined for a guest and for a member whose record has not come. figure separates the two:
  // the guest gets 0, the waiting member an empty text. Once the record is there, a null field
  // also reads 0, unlike in Count, which leaves it empty for a member.
  const member = memberOf(page);
  // A guest sees 0. For a member the place stays empty until the server has answered.
  const figure = (value?: number | string | null, color = accentColor) => (
    <Glyphs money={member || !isSignedIn() ? (value ?? 0) : ''} integer_fontColor={color} isShow={false} isLeft={false} isCenter />
  );
  // The failure takes the place of the figures only while no record is known, so a failed reload
  // does not hide values already held. A truthy fb1 covers the balance with asterisks. Without a
  // record, member && skips balanceText and passes undefined to figure.
  return (
    <Card title="钱包">
      {page.MbDataSet_IpiSvnOZ.standing === 'failed' && !member ? (
        <Failure small retry={() => void refresh(page)} />
      ) : (
        <FigureRow>
          <Figure label="积分">{figure(member?.Fpoints_A6)}</Figure>
          <Figure label="优惠劵" push="MbPushData_EbSsClMm">
            {figure(member?.number_T4)}
          </Figure>
          <Figure label="礼品卡" push="MbPushData_kdotiN3A">
            {figure(member?.lpsl_ZT)}
          </Figure>
          <Figure label="余额" push="MbPushData_hVSMB8C6">
            {member?.fb1 ? (
              <Words size="large" color={priceColor} strong>
                ******
              </Words>
            ) : (
              figure(member && balanceText(member.Fmoney1_A6), priceColor)
            )}
          </Figure>
          <Figure label="钱包" onPress={() => whenSignedIn(page, () => openWallet(page))}>
            <Icon5 type="iconfont_pelv" name="icon-jine" size={24} color={accentColor} />
          </Figure>
        </FigureRow>
      )}
    </Card>
  );
}
