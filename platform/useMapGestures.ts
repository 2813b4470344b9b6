import { useRef, type ComponentRef } from 'react';
import type { GestureResponderEvent, View } from 'react-native';
import { fromScreen, sceneAround, type MapScene, type Spot } from './mapDrawing';
import type { Point } from './places';

interface Gesture {
  scene: MapScene;
  /** Where the map begins on the page. */
  origin: Spot;
  middle: Spot;
  /** The distance between two fingers, or 0 for one. */
  spread: number;
  fingers: number;
  moved: boolean;
}

interface MapGestures {
  scene: MapScene;
  canScroll: boolean;
  canZoom: boolean;
  onStart(): void;
  onMove(scene: MapScene): void;
  onFinish(): void;
  onTap(point: Point): void;
  onDoubleTap(point: Point): void;
}

const limits = { least: 4, most: 20 };
export const allowedZoom = (zoom: number) => Math.min(limits.most, Math.max(limits.least, zoom));

const doubleTapTime = 300;
/** How far a finger may slip and still tap. */
const slack = 5;

/** One finger moves the map, two zoom it, a double tap or the mouse wheel comes nearer. */
export function useMapGestures({ scene, canScroll, canZoom, ...on }: MapGestures) {
  const map = useRef<ComponentRef<typeof View>>(null);
  const gesture = useRef<Gesture>(undefined);
  const pressed = useRef<Spot>({ x: 0, y: 0 });
  const lastTap = useRef(0);
  const lastMove = useRef(0);
  const wheelStop = useRef<ReturnType<typeof setTimeout>>(undefined);

  const begin = ({ nativeEvent }: GestureResponderEvent) => {
    // The touch's place within its target would not help: the target may be a name or a pin.
    const { left: x, top: y } = map.current!.getBoundingClientRect();
    gesture.current = { scene, origin: { x, y }, moved: gesture.current?.moved ?? false, ...fingersOf(nativeEvent) };
  };

  const move = (event: GestureResponderEvent) => {
    const start = gesture.current!;
    const now = fingersOf(event.nativeEvent);
    // When a finger comes or goes, a new movement begins from here.
    if (now.fingers !== start.fingers) return begin(event);

    const steps = Math.hypot(now.middle.x - start.middle.x, now.middle.y - start.middle.y);
    if (!start.moved && steps < slack && now.fingers === 1) return;
    if (!start.moved) {
      start.moved = true;
      on.onStart();
    }
    const local = ({ x, y }: Spot) => ({ x: x - start.origin.x, y: y - start.origin.y });
    const zoom = canZoom && start.spread ? start.scene.zoom + Math.log2(now.spread / start.spread) : start.scene.zoom;
    const held = fromScreen(local(start.middle), start.scene);
    const to = canScroll ? local(now.middle) : local(start.middle);
    on.onMove(sceneAround(held, to, allowedZoom(zoom), start.scene));
  };

  const end = () => {
    const { moved, origin, middle } = gesture.current!;
    gesture.current = undefined;
    if (moved) {
      lastMove.current = Date.now();
      return on.onFinish();
    }

    const spot = { x: middle.x - origin.x, y: middle.y - origin.y };
    const point = fromScreen(spot, scene);
    const isDouble = Date.now() - lastTap.current < doubleTapTime;
    lastTap.current = isDouble ? 0 : Date.now();
    if (!isDouble) return on.onTap(point);
    on.onDoubleTap(point);
    if (canZoom) on.onMove(sceneAround(point, spot, allowedZoom(scene.zoom + 1), scene));
    on.onFinish();
  };

  const wheel = ({ deltaY, clientX, clientY, currentTarget }: React.WheelEvent<HTMLElement>) => {
    if (!canZoom) return;
    const { left, top } = currentTarget.getBoundingClientRect();
    const spot = { x: clientX - left, y: clientY - top };
    if (!wheelStop.current) on.onStart();
    on.onMove(sceneAround(fromScreen(spot, scene), spot, allowedZoom(scene.zoom - deltaY / 300), scene));
    clearTimeout(wheelStop.current);
    wheelStop.current = setTimeout(() => {
      wheelStop.current = undefined;
      on.onFinish();
    }, 200);
  };

  const responder = {
    ref: map,
    onStartShouldSetResponderCapture({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) {
      pressed.current = { x: pageX, y: pageY };
      return false;
    },
    onStartShouldSetResponder: () => true,
    // A press that began on a marker and wanders off moves the map.
    onMoveShouldSetResponder: ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) =>
      Math.hypot(pageX - pressed.current.x, pageY - pressed.current.y) > slack,
    onResponderTerminationRequest: () => false,
    onResponderGrant: begin,
    onResponderMove: move,
    onResponderRelease: end,
    onResponderTerminate: () => (gesture.current = undefined),
    onWheel: wheel,
  };
  /** A browser takes the end of a movement that began on a marker for a press on it. */
  const hasJustMoved = () => Date.now() - lastMove.current < 50;
  return { responder, hasJustMoved };
}

function fingersOf({ touches, pageX, pageY }: GestureResponderEvent['nativeEvent']) {
  const [first, second] = touches;
  if (!first || !second) return { fingers: 1, spread: 0, middle: { x: pageX, y: pageY } };
  return {
    fingers: 2,
    spread: Math.hypot(first.pageX - second.pageX, first.pageY - second.pageY),
    middle: { x: (first.pageX + second.pageX) / 2, y: (first.pageY + second.pageY) / 2 },
  };
}
