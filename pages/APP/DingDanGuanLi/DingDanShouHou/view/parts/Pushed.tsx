import { usePage } from '#/framework/runtime/page/holder';
import { PagePlaceholder } from '#/framework/runtime/page/PagePlaceholder';
import { askAgain } from '../../func/pushed';

/** Stands where the rows will be that the opener has named. */
export function Pushed({ missing }: { missing: string }) {
  const page = usePage();
  const { failure, isMissing = !page.getPush() } = page.state;
  return <PagePlaceholder failure={failure ?? (isMissing ? missing : undefined)} retry={() => askAgain(page)} />;
}
