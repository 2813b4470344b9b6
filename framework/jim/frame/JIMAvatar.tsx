import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PressArea } from '#/framework/components/button/PressArea';
import { Picture } from '#/framework/components/picture/Picture';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { UsUtils } from '#/framework/core/session';
import { useEvents } from '#/framework/jim/frame/useEvents';
import { JIMConfig } from '#/framework/jim/JIMConfig';
import { JIMMessageUtils } from '#/framework/jim/JIMMessageUtils';
import { JIMStore } from '#/framework/jim/store/JIMStore';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { Words } from '#/framework/runtime/layout/Words';

interface JIMAvatarProps {
  /** The member whose face it is. The phone has the pictures of those whom its owner has met. */
  userId?: string;
  /** The name of the member or group. Its first letter stands in the place of a missing picture. */
  title?: string | null;
  /** Whether the name stands below the face. */
  showTitle?: boolean;
  isGroupChat?: boolean;
  /** The member's picture as the records have it, where the caller knows it. */
  photo?: string;
  size?: number;
  /** The colour behind the letter. */
  ground?: string;
  onPress?: () => void;
}

/** The face of a member or a group. */
export function JIMAvatar({ userId, title, showTitle, isGroupChat, photo, size = 44, ground = JIMConfig.backgroundColor, onPress }: JIMAvatarProps) {
  const known = useKnownPhoto(isGroupChat || photo ? undefined : userId);
  const letter = isGroupChat ? (
    <Icon5 type="ii" name="people" size={size * 0.55} color={DefaultTheme.themeColor} />
  ) : (
    <Words aria-hidden size={size * 0.42} color={DefaultTheme.themeColor}>
      {[...(title?.trim() || '空')][0]!.toUpperCase()}
    </Words>
  );
  const face = (
    <View style={[styles.face, { width: size, height: size, borderRadius: size / 5 }]}>
      <Picture
        source={isGroupChat ? undefined : JIMMessageUtils.getPhotoPath(photo || known)}
        placeholder={letter}
        ground={ground}
      />
    </View>
  );
  const whole = showTitle ? (
    <View style={styles.named}>
      {face}
      <Words size="small" quiet numberOfLines={1}>
        {title}
      </Words>
    </View>
  ) : (
    face
  );
  if (!onPress) return whole;
  return (
    <PressArea accessibilityLabel={showTitle && title ? undefined : title || '空'} onPress={onPress} style={styles.press}>
      {whole}
    </PressArea>
  );
}

/** The faces that have been looked up, by member: in a chat the same one comes with every message. */
const faces = new Map<string | undefined, string | undefined>();

/** The member's own face, or the one that the phone has kept of somebody else. */
function useKnownPhoto(userId?: string) {
  const [photo, setPhoto] = useState(faces.get(userId));
  const isOwn = userId === JIMConfig.userId();
  const look = () => {
    if (!userId || isOwn) return;
    void JIMStore.getPhotoModel(userId).then((record) => {
      faces.set(userId, record?.photo);
      setPhoto(record?.photo);
    });
  };
  useEffect(look, [userId]);
  useEvents(['JIMPhotoChanged'], (changed) => changed === userId && look());
  return isOwn ? UsUtils.getValue('fuserphoto') : photo;
}

const styles = StyleSheet.create({
  face: { overflow: 'hidden' },
  named: { alignItems: 'center', gap: 4, maxWidth: '100%' },
  press: { minWidth: 44, maxWidth: '100%', minHeight: 44, alignItems: 'center', justifyContent: 'center' },
});
