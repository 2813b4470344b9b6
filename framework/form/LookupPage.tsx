import { View } from 'react-native';
import { MbNavigationBar } from '#/framework/components/bar/MbNavigationBar';
import { t } from '#/framework/core/i18n';
import { LookupList, useChoice, type LookupChoice } from '#/framework/form/LookupList';
import { goBack } from '#/framework/runtime/navigation/navigation';

interface LookupPageProps {
  route: { params: LookupChoice & { title: string } };
}

/** The list of a lookup field on a page of its own. */
export default function LookupPage({ route: { params } }: LookupPageProps) {
  const { title, manager, value } = params;
  const { confirm, ...choice } = useChoice(params, goBack);
  return (
    <View style={{ flex: 1, backgroundColor: 'white' }}>
      <MbNavigationBar title={title} showBack rightItems={confirm && [{ title: t('common_confirm'), onPress: confirm }]} />
      <LookupList manager={manager} value={value} {...choice} />
    </View>
  );
}
