import { useRef, type ComponentRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { PressArea } from '#/framework/components/button/PressArea';
import { Strip } from '#/framework/components/list/Strip';
import { JIMAvatar } from '#/framework/jim/frame/JIMAvatar';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { Words } from '#/framework/runtime/layout/Words';
import { Colors } from '#/framework/runtime/navigation/cm';

export interface Person {
  userId: string;
  userName?: string;
  /** The person's picture, as the records have it. */
  photo?: string;
}

interface ChosenStripProps {
  /** Those who are chosen, in the order of choosing. */
  people: Person[];
  /** Takes somebody out of the selection. */
  onRemove: (userId: string) => void;
  /** A text for the strip while nobody is chosen. Without a text the empty strip is left out. */
  hint?: string;
}

/** The strip above a list to choose from: it shows those who are chosen. */
export function ChosenStrip({ people, onRemove, hint }: ChosenStripProps) {
  const strip = useRef<ComponentRef<typeof Strip>>(null);
  const count = useRef(people.length);
  /** Scrolls to the end when somebody was added there. */
  const follow = () => {
    if (people.length > count.current) strip.current?.scrollToEnd();
    count.current = people.length;
  };
  if (!people.length) {
    return hint ? (
      <View style={[styles.strip, styles.hint]}>
        <Words quiet>{hint}</Words>
      </View>
    ) : null;
  }
  return (
    <View style={styles.strip}>
      <Strip ref={strip} onContentSizeChange={follow} contentContainerStyle={styles.people}>
        {people.map(({ userId, userName, photo }) => (
          <PressArea
            key={userId}
            accessibilityLabel={`移除${userName ?? ''}`}
            onPress={() => onRemove(userId)}
            style={styles.person}
          >
            <JIMAvatar userId={userId} title={userName} photo={photo} showTitle />
            <View style={styles.mark}>
              <Icon5 type="ii" name="close-circle" size={18} color="#8A8A96" />
            </View>
          </PressArea>
        ))}
      </Strip>
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: Colors.lineColor, backgroundColor: 'white' },
  // The empty strip is as high as one with faces, so that the list below does not move.
  hint: { minHeight: 86, justifyContent: 'center', paddingHorizontal: 16 },
  people: { paddingHorizontal: 10, paddingVertical: 10 },
  person: { width: 64, alignItems: 'center', paddingHorizontal: 4 },
  mark: { position: 'absolute', top: -6, right: 3, borderRadius: 9, backgroundColor: 'white' },
});
