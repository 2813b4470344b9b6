import { Card } from '#/pages/shared/layout/Card';
import { Perks } from '#/pages/shared/member/Perks';

const perks = [
  { title: '专属折扣', icon: 'pricetag-outline' },
  { title: '会员礼包', icon: 'gift-outline' },
  { title: '专享活动', icon: 'ribbon-outline' },
  { title: '健康权益', icon: 'heart-outline' },
];

/** What a friend gets when he becomes a member. */
export const Benefits = () => (
  <Card title="会员权益">
    <Perks perks={perks} />
  </Card>
);
