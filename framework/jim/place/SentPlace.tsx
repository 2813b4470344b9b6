/*
 * Shows a received place on the map, with its name and address below. The marker stays on the
 * place, while the middle follows the member's moves and jumps to his own position when that is
 * found. From the place a new location message is built, and the sheet behind the "more" button
 * can pass it to a recent target, hand it to the screen that selects users, or copy the name. The
 * sheet closes first through its own close function, which is given the step to take.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PressArea } from '#/framework/components/button/PressArea';
import { showSheet, useClose } from '#/framework/components/picker/sheet';
import type { Forwarded } from '#/framework/jim/forward/forwardTo';
import { askToForward } from '#/framework/jim/forward/JIMForwardDialog';
import { RecentTargets } from '#/framework/jim/forward/RecentTargets';
import { JIMBaseScreen } from '#/framework/jim/frame/JIMBaseScreen';
import { JIMConfig } from '#/framework/jim/JIMConfig';
import { JIMMsgType } from '#/framework/jim/packets';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { Words } from '#/framework/runtime/layout/Words';
import { Colors } from '#/framework/runtime/navigation/cm';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import { MapWithMe } from '#/framework/screens/map/MapWithMe';
import { clipboard } from '#/platform/clipboard';
import type { Point } from '#/platform/places';

/** A place that somebody has sent, on the map. */
export function SentPlace({ page }: { page: MbComponent }) {
  const { latitude, longitude, name = '', address = '' } = page.getParams() ?? {};
  // The coordinates may come as text: "31.2" becomes 31.2 for the map and for the forwarded
  // message.
  const location = { latitude: Number(latitude), longitude: Number(longitude) };
  const [here, setHere] = useState<Point>();
  // Starts at the place itself, so that it is in view before the member's position is known.
  const [middle, setMiddle] = useState<Point>(location);

  // Built anew from the parameters, so forwarding does not need the message from which the place
  // was opened.
  const message = { msgType: JIMMsgType.LOCATION, content: name, extras: { name, address, ...location } };
  const forward = () => page.navigate('JIMForwardUserSelect', { message });
  const copy = async () => {
    // Only the name is copied, without address or coordinates. The success notice waits for the
    // clipboard and does not appear if that fails.
    await clipboard.set(name);
    page.showHUD('已复制', 'success', 1);
  };
  const more = {
    title: '更多',
    icon: { type: 'ii', name: 'ellipsis-horizontal' },
    // The sheet gets the message and both actions as props, because the page with its navigation
    // is known only here.
    onPress: () => void showSheet(() => <PlaceSteps message={message} forward={forward} copy={copy} />),
  };

  return (
    <JIMBaseScreen title="位置" rightItems={[more]}>
      <MapWithMe
        center={middle}
        markers={[{ location }]}
        onMapStatusChangeFinish={({ target }) => setMiddle(target)}
        here={here}
        onFound={(position) => {
          setHere(position);
          setMiddle(position);
        }}
        style={styles.map}
      />
      <View style={styles.place}>
        <Words size="large" strong numberOfLines={2}>
          {name}
        </Words>
        <Words quiet numberOfLines={4}>
          {address}
        </Words>
      </View>
    </JIMBaseScreen>
  );
}

/** What can be done with a place. */
function PlaceSteps({ message, forward, copy }: { message: Forwarded; forward: () => void; copy: () => void }) {
  // Every way out of the sheet goes through this function. The choices hand it their next step;
  // cancelling hands it nothing.
  const close = useClose();
  return (
    <View>
      <RecentTargets title="转发给" onPress={(target) => close(() => askToForward(message, [target]))} />
      <View style={styles.steps}>
        <Step icon="arrow-redo" title="转发给朋友" onPress={() => close(forward)} />
        <Step icon="copy-outline" title="复制位置" onPress={() => close(copy)} />
      </View>
      <PressArea onPress={() => close()} style={styles.cancel}>
        <Words size="medium" color={JIMConfig.ccHighlightedColor}>
          取消
        </Words>
      </PressArea>
    </View>
  );
}

/**
 * One choice in the sheet: an icon on a tile with its title below, both part of the same touch
 * area.
 */
const Step = ({ icon, title, onPress }: { icon: string; title: string; onPress: () => void }) => (
  <PressArea onPress={onPress} style={styles.step}>
    <View style={styles.icon}>
      <Icon5 type="ii" name={icon} size={24} color={JIMConfig.ccHighlightedColor} />
    </View>
    <Words size="small" quiet>
      {title}
    </Words>
  </PressArea>
);

/**
 * The minimum height keeps the panel in place when name and address are empty, and the minimum
 * width keeps steps with short titles from shrinking to their icon.
 */
const styles = StyleSheet.create({
  map: { flex: 1 },
  place: { gap: 4, minHeight: 96, padding: 16, backgroundColor: 'white' },
  steps: { flexDirection: 'row', gap: 12, paddingHorizontal: 16, paddingVertical: 12 },
  step: { alignItems: 'center', gap: 6, minWidth: 72 },
  icon: { width: 54, height: 54, alignItems: 'center', justifyContent: 'center', borderRadius: 12, backgroundColor: Colors.backgroundColor },
  cancel: {
    minHeight: 54,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.lineColor,
  },
});
