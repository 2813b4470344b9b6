import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { MbNavigationBar, MbScrollView } from '#/framework/components';
import { membersOf, usePage } from '#/framework/runtime/page/holder';
import { AccountList } from '#/pages/shared/wallet/AccountList';
import { Foot } from '#/pages/shared/layout/Foot';

interface AccountChoiceProps {
  title: string;
  /** The data sets of the accounts that the member has bound. */
  personal: string;
  enterprise: string;
  /** What can be done with the one that is chosen: the page's `chosen`. */
  children: ReactNode;
}

/** The accounts that the member has bound, of which one is chosen. The page's `refreshPageData` loads them anew. */
export function AccountChoice({ title, personal, enterprise, children }: AccountChoiceProps) {
  const page = usePage();
  const choice = { chosen: page.state.chosen, onChoose: (chosen: object) => page.setState({ chosen }) };
  const counts = [personal, enterprise].map((accounts): number => membersOf(page)[accounts].data.length);
  return (
    <>
      <MbNavigationBar title={title} />
      <MbScrollView
        enableRefresh
        onRefresh={(end) => void page.callEventFunc('refreshPageData').finally(end)}
        contentContainerStyle={styles.content}
      >
        <AccountList title="个人账户" dataset={personal} count={counts[0]} {...choice} />
        <AccountList title="企业账户" dataset={enterprise} count={counts[1]} {...choice} />
      </MbScrollView>
      <Foot>{children}</Foot>
    </>
  );
}

const styles = StyleSheet.create({ content: { gap: 12, padding: 12 } });
