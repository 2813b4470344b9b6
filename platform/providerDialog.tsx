import { Alert, type AlertButton } from 'react-native';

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
    // The phone's alert has room for three buttons.
    const show = (rest: typeof answers) => {
      const buttons: AlertButton[] =
        rest.length <= 3
          ? rest.map(answer)
          : [...rest.slice(0, 2).map(answer), { text: '更多…', onPress: () => show(rest.slice(2)) }];
      Alert.alert(title, text, buttons, { cancelable: false });
    };
    show(answers);
  });
}
