/*
 * Looks up the route name for a func unit's path, then draws that route's screen with the same
 * props. The effect stores either a name or a failure in state, and a placeholder stands in until
 * a screen is found.
 */
import { createElement, useEffect, useState } from 'react';
import { config } from '#/framework/core/config';
import { failureText } from '#/framework/core/failureText';
import { t } from '#/framework/core/i18n';
import { pageOfFuncUnit } from '#/framework/runtime/navigation/funcUnits';
import { useReady } from '#/framework/runtime/navigation/navigation';
import type { PageProps } from '#/framework/runtime/page/PageNavigation';
import { PagePlaceholder } from '#/framework/runtime/page/PagePlaceholder';

/** The page that the server opens for a func unit, in place: tabs name units and learn their pages when first shown. */
export function FuncTemplate(props: PageProps & { path: string; viewItemId?: string }) {
  const { path, viewItemId } = props;
  const [routeName, setRouteName] = useState<string>();
  const [failure, setFailure] = useState<string>();
  const isReady = useReady();

  useEffect(() => {
    // Setting a failure reruns this effect, so without the check it would ask again at once; retry
    // clears the failure to allow that.
    if (routeName || failure) return;
    // Cleanup turns this false, so a late reply for an earlier path or a closed page changes
    // nothing.
    let here = true;
    const fail = (reply: any) => here && setFailure(failureText(reply) || t('Func_pathNull'));
    if (path) pageOfFuncUnit(path, viewItemId).then((name) => here && setRouteName(name), fail);
    else fail({});
    return () => void (here = false);
  }, [path, viewItemId, routeName, failure]);

  const Screen = routeName && config.getScreen(routeName);
  if (Screen) return createElement(Screen, props);
  const hint = failure && t('Func_labelHint') + failure;
  const isWhole = props.pName !== 'MbTabs';
  // A route name still set here means that config has no screen for it.
  return <PagePlaceholder isPlanned={isReady && !!routeName} isWhole={isWhole} failure={hint} retry={() => setFailure(undefined)} />;
}
