import { untilAnswered } from '#/framework/core/request';
import type { Collection } from '#/framework/data/Collection';
import type { Row } from '#/framework/data/entity';
import { LBSFunc } from '#/framework/function/place/LBSFunc';
import { changed } from '#/framework/runtime/page/changes';

/**
 * Writes a comment into the data set, which holds only one. The comment stays there until the server has it: a second try,
 * corrected or not, sends the same comment, so that it never stands there twice. Answers whether it may be sent.
 */
export function writeComment(written: Collection, values: Row) {
  const [comment] = written.models.length ? written.models : written.add({})!;
  comment.set(values);
  return written.validate();
}

/** Sends the comment, again and again while the network fails. Then the lists of comments load anew. */
export async function sendComment(written: Collection) {
  await untilAnswered((requestParam) => written.save({ requestParam, isFollowed: true }));
  written.clear();
  void changed('articles');
}

/** The longest wait for the city, in milliseconds. */
const patience = 4000;

let found: string | undefined;

/** The city where the phone was found last; undefined without a signal or the member's permission. */
export const cityHere = () => found;

/** Has the phone look for the city, and waits some seconds at most. A later answer is there for the next comment. */
export function lookForCity() {
  const search = LBSFunc.getCurrentPosition().then(({ city }) => city, () => undefined).then((city) => void (found = city));
  return Promise.race([search, new Promise<void>((resolve) => setTimeout(resolve, patience))]);
}
