import { untilAnswered } from '#/framework/core/request';
import type { Collection } from '#/framework/data/Collection';
import type { Row } from '#/framework/data/entity';
import { LBSFunc } from '#/framework/function/place/LBSFunc';
import { changed } from '#/framework/runtime/page/changes';

/**
 * Writes the one comment that the data set holds. It stays there until the server has it: what cannot be sent is the
 * same comment when it is sent again, corrected or not, and never stands there twice. Answers whether it may be sent.
 */
export function writeComment(written: Collection, values: Row) {
  const [comment] = written.models.length ? written.models : written.add({})!;
  comment.set(values);
  return written.validate();
}

/** Sends it, again and again while the network fails. Who shows comments hears of it, and nobody waits for that. */
export async function sendComment(written: Collection) {
  await untilAnswered((requestParam) => written.save({ requestParam, isFollowed: true }));
  written.clear();
  void changed('articles');
}

/** In milliseconds. */
const patience = 4000;

let found: string | undefined;

/** The city where the phone was found last. Who has no signal, or does not tell, writes from nowhere. */
export const cityHere = () => found;

/** Has the phone look for it, and settles after some seconds anyway: what comes later is there for the next comment. */
export function lookForCity() {
  const search = LBSFunc.getCurrentPosition().then(({ city }) => city, () => undefined).then((city) => void (found = city));
  return Promise.race([search, new Promise<void>((resolve) => setTimeout(resolve, patience))]);
}
