/*
 * Draws what lies over the map as ordinary views: pins, counted clusters and place names, each set
 * at the pixel that `toScreen` gives for its location. The components keep no state, so a new
 * scene moves them simply by drawing them again. `groupMarkers` forms groups by distance on the
 * screen, and `Cluster` needs such a group with at least one member. Whatever lies well outside
 * the view is left out.
 */
import { Image, Pressable, StyleSheet, Text, View } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import { toScreen, type MapScene, type Spot } from './mapDrawing';
import type { MapMarker } from './MapView';
import { allPlaces, type Place } from './places';

/**
 * The margin of 40 keeps things whose anchor has just left the view but which may still reach into
 * it: in a scene 300 wide, x may lie between -40 and 340.
 */
const isOn = ({ width, height }: MapScene, { x, y }: Spot) => x > -40 && x < width + 40 && y > -40 && y < height + 40;

/**
 * Drawn in a box of 24 by 32 with the tip at (12, 32), the middle of the lower edge. The placing
 * in `Marker` relies on that.
 */
const pin = 'M12 0C5.4 0 0 5.2 0 11.7 0 20 12 32 12 32s12-12 12-20.3C24 5.2 18.6 0 12 0z';

/** A pin whose tip stands on the place, or the marker's own picture. */
export function Marker({ marker, scene, onPress }: { marker: MapMarker; scene: MapScene; onPress?(): unknown }) {
  const spot = toScreen(marker.location, scene);
  if (!isOn(scene, spot)) return null;
  const { icon, title } = marker;
  // Only an icon given as an object brings its own size. A numeric one gets the pin's 24 by 32.
  const size = typeof icon === 'object' ? { width: icon.width, height: icon.height } : { width: 24, height: 32 };
  // The box is 160 wide and begins 80 left of the spot, which centres its content there. It is
  // held by its lower edge, so a title pushes upwards and the tip stays on the place.
  return (
    <Pressable
      onPress={onPress}
      disabled={!onPress}
      accessibilityRole={onPress && 'button'}
      accessibilityLabel={title}
      style={[styles.marker, { left: spot.x - 80, bottom: scene.height - spot.y }]}
    >
      {!!title && (
        <Text style={styles.title} numberOfLines={1}>
          {title}
        </Text>
      )}
      {icon ? (
        <Image source={typeof icon === 'object' ? { uri: icon.uri } : icon} style={size} />
      ) : (
        <Svg width={size.width} height={size.height} viewBox="0 0 24 32">
          <Path d={pin} fill="#e0533d" />
          <Circle cx={12} cy={11.5} r={4.5} fill="#fff" />
        </Svg>
      )}
    </Pressable>
  );
}

/** Joins markers that would cover each other. */
export function groupMarkers(markers: MapMarker[], scene: MapScene, reach = 56): MapMarker[][] {
  const groups: { spot: Spot; members: MapMarker[] }[] = [];
  for (const marker of markers) {
    const spot = toScreen(marker.location, scene);
    // A group keeps the spot of its first marker, and a marker joins the first group within reach,
    // not the nearest, so the order matters. With a reach of 56, markers at x = 0, 50 and 100 on
    // one line give [0, 50] and [100], because 100 is measured against 0.
    const near = groups.find((group) => Math.hypot(group.spot.x - spot.x, group.spot.y - spot.y) < reach);
    if (near) near.members.push(marker);
    else groups.push({ spot, members: [marker] });
  }
  return groups.map(({ members }) => members);
}

export function Cluster({ markers, scene, onPress }: { markers: MapMarker[]; scene: MapScene; onPress(): void }) {
  // The same spot from which `groupMarkers` measured the group. The circle is 40 wide, so taking
  // off 20 each way centres it there.
  const spot = toScreen(markers[0]!.location, scene);
  if (!isOn(scene, spot)) return null;
  return (
    <Pressable
      onPress={onPress}
      accessibilityRole="button"
      style={[styles.cluster, { left: spot.x - 20, top: spot.y - 20 }]}
    >
      <Text style={styles.count}>{markers.length}</Text>
    </Pressable>
  );
}

/** From afar a city's first place stands for the city. */
function namesOn(scene: MapScene) {
  const isNear = scene.zoom >= 11;
  const shown: { place: Place; name: string; spot: Spot }[] = [];
  for (const place of allPlaces) {
    const name = isNear ? place.name : place.city.replace(/市$/, '');
    const spot = toScreen(place, scene);
    // Two names collide only if they are close in both directions: 80 across and 20 down is too
    // close, 80 across and 30 down is not.
    const covers = (other: Spot) => Math.abs(other.x - spot.x) < 90 && Math.abs(other.y - spot.y) < 28;
    const isCovered = shown.some((other) => (!isNear && other.name === name) || covers(other.spot));
    // Earlier places win over later ones. Only names that are really shown count, so a place
    // outside the view hides nothing, and from afar the next place of its city can carry the
    // city's name instead.
    if (isOn(scene, spot) && !isCovered) shown.push({ place, name, spot });
  }
  return shown;
}

export function PlaceNames({ scene, onPress }: { scene: MapScene; onPress?(place: Place): void }) {
  // City and name together form the key, so no two places may share both. The dot is 6 wide, and
  // taking off 3 puts its middle on the place.
  return namesOn(scene).map(({ place, name, spot }) => (
    <Pressable
      key={`${place.city}${place.name}`}
      disabled={!onPress}
      onPress={() => onPress?.(place)}
      style={[styles.place, { left: spot.x - 3, top: spot.y - 9 }]}
    >
      <View style={styles.dot} />
      <Text style={styles.name}>{name}</Text>
    </Pressable>
  ));
}

const styles = StyleSheet.create({
  marker: { position: 'absolute', width: 160, alignItems: 'center' },
  title: {
    maxWidth: 160,
    marginBottom: 4,
    paddingHorizontal: 8,
    paddingVertical: 3,
    borderRadius: 6,
    backgroundColor: '#fff',
    color: '#333',
    fontSize: 12,
    overflow: 'hidden',
  },
  cluster: {
    position: 'absolute',
    width: 40,
    height: 40,
    borderRadius: 20,
    borderWidth: 3,
    borderColor: 'rgba(255, 255, 255, 0.8)',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#4a7fb5',
  },
  count: { color: '#fff', fontSize: 14, fontWeight: '600' },
  place: { position: 'absolute', flexDirection: 'row', alignItems: 'center', gap: 4 },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: '#8b95a1' },
  name: { color: '#5b6570', fontSize: 12 },
});
