/*
 * Asks for a sign-on address after mounting and gives it to a web view. Until the address is there
 * a placeholder stands in its place, which shows a failure and offers the same `open` as its
 * retry.
 */
import { useEffect, useState } from 'react';
import { MbNavigationBar } from '#/framework/components';
import { failureText } from '#/framework/core/failureText';
import { t } from '#/framework/core/i18n';
import { MbWebView } from '#/framework/media/MbWebView';
import { usePage } from '#/framework/runtime/page/holder';
import { PagePlaceholder } from '#/framework/runtime/page/PagePlaceholder';
import { walletAddress, walletHolder } from '#/pages/shared/wallet/walletSignOn';

/** The bank wallet's own site, in which the member is signed in already. */
export function WalletService({ title }: { title: string }) {
  const page = usePage();
  const [uri, setUri] = useState<string>();
  const [failure, setFailure] = useState<string>();
  const open = () => {
    // Takes the old failure off the screen while the new attempt runs.
    setFailure(undefined);
    walletAddress(walletHolder(page)).then(setUri, (error) => setFailure(failureText(error) ?? t('Page_dataQueryError')));
  };
  // The empty list keeps redraws from asking for another ticket, since each call of `open`
  // requests one.
  useEffect(open, []);
  return (
    <>
      <MbNavigationBar title={title} />
      {uri ? (
        <MbWebView source={{ uri }} allowsFullscreenVideo mediaPlaybackRequiresUserAction />
      ) : (
        <PagePlaceholder failure={failure} retry={open} />
      )}
    </>
  );
}
