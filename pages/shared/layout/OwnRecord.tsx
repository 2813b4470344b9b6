import type { ReactNode } from 'react';
import { t } from '#/framework/core/i18n';
import { usePage } from '#/framework/runtime/page/holder';
import { PagePlaceholder } from '#/framework/runtime/page/PagePlaceholder';
import { Card } from '#/pages/shared/layout/Card';
import { useRecords } from '#/pages/shared/layout/useRecords';

interface OwnRecordProps {
  /** Its first row is what the page lives on. */
  dataset: string;
  /** While it has not come a card stands in its place: the page's ground is coloured. */
  onCard?: boolean;
  /** What the member reads when there is no such record. */
  missing?: string;
  children: (record: any, all: any) => ReactNode;
}

/** What a page shows of the member's own record. It can fail to come, and be asked for again. */
export function OwnRecord({ dataset, onCard, missing, children }: OwnRecordProps) {
  const page = usePage();
  const { records, isAnswered, hasFailed } = useRecords(dataset);
  if (records.data.length) return children(records.data[0], records.data);
  const reason = hasFailed || !missing ? t('Page_dataQueryError') : missing;
  // Nobody has said which record: none will come.
  const isUnasked = missing && !page.getPush() && !records.loading;
  const failure = isAnswered || isUnasked ? reason : undefined;
  const retry = isUnasked ? undefined : () => void records.reload().catch(() => {});
  const placeholder = <PagePlaceholder failure={failure} retry={retry} />;
  return onCard ? <Card>{placeholder}</Card> : placeholder;
}
