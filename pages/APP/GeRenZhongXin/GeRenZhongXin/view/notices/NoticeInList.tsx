/*
 * Shows one service notice in a list, with a fixed title and hint in place of an empty name or end
 * time.
 */
import type { RowOf } from '#/framework/data/entity';
import { Card } from '#/pages/shared/layout/Card';
import type { Notices } from '../../dataset/TongZhiXiaoXi';
import { Notice } from './Notice';

const service = '查看与客服沟通记录';

export const NoticeInList = ({ Fname, FendTime }: RowOf<typeof Notices>) => (
  <Card listed dense>
    <Notice icon="icon-duihuanquan" title={Fname || '在线客服'} lines={[FendTime || service, service]} leadsOn />
  </Card>
);
