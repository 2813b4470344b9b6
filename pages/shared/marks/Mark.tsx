import type { ReactNode } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { accentColor, quietColor } from '#/app/colors';
import { Icon5, Touchable, Words } from '#/framework/components';
import { usePage } from '#/framework/runtime/page/holder';
import { whenSignedIn } from '#/pages/shared/member/member';
import { useConfirmed } from '#/pages/shared/server/useConfirmed';

interface MarkProps {
  title: string;
  /** The icons before and after the mark is set. */
  icons: [string, string];
  /** How many members have set it. */
  count?: number | null;
  isSet?: boolean;
  change: (isSet: boolean) => Promise<unknown>;
  style?: StyleProp<ViewStyle>;
}

/** A button for a mark of the member's, such as a like, with its count. Both change at once. */
export function Mark({ title, icons, count, isSet = false, change, style }: MarkProps) {
  const page = usePage();
  const mark = useConfirmed(isSet, change);
  const shownCount = (count ?? 0) - Number(isSet) + Number(mark.shown);
  return (
    <Touchable
      accessibilityLabel={`${mark.shown ? '取消' : ''}${title} ${shownCount}`}
      onPress={() => whenSignedIn(page, () => void mark.set(!mark.shown))}
      style={[styles.mark, style]}
    >
      <Sign icon={icons[Number(mark.shown)]} color={mark.shown ? accentColor : undefined}>
        {shownCount}
      </Sign>
    </Touchable>
  );
}

/** An icon with its words. */
export const Sign = ({ icon, color = quietColor, children }: { icon: string; color?: string; children: ReactNode }) => (
  <>
    <Icon5 type="iconfont_pelv" name={icon} size={18} color={color} />
    <Words size="small" color={color}>
      {children}
    </Words>
  </>
);

const styles = StyleSheet.create({
  mark: { flexDirection: 'row', alignItems: 'center', gap: 5, minWidth: 44, minHeight: 44 },
});
