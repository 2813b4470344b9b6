import { View } from 'react-native';
import { MbNavigationBar } from '#/framework/components/MbNavigationBar';
import { LookupList, type LookupListProps } from '#/framework/form/LookupList';
import { goBack } from '#/framework/runtime/navigation';

interface LookupPageProps {
  route: { params: LookupListProps & { title: string } };
}

/** The list of a lookup field on a page of its own. */
export default function LookupPage({ route: { params } }: LookupPageProps) {
  const { title, choose, ...list } = params;
  return (
    <View style={{ flex: 1, backgroundColor: 'white' }}>
      <MbNavigationBar title={title} />
      <LookupList
        {...list}
        choose={(row) => {
          choose(row);
          goBack();
        }}
      />
    </View>
  );
}
