import type { ReactNode } from 'react';
import { t } from '#/framework/core/i18n';
import type { Collection } from '#/framework/data/Collection';
import { membersOf, usePage } from '#/framework/runtime/page/holder';
import { PagePlaceholder } from '#/framework/runtime/page/PagePlaceholder';
import { Card } from '#/pages/shared/layout/Card';
import { Nothing } from '#/pages/shared/layout/Nothing';

interface OwnRecordProps {
  /** The data set whose first row the page lives on. */
  dataset: string;
  /** For a coloured ground: whatever stands in the record's place lies on a white card. */
  onCard?: boolean;
  /** What stands there while the record loads, in the page's own measures. */
  awaited?: ReactNode;
  /** What the member reads when there is no such record, or what stands in its place. */
  missing?: ReactNode;
  /** The page writes a new record: there is none to wait for. */
  isNew?: boolean;
  children: (record: any, all: any) => ReactNode;
}

/** Shows the record that a page lives on. If it fails to load, the member can ask for it again. */
export function OwnRecord({ dataset, onCard, awaited, missing, isNew, children }: OwnRecordProps) {
  const page = usePage();
  const records: Collection = membersOf(page)[dataset];
  const { data, standing } = records;
  if (data.length || isNew) return children(data[0], data);
  // The page's own words for it cover this place.
  if (page.lacksRecord) return null;
  // Where no opener has said which record to show, none will come.
  const isMissing = !!missing && (standing === 'here' || (!standing && !page.getPush()));
  const hasFailed = standing === 'here' || standing === 'failed';
  // The page's other data sets that have failed are asked for again, too.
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
