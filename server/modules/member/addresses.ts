/*
 * Five views show the same address table of the member in the same order. Only AddressBook gets
 * the writes, so changes, and the rule about the default address, go through that one.
 */
import { CheckoutAddresses } from '#/pages/APP/DingDanGuanLi/GouWuChe/dataset/ShouHuoDiZhi';
import { MyAddresses } from '#/pages/APP/GeRenZhongXin/DiZhiGuanLi/dataset/ShouHuoDiZhi';
import { AddressBook } from '#/pages/APP/GeRenZhongXin/DiZhiGuanLi/dataset/XinZengShouHuoDiZhi';
import { ActivityAddresses } from '#/pages/APP/ShouYe/dataset/HuoDongZhiFu_ShouHuoDiZhi';
import { GiftAddresses } from '#/pages/APP/ShouYe/dataset/LiBaoLingQu_ShouHuoDiZhi';
import { limits } from '#/server/core/limits';
import { view, type Writes } from '#/server/core/view';

/**
 * The default address comes first, then the others from the latest written to the oldest.
 */
const order = 'it.is_default desc, it.written desc';

const writes: Writes = {
  insert: 'all',
  update: 'all',
  delete: true,
  pace: limits.freeRows,
  /** A member has only one default address. */
  rule({ values }, call) {
    // This clears the flag on every address of the member, including the one being saved if it
    // exists already, so the new flag has to be written afterwards. Saving an address that is not
    // the default leaves the others alone.
    if (values.is_default) call.run('update address set is_default = 0 where owner = :member');
  },
};

export const views = [
  ...[GiftAddresses, ActivityAddresses, CheckoutAddresses].map((entity) => view(entity, { member: 'address' }, { order })),
  view(MyAddresses, { member: 'address' }, { order, signIn: true }),
  view(AddressBook, { member: 'address' }, { order, writes }),
];
