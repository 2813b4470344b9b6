import { MbNavigationBar } from '#/framework/components/bar/MbNavigationBar';
import { MbListView } from '#/framework/components/list/MbListView';
import { t } from '#/framework/core/i18n';
import { LookupList, useChoice, type LookupChoice } from '#/framework/form/LookupList';
import { LookupManager } from '#/framework/form/LookupManager';
import { goBack } from '#/framework/runtime/navigation/navigation';
import { page } from '#/framework/runtime/page/MbComponent';

/** The list of a lookup field on a page of its own. */
export default page({
  look: { pageBackgroundColor: 'white' },

  render() {
    const params = this.getParams();
    // Opened by its address, the page belongs to no field, and there is nothing to choose.
    return params?.manager instanceof LookupManager ? <Choice {...(params as ChoiceProps)} /> : <NoChoice />;
  },
});

const NoChoice = () => (
  <>
    <MbNavigationBar showBack />
    <MbListView data={[]} item={() => null} />
  </>
);

type ChoiceProps = LookupChoice & { title: string };

function Choice({ title, ...params }: ChoiceProps) {
  const { manager, value } = params;
  const { confirm, ...choice } = useChoice(params, goBack);
  return (
    <>
      <MbNavigationBar title={title} showBack rightItems={confirm && [{ title: t('common_confirm'), onPress: confirm }]} />
      <LookupList manager={manager} value={value} {...choice} />
    </>
  );
}
