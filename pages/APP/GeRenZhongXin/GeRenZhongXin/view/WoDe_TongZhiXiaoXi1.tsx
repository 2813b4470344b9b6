/*
 * Shows the kinds of messages as four fixed notices. No dataset is involved: the lines below the
 * titles are constant text and do not reflect the member's own messages.
 */
import { MbNavigationBar, MbScrollView, Touchable } from '#/framework/components';
import { page } from '#/framework/runtime/page/MbComponent';
import { Card } from '#/pages/shared/layout/Card';
import { open } from '#/pages/shared/server/open';
import { Notice } from './notices/Notice';

/** 通知消息: the kinds of messages that members get. */
export default page({
  pushes: {
    MbPushData_service: open('KeFu'),
    MbPushData_Vl9kc15M: { page: 'WoDe_TongZhiXiaoXi_WuLiuXinXi' },
    MbPushData_VfrGsA0h: { page: 'TongZhiXiaoXi' },
  },

  // A notice with leadsOn stands inside a Touchable that names its push. 活动消息 has neither, because
  // it leads nowhere; to give it a target, add both together.
  render: () => (
    <>
      <MbNavigationBar title="通知消息" />
      <MbScrollView>
        <Card listed dense>
          <Touchable push="MbPushData_service">
            <Notice icon="icon-kefu" title="在线客服" lines={['查看与客服沟通记录']} leadsOn />
          </Touchable>
          <Notice icon="icon-hangyehuodong" title="活动消息" lines={['年中促销,全场5折']} />
          <Touchable push="MbPushData_Vl9kc15M">
            <Notice icon="icon-xunjian" title="物流消息" lines={['您的商品已发货，到货后请检查好商品']} leadsOn />
          </Touchable>
          <Touchable push="MbPushData_VfrGsA0h">
            <Notice icon="icon-tongzhi" title="通知消息" lines={['您的优惠券即将过期，请及时使用']} leadsOn />
          </Touchable>
        </Card>
      </MbScrollView>
    </>
  ),
});
