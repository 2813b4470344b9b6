import { useRef, type ComponentRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { PressArea } from '#/framework/components/button/PressArea';
import { JIMAvatar } from '#/framework/jim/frame/JIMAvatar';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { Words } from '#/framework/runtime/layout/Words';
import { Colors } from '#/framework/runtime/navigation/cm';

export interface Person {
  userId: string;
  userName?: string;
  /** As the records have it. */
  photo?: string;
}

interface ChosenStripProps {
  /** In the order in which they were chosen. */
  people: Person[];
  /** Takes somebody out again. */
  onRemove: (userId: string) => void;
  /** Stands there while nobody is chosen. Without it there is no strip then. */
  hint?: string;
}

/** Those who are chosen from the list below. */
export function ChosenStrip({ people, onRemove, hint }: ChosenStripProps) {
  const strip = useRef<ComponentRef<typeof ScrollView>>(null);
  const count = useRef(people.length);
  /** Whoever has just joined stands at the end. */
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
      <ScrollView
        ref={strip}
        horizontal
        showsHorizontalScrollIndicator={false}
        onContentSizeChange={follow}
        contentContainerStyle={styles.people}
      >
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
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: Colors.lineColor, backgroundColor: 'white' },
  // As high as with faces in it: the list stays where it is.
  hint: { minHeight: 86, justifyContent: 'center', paddingHorizontal: 16 },
  people: { paddingHorizontal: 10, paddingVertical: 10 },
  person: { width: 64, alignItems: 'center', paddingHorizontal: 4 },
  mark: { position: 'absolute', top: -6, right: 3, borderRadius: 9, backgroundColor: 'white' },
});
