import type { ReactNode } from 'react';
import { t } from '#/framework/core/i18n';
import type { Collection } from '#/framework/data/Collection';
import { membersOf, usePage } from '#/framework/runtime/page/holder';
import { PagePlaceholder } from '#/framework/runtime/page/PagePlaceholder';
import { Card } from '#/pages/shared/layout/Card';
import { Nothing } from '#/pages/shared/layout/Nothing';

interface OwnRecordProps {
  /** Its first row is what the page lives on. */
  dataset: string;
  /** While it has not come a card stands in its place: the page's ground is coloured. */
  onCard?: boolean;
  /** What stands there while it comes, in the page's own measures. */
  awaited?: ReactNode;
  /** What the member reads when there is no such record, or what stands in its place. */
  missing?: ReactNode;
  /** Nothing is to come: the page writes the first one. */
  isNew?: boolean;
  children: (record: any, all: any) => ReactNode;
}

/** What a page shows of the record that it lives on. It can fail to come, and be asked for again. */
export function OwnRecord({ dataset, onCard, awaited, missing, isNew, children }: OwnRecordProps) {
  const page = usePage();
  const records: Collection = membersOf(page)[dataset];
  const { data, standing } = records;
  if (data.length || isNew) return children(data[0], data);
  // Nobody has said which record: none will come.
  const isMissing = !!missing && (standing === 'here' || (!standing && !page.getPush()));
  const hasFailed = standing === 'here' || standing === 'failed';
  // What could not be had at the same time comes along.
  const retry = () => page.datasets.filter((one) => one === records || one.standing === 'failed').forEach((one) => one.reload());
  const stand = isMissing ? (
    typeof missing === 'string' ? <Nothing>{missing}</Nothing> : missing
  ) : hasFailed ? (
    <PagePlaceholder failure={t('Page_dataQueryError')} retry={retry} />
  ) : (
    (awaited ?? <PagePlaceholder />)
  );
  return onCard ? <Card>{stand}</Card> : stand;
}
