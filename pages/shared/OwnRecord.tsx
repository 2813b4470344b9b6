import type { ReactNode } from 'react';
import { t } from '#/framework/core/i18n';
import { PagePlaceholder } from '#/framework/runtime/page/PagePlaceholder';
import { useRecords } from '#/pages/shared/useRecords';

interface OwnRecordProps {
  /** Its first row is what the page lives on. */
  dataset: string;
  children: (record: any) => ReactNode;
}

/** What a page shows of the member's own record. It can fail to come, and be asked for again. */
export function OwnRecord({ dataset, children }: OwnRecordProps) {
  const { records, hasFailed } = useRecords(dataset);
  if (records.data.length) return children(records.data[0]);
  const failure = hasFailed ? t('Page_dataQueryError') : undefined;
  return <PagePlaceholder failure={failure} retry={() => void records.load().catch(() => {})} />;
}
