import { StyleSheet, View } from 'react-native';
import { MbListView, PressArea, TickMark, Words } from '#/framework/components';
import { Card } from '#/pages/shared/layout/Card';

/** An account of the bank wallet. */
export interface Account {
  Faccount: string;
  FaccountName?: string | null;
  Ftel?: string | null;
}

interface AccountListProps {
  title: string;
  /** How many there are, once that is known. */
  count?: number;
  dataset?: string;
  /** The accounts themselves, where there is no data set. They are missing while the server looks for them. */
  data?: Account[];
  chosen?: Account;
  onChoose: (account: Account) => void;
}

/** The accounts of one kind. Of all accounts on a page, one is chosen. */
export const AccountList = ({ title, count = 0, chosen, onChoose, ...rows }: AccountListProps) => (
  <Card title={`${title}(${count}个)`}>
    <MbListView
      {...rows}
      hiddenFootText
      item={(account: Account) => {
        const isChosen = account.Faccount === chosen?.Faccount;
        return (
          <PressArea
            accessibilityRole="radio"
            aria-checked={isChosen}
            onPress={() => onChoose(account)}
            style={styles.account}
          >
            <TickMark isTicked={isChosen} />
            <View style={styles.words}>
              <Words size="medium">{account.FaccountName}</Words>
              <Words size="small" quiet>
                {account.Faccount}
              </Words>
            </View>
          </PressArea>
        );
      }}
    />
  </Card>
);

const styles = StyleSheet.create({
  account: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 60 },
  words: { flex: 1, gap: 2 },
});
