/*
 * Draws people as a wrapping grid of faces on a card, followed by optional buttons to add, remove
 * or see all. Nothing is kept or fetched here: the caller hands over the people and the steps, and
 * a press goes back to it with the person concerned. `Face` is also exported by itself for lists
 * that arrange their own columns.
 */
import { StyleSheet, View } from 'react-native';
import { PressArea } from '#/framework/components/button/PressArea';
import { Touchable } from '#/framework/components/button/Touchable';
import { JIMAvatar } from '#/framework/jim/frame/JIMAvatar';
import { JIMConfig } from '#/framework/jim/JIMConfig';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { Words } from '#/framework/runtime/layout/Words';

interface Person {
  userId: string;
  userName: string;
}

interface FacesProps {
  /**
   * All of them are drawn. A caller that offers `seeAll` has to shorten the list itself.
   */
  people: Person[];
  onPress: (person: Person) => void;
  /** Steps that the member may take. They are offered behind the faces. */
  add?: () => void;
  /**
   * A step that is left out has no button, so the caller decides who may do what by passing it or
   * not.
   */
  remove?: () => void;
  seeAll?: () => void;
}

/** Who is in a chat, five in a line. */
export const Faces = ({ people, onPress, add, remove, seeAll }: FacesProps) => (
  <View style={styles.card}>
    <View style={styles.faces}>
      {people.map((person, index) => (
        // A page that was opened by its address knows no ids.
        <View key={person.userId ?? index} style={styles.fifth}>
          <Face {...person} onPress={() => onPress(person)} />
        </View>
      ))}
      {add && <Step icon="add" label="添加成员" onPress={add} />}
      {remove && <Step icon="remove" label="移出成员" onPress={remove} />}
    </View>
    {seeAll && (
      <Touchable onPress={seeAll} style={styles.all}>
        <Words color={JIMConfig.ccHighlightedColor}>查看更多群成员</Words>
        <Icon5 type="ii" name="chevron-forward" size={16} color={JIMConfig.ccHighlightedColor} />
      </Touchable>
    )}
  </View>
);

/**
 * Sets no width: `Faces` puts it into a fifth of the line, while a list with `numColumns` gives it
 * a column.
 */
export const Face = ({ userId, userName, onPress }: Person & { onPress: () => void }) => (
  <View style={styles.face}>
    <JIMAvatar userId={userId} title={userName} showTitle onPress={onPress} />
  </View>
);

/**
 * Only the icon is drawn, so `label` is what a screen reader says. The step takes a fifth like a
 * face: with four people, "add" fills the first line and "remove" begins the second.
 */
const Step = ({ icon, label, onPress }: { icon: string; label: string; onPress: () => void }) => (
  <View style={[styles.fifth, styles.face]}>
    <PressArea accessibilityLabel={label} onPress={onPress} style={styles.step}>
      <Icon5 type="ii" name={icon} size={26} color="#8A8A96" />
    </PressArea>
  </View>
);

/**
 * The radius of `step` is close to that of the faces beside it, for which `JIMAvatar` reckons 44 /
 * 5 = 8.8 at its default size.
 */
const styles = StyleSheet.create({
  card: { marginHorizontal: 12, marginTop: 12, paddingVertical: 8, borderRadius: 12, backgroundColor: 'white' },
  // The card keeps the height of a line of faces until they have come.
  faces: { flexDirection: 'row', flexWrap: 'wrap', minHeight: 81 },
  fifth: { width: '20%' },
  face: { alignItems: 'center', paddingHorizontal: 4, paddingVertical: 8 },
  step: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: 9,
    borderColor: '#C5C5CE',
  },
  all: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 4, minHeight: 44 },
});
