/*
 * Draws one friend as a chat row with two buttons, for a talk and for a phone call. A tap on the
 * row or on the talk button goes through `open`, which runs `onLeave` first and navigates after
 * it. The call button stays on the screen and goes to `call`, which hands the number to the device
 * or shows an alert.
 */
import { StyleSheet, View } from 'react-native';
import { PressArea } from '#/framework/components/button/PressArea';
import { DeviceFunc } from '#/framework/function/DeviceFunc';
import { ChatRow } from '#/framework/jim/frame/ChatRow';
import { JIMConfig } from '#/framework/jim/JIMConfig';
import type { JIMContactRecord } from '#/framework/jim/store/contacts';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { navigate } from '#/framework/runtime/navigation/navigation';
import { refuse } from '#/framework/runtime/overlays/Alert5';

interface FriendRowProps {
  friend: JIMContactRecord;
  /** Runs before the row leads to another screen. */
  onLeave?: () => void;
}

/** A friend: his card, and the ways to reach him. */
export function FriendRow({ friend, onLeave }: FriendRowProps) {
  const { fuserid, fusernameid, fuserPhoto, fmbphone } = friend;
  // With `||` an empty name falls back to the id as well, so the labels and the params of both
  // screens do not carry a blank.
  const name = fusernameid || fuserid;
  const open = (screen: string, params: object) => {
    onLeave?.();
    navigate(screen, params);
  };
  return (
    <ChatRow
      userId={fuserid}
      name={name}
      photo={fuserPhoto}
      below={fmbphone}
      onPress={() => open('JIMUserInfo', { userId: fuserid, userName: name })}
    >
      <View style={styles.ways}>
        <Way
          icon="chatbubble-outline"
          label={`发消息给${name}`}
          onPress={() => open('JIMChat', { chatId: fuserid, chatName: name, isMyFriend: true })}
        />
        <Way icon="call-outline" label={`打电话给${name}`} isFaint={!fmbphone} onPress={() => call(fmbphone)} />
      </View>
    </ChatRow>
  );
}

/**
 * An absent or empty number ends in an alert, and the device is not asked. The faint button can
 * still be pressed, which is how that alert is reached. When the device reports a failure, the
 * alert repeats the number for dialling by hand.
 */
function call(phoneNumber?: string) {
  if (!phoneNumber) return refuse('电话号码为空！', '提示');
  const fail = () => refuse(`无法拨打电话，请手动拨打 ${phoneNumber}`, '提示');
  return DeviceFunc.makePhoneCall({ phoneNumber, fail });
}

interface WayProps {
  icon: string;
  label: string;
  isFaint?: boolean;
  onPress: () => void;
}

const Way = ({ icon, label, isFaint, onPress }: WayProps) => (
  <PressArea accessibilityLabel={label} onPress={onPress} style={[styles.way, isFaint && styles.faint]}>
    <Icon5 type="ii" name={icon} size={22} color={JIMConfig.ccHighlightedColor} />
  </PressArea>
);

const styles = StyleSheet.create({
  // The buttons keep clear of the alphabet at the edge.
  ways: { flexDirection: 'row', marginRight: 28 },
  way: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  faint: { opacity: 0.4 },
});
