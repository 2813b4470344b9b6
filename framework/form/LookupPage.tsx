import { View } from 'react-native';
import { MbNavigationBar } from '#/framework/components/MbNavigationBar';
import { LookupList, type LookupListProps } from '#/framework/form/LookupList';
import { goBack } from '#/framework/runtime/navigation';

interface LookupPageProps {
  route: { params: LookupListProps & { title: string } };
}

/** The list of a lookup field on a page of its own. */
export function LookupPage({ route: { params } }: LookupPageProps) {
  const { title, label, load, choose } = params;
  return (
    <View style={{ flex: 1, backgroundColor: 'white' }}>
      <MbNavigationBar title={title} />
      <LookupList
        label={label}
        load={load}
        choose={(row) => {
          choose(row);
          goBack();
        }}
      />
    </View>
  );
}
