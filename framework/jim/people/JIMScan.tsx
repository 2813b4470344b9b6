import { readCard } from '#/framework/jim/people/cards';
import Scan from '#/framework/screens/Scan';

/** The scanner, which also knows the cards of members and groups: they open in its place. */
export default class JIMScan extends Scan {
  handleResult(text: string) {
    const card = readCard(text);
    if (!card) return super.handleResult(text);
    const { id: userId, name: userName, isGroup } = card;
    this.replacePage('JIMNewUserInfo', { userId, userName, isGroup });
  }
}
