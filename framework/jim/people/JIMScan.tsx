import { readCard } from '#/framework/jim/people/cards';
import Scan from '#/framework/screens/Scan';

/** Knows the cards of members and groups as well. In its place comes whoever is on the card. */
export default class JIMScan extends Scan {
  handleResult(text: string) {
    const card = readCard(text);
    if (!card) return super.handleResult(text);
    const { id: userId, name: userName, isGroup } = card;
    this.replacePage('JIMNewUserInfo', { userId, userName, isGroup });
  }
}
