/*
 * Shows a person's head with the phone number as its note, and below it the organisation, all from
 * the record that usePerson fills in step by step.
 */
import { ScrollView } from 'react-native';
import { Menu, MenuEntry } from '#/framework/components/box/Menu';
import { JIMBaseScreen } from '#/framework/jim/frame/JIMBaseScreen';
import { PersonHead } from '#/framework/jim/people/PersonHead';
import { usePerson } from '#/framework/jim/people/usePerson';
import { page } from '#/framework/runtime/page/MbComponent';

/** Somebody's number, and where he works. */
export default page({
  render: () => (
    <JIMBaseScreen title="用户详情">
      <Details />
    </JIMBaseScreen>
  ),
});

function Details() {
  // The organisation reads name/id with a filler for a missing half: A and 7 give "A/7", A alone
  // "A/--", 7 alone "暂无/7", and neither just "暂无".
  const { fuserid, fusernameid, fuserPhoto, fmbphone, forgname, forgid } = usePerson();
  return (
    <ScrollView>
      <PersonHead userId={fuserid} name={fusernameid} photo={fuserPhoto} note={fmbphone} />
      <Menu listed>
        <MenuEntry title="组织机构">{forgname || forgid ? `${forgname || '暂无'}/${forgid || '--'}` : '暂无'}</MenuEntry>
      </Menu>
    </ScrollView>
  );
}
