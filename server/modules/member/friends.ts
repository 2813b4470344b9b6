/*
 * Lists the member's friends with the names and photos of both sides. The joins are inner ones, so
 * a row needs both members to exist.
 */
import { Friends } from '#/pages/APP/ShouYe/dataset/TongXunLu';
import { view } from '#/server/core/view';

const friends = `select it.owner, it.owner FuserId, self.name FuserName1, self.photo FuserPhoto1,
    friend.id FfriendId, friend.name FuserName2, friend.phone FmbPhone2, friend.photo FuserPhoto2,
    initial(friend.name) Finitial
  from friend it join member self on self.id = it.owner join member friend on friend.id = it.friend`;

/**
 * The comparison yields 0 for letters and 1 for #, which puts the # group last.
 */
export const views = [view(Friends, { member: friends }, { order: "it.Finitial = '#', it.Finitial" })];
