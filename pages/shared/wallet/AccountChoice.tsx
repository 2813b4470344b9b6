/*
 * Shows the personal and the enterprise accounts as two lists that share one choice, kept in the
 * page's state, so a tap in either list replaces the choice made in the other. The caller's
 * buttons stand in the foot below them. Pulling down drops the choice and refreshes the page's
 * data sets. A placeholder with a retry replaces the lists only if both have failed and neither
 * has rows; one failed list still leaves the other usable.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { MbNavigationBar, MbScrollView } from '#/framework/components';
import { t } from '#/framework/core/i18n';
import type { Collection } from '#/framework/data/Collection';
import { membersOf, usePage } from '#/framework/runtime/page/holder';
import type { PageWith } from '#/framework/runtime/page/MbComponent';
import { PagePlaceholder } from '#/framework/runtime/page/PagePlaceholder';
import { Foot } from '#/pages/shared/layout/Foot';
import { AccountList, type Account } from '#/pages/shared/wallet/AccountList';
import type { WalletHolder } from '#/pages/shared/wallet/walletSignOn';

/**
 * `chosen` is undefined until the first tap and again after a refresh, so buttons that read it
 * must cope with no account.
 */
export type AccountPage<Told = WalletHolder> = PageWith<{ told: Told; state: { chosen?: Account } }>;

interface AccountChoiceProps {
  title: string;
  /** The data sets of the accounts that the member has bound. */
  personal: string;
  enterprise: string;
  /** The buttons for the chosen account, which is the page's `chosen`. */
  children: ReactNode;
}

/** The accounts that the member has bound, of which one is chosen. */
export function AccountChoice({ title, personal, enterprise, children }: AccountChoiceProps) {
  const page = usePage<AccountPage>();
  const choice = { chosen: page.state.chosen, onChoose: (chosen: Account) => page.setState({ chosen }) };
  // The order matters: the counts below take index 0 for personal and index 1 for enterprise.
  const lists = [personal, enterprise].map((accounts): Collection => membersOf(page)[accounts]);
  const refresh = () => {
    // Dropped before loading, because the new rows may no longer contain the account that was
    // chosen.
    page.setState({ chosen: undefined });
    // `allSettled` fulfils even if a refresh rejects, so `end` still runs after a pull; with
    // `Promise.all` one rejection would skip it.
    return Promise.allSettled(page.datasets.map((dataSet) => dataSet.refresh()));
  };
  return (
    <>
      <MbNavigationBar title={title} />
      <MbScrollView
        enableRefresh
        onRefresh={(end) => void refresh().then(end)}
        contentContainerStyle={styles.content}
      >
        {lists.every(({ standing, data }) => standing === 'failed' && !data.length) ? (
          <PagePlaceholder failure={t('Page_dataQueryError')} retry={() => void refresh()} />
        ) : (
          <>
            <AccountList title="个人账户" dataset={personal} count={lists[0].data.length} {...choice} />
            <AccountList title="企业账户" dataset={enterprise} count={lists[1].data.length} {...choice} />
          </>
        )}
      </MbScrollView>
      <Foot>{children}</Foot>
    </>
  );
}

const styles = StyleSheet.create({ content: { gap: 12, padding: 12 } });
