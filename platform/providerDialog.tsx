import { alert } from './alert';

export interface ProviderQuestion<Answer extends string> {
  provider: 'wechat' | 'alipay';
  title: string;
  /** Money in yuan, shown large. */
  amount?: string;
  /** What is being shared. */
  card?: { title?: string; description?: string; picture?: string };
  note?: string;
  /** The first is what most people would tap, the last is stepping back. */
  answers: { value: Answer; label: string }[];
}

/** Asks in place of a provider's own app how this call ends. */
export function askProvider<Answer extends string>(question: ProviderQuestion<Answer>): Promise<Answer> {
  const { title, amount, card, note, answers } = question;
  const text = [amount && `¥${amount}`, card?.title, card?.description, note].filter(Boolean).join('\n');

  return new Promise((resolve) => {
    const answer = ({ value, label }: (typeof answers)[number]) => ({ text: label, onPress: () => resolve(value) });
    // The phone has room for three buttons: one apart, then stepping back, and at the end what most people would tap.
    const show = ([first, ...others]: typeof answers) => {
      const back = others.pop()!;
      const more = { text: '更多…', onPress: () => show([...others, back]) };
      const apart = others.length > 1 ? [more] : others.map(answer);
      alert(title, text, [...apart, answer(back), answer(first!)]);
    };
    show(answers);
  });
}
