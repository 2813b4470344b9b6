/*
 * Shows a map with circles, markers, place names and the user's position, and turns gestures and
 * buttons into a changed scene. The scene, made of centre, zoom and size, is what everything is
 * drawn from. Props, layout, gestures and zoom steps all change it through `show`, which updates
 * the `shown` ref first and the state after it; `status` reads the ref for the event handlers.
 * Until layout has given a width, only the zoom buttons can appear.
 */
import { useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import { drawTown, lengthOnScreen, toScreen, type MapScene } from './mapDrawing';
import { Cluster, groupMarkers, Marker, PlaceNames } from './MapOverlays';
import { allPlaces, type Place, type Point } from './places';
import { allowedZoom, useMapGestures } from './useMapGestures';

export interface MapMarker {
  location: Point;
  title?: string;
  /** A picture that stands on the place, instead of the pin. */
  icon?: { uri: string; width: number; height: number } | number;
  /**
   * Callers may add fields of their own. `onMarkerClick` receives the very object that was passed
   * in, so they find them there again.
   */
  [own: string]: any;
}

export interface MapCircle {
  center: Point;
  /** In metres. */
  radius: number;
  fillColor?: string;
  stroke?: { width: number; color: string };
}

export interface MapStatus {
  zoom: number;
  target: Point;
}

export interface MapViewProps {
  center?: Partial<Point>;
  /** From 4, a country, to 20, a house. */
  zoom?: number;
  markers?: MapMarker[];
  /** Lists of markers, each drawn as one while they lie close together. */
  clusters?: MapMarker[][];
  circles?: MapCircle[];
  locationData?: Partial<Point>;
  showsUserLocation?: boolean;
  zoomControlsVisible?: boolean;
  scrollGesturesEnabled?: boolean;
  zoomGesturesEnabled?: boolean;
  /** Layers of a map service. The map drawn here has neither traffic nor other ways to look. */
  trafficEnabled?: boolean;
  baiduHeatMapEnabled?: boolean;
  mapType?: number;
  style?: StyleProp<ViewStyle>;
  onMapLoaded?(): void;
  onMapStatusChangeStart?(status: MapStatus): void;
  onMapStatusChange?(status: MapStatus): void;
  onMapStatusChangeFinish?(status: MapStatus): void;
  onMapClick?(point: Point): void;
  onMapDoubleClick?(point: Point): void;
  onMarkerClick?(marker: MapMarker): void;
  onMapPoiClick?(place: Place): void;
}

const isPoint = (point?: Partial<Point>): point is Point => !!point?.latitude && !!point.longitude;

/**
 * A map of our own drawing, in place of a maker's: the streets are invented, the named places stand where
 * they really are.
 */
export function MapView({
  center,
  zoom = 18,
  markers = [],
  clusters = [],
  circles = [],
  locationData,
  showsUserLocation = true,
  zoomControlsVisible = true,
  scrollGesturesEnabled = true,
  zoomGesturesEnabled = true,
  style,
  ...on
}: MapViewProps) {
  // The props count here only for the first drawing; later changes come through the effects below.
  // Without a complete centre the map opens at the first known place. The size stays 0 until
  // `onLayout` reports it.
  const [scene, setScene] = useState<MapScene>({
    center: isPoint(center) ? center : allPlaces[0]!,
    zoom: allowedZoom(zoom),
    width: 0,
    height: 0,
  });
  // Events tell what is shown now, which the state knows only after the next drawing.
  const shown = useRef(scene);
  // Merging into the ref lets several calls before the next drawing add up: a new zoom followed by
  // a new size keeps both, while merging into `scene` would lose the first.
  const show = (next: Partial<MapScene>) => {
    shown.current = { ...shown.current, ...next };
    setScene(shown.current);
  };
  const status = (): MapStatus => ({ zoom: shown.current.zoom, target: shown.current.center });

  // Depends on the two numbers and not on the object, so a parent that passes a new but equal
  // `center` at each drawing does not pull the map back from where the user has moved it. An
  // incomplete centre leaves the map where it is.
  useEffect(() => {
    if (isPoint(center)) show({ center: { latitude: center.latitude, longitude: center.longitude } });
  }, [center?.latitude, center?.longitude]);
  // Likewise, a zoom reached by gesture or button stands until the prop itself changes.
  useEffect(() => show({ zoom: allowedZoom(zoom) }), [zoom]);

  // Drawing needs a size, so the map's content and `onMapLoaded` both wait for the first layout
  // with a width.
  const isReady = scene.width > 0;
  const { onMapLoaded } = on;
  useEffect(() => {
    if (isReady) onMapLoaded?.();
    // The event is told once, even when the handler changes.
  }, [isReady]);

  const { responder, hasJustMoved } = useMapGestures({
    scene,
    canScroll: scrollGesturesEnabled,
    canZoom: zoomGesturesEnabled,
    onStart: () => on.onMapStatusChangeStart?.(status()),
    // The scene changes before the handler is called, so that `status` already tells the new
    // centre and zoom.
    onMove(next) {
      show(next);
      on.onMapStatusChange?.(status());
    },
    onFinish: () => on.onMapStatusChangeFinish?.(status()),
    onTap: (point) => on.onMapClick?.(point),
    onDoubleTap: (point) => on.onMapDoubleClick?.(point),
  });

  // A step without a gesture, so it tells the start and the finish itself: the first status holds
  // the old view, the second the new one. Whatever is passed as `around` becomes the new centre;
  // the buttons leave it out and keep the present one.
  const zoomTo = (next: number, around = scene.center) => {
    on.onMapStatusChangeStart?.(status());
    show({ zoom: allowedZoom(next), center: around });
    on.onMapStatusChangeFinish?.(status());
  };

  const { onMarkerClick } = on;
  // Without a handler this is undefined, by which `Marker` disables itself and drops its button
  // role. With one, the press counts only if `hasJustMoved` denies a movement, so that dragging
  // the map by a marker does not also open it.
  const press = (marker: MapMarker) => onMarkerClick && (() => !hasJustMoved() && onMarkerClick(marker));
  // Either false, which draws nothing below, or the spot for the two circles that show the user: a
  // wide faint one and a small solid one on top.
  const me = showsUserLocation && isPoint(locationData) && toScreen(locationData, scene);

  return (
    <View
      style={[styles.map, styles.ownGestures, style]}
      onLayout={({ nativeEvent: { layout } }) => show({ width: layout.width, height: layout.height })}
      {...responder}
    >
      {isReady && (
        <>
          <Svg width={scene.width} height={scene.height} pointerEvents="none">
            <Town scene={scene} />
            {circles.map((circle, index) => {
              // Centre and radius are both worked out from the scene at each drawing, so the
              // circle keeps covering the same ground as the map moves and zooms.
              const { x, y } = toScreen(circle.center, scene);
              // Without a `stroke` its colour is undefined and the circle has no outline.
              const { fillColor = 'rgba(74, 127, 181, 0.15)', stroke } = circle;
              return (
                <Circle
                  key={index}
                  cx={x}
                  cy={y}
                  r={lengthOnScreen(circle.radius, scene)}
                  fill={fillColor}
                  stroke={stroke?.color}
                  strokeWidth={stroke?.width}
                />
              );
            })}
            {me && <Circle cx={me.x} cy={me.y} r={22} fill="rgba(47, 124, 246, 0.16)" />}
            {me && <Circle cx={me.x} cy={me.y} r={7} fill="#2f7cf6" stroke="#fff" strokeWidth={2.5} />}
          </Svg>
          <PlaceNames scene={scene} onPress={on.onMapPoiClick} />
          {clusters.flatMap((cluster, index) =>
            groupMarkers(cluster, scene).map((group) => {
              const [first] = group;
              // Groups form anew as the map zooms, so their position in the list says little about
              // which group they are; the first marker's location does. The index keeps apart
              // equal places from different lists.
              const key = `${index} ${first!.location.latitude} ${first!.location.longitude}`;
              if (group.length === 1) return <Marker key={key} marker={first!} scene={scene} onPress={press(first!)} />;
              // Centres on the group's first marker, two levels closer. The next drawing groups
              // the markers again by their new distances, which is how a cluster comes apart.
              const comeNearer = () => zoomTo(scene.zoom + 2, first!.location);
              return <Cluster key={key} markers={group} scene={scene} onPress={comeNearer} />;
            }),
          )}
          {markers.map((marker, index) => (
            <Marker key={index} marker={marker} scene={scene} onPress={press(marker)} />
          ))}
        </>
      )}
      {zoomControlsVisible && (
        <View style={styles.controls}>
          <ZoomButton sign="+" label="放大" onPress={() => zoomTo(scene.zoom + 1)} />
          <ZoomButton sign="−" label="缩小" onPress={() => zoomTo(scene.zoom - 1)} />
        </View>
      )}
    </View>
  );
}

function Town({ scene }: { scene: MapScene }) {
  // The paths come from the scene alone, so they are made again for each drawing, also during a
  // drag.
  const { parks, buildings, river, riverWidth, roads } = drawTown(scene);
  // The two kinds are split because later shapes cover earlier ones: the river is painted over the
  // small streets, and the main roads over the river, as if on bridges. Widths serve as keys, so
  // they must differ within each kind.
  const small = roads.filter(({ main }) => !main);
  const main = roads.filter((road) => road.main);
  return (
    <>
      <Path d={parks} fill="#dcead0" />
      <Path d={buildings} fill="#e9e5dd" />
      {small.map(({ path, width, opacity }) => (
        <Path key={width} d={path} fill="none" stroke="#fff" strokeWidth={width} strokeOpacity={opacity} />
      ))}
      <Path d={river} fill="none" stroke="#bcd8e8" strokeWidth={riverWidth} />
      {main.map(({ path, width }) => (
        <Path key={width} d={path} fill="none" stroke="#f7dfa6" strokeWidth={width} />
      ))}
    </>
  );
}

/**
 * The spoken label is separate because the bare sign would tell a screen reader's user little.
 */
const ZoomButton = ({ sign, label, onPress }: { sign: string; label: string; onPress(): void }) => (
  <Pressable onPress={onPress} accessibilityRole="button" accessibilityLabel={label} style={styles.button}>
    <Text style={styles.sign}>{sign}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  map: { flex: 1, overflow: 'hidden', backgroundColor: '#f4f1ea' },
  // Keeps a browser from moving and zooming the whole page instead.
  ownGestures: { touchAction: 'none' } as object,
  controls: {
    position: 'absolute',
    right: 12,
    bottom: 20,
    borderRadius: 10,
    backgroundColor: '#fff',
    overflow: 'hidden',
  },
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  sign: { color: '#555', fontSize: 22, lineHeight: 26 },
});
