import { cloneElement, useEffect, useRef, useState, type ReactElement, type ReactNode, type RefObject } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import type { RefreshControlProps } from './RefreshControl';

/** How far down a pull counts, in points of the screen. */
const ENOUGH = 64;

/**
 * Pull to refresh for a finger and for a mouse, which the toolkit's control leaves out in a browser.
 * Give it to a list as `refreshControl`: a list's own `onRefresh` brings the toolkit's.
 */
export function RefreshControl(props: RefreshControlProps) {
  const { refreshing, onRefresh, enabled = true, progressViewOffset = 0, colors, tintColor } = props;
  const marker = useRef<any>(null);
  const pull = usePull(marker, enabled && !refreshing ? onRefresh : undefined);
  const position = refreshing ? ENOUGH : pull;

  const indicator = (
    <View key="refresh" ref={marker} aria-hidden={!refreshing} style={styles.marker}>
      <View
        style={[
          styles.disc,
          { transform: [{ translateY: position + progressViewOffset - 52 }], opacity: position / ENOUGH },
          !pull && styles.settling,
        ]}
      >
        <ActivityIndicator
          animating={refreshing}
          hidesWhenStopped={false}
          size="small"
          color={colors?.[0] ?? tintColor ?? '#888'}
        />
      </View>
    </View>
  );
  // The scroll view arrives as the child and stays what it was: the disc sticks to its upper edge from within.
  const scrollView = props.children as ReactElement<{ children: ReactNode }>;
  return cloneElement(scrollView, {}, indicator, scrollView.props.children);
}

/** Follows pulls on the scroll view around the marker and answers how far the present one is. */
function usePull(marker: RefObject<HTMLElement>, onRefresh?: () => unknown) {
  const [pull, setPull] = useState(0);
  const refresh = useRef(onRefresh);
  refresh.current = onRefresh;

  useEffect(() => {
    const scroller = marker.current.parentElement!;
    const listening = new AbortController();
    const { signal } = listening;
    let start: { x: number; y: number } | undefined;
    let distance = 0;

    const begin = ({ target }: Event, { clientX, clientY }: Touch | MouseEvent) => {
      distance = 0;
      start = refresh.current && isAtTop(target as Element, scroller) ? { x: clientX, y: clientY } : undefined;
    };
    const move = (event: Event, { clientX, clientY }: Touch | MouseEvent) => {
      if (!start) return;
      const down = clientY - start.y;
      // The first few points tell a pull from a tap, from scrolling and from a swipe to the side.
      if (!distance && down < 8) {
        if (down < -8 || Math.abs(clientX - start.x) > 8) start = undefined;
        return;
      }
      if (event.cancelable) event.preventDefault();
      getSelection()?.removeAllRanges();
      distance = Math.max(1, Math.min(down / 2, ENOUGH + 16));
      setPull(distance);
    };
    const end = () => {
      if (distance) swallowClick();
      if (start && distance >= ENOUGH) refresh.current?.();
      start = undefined;
      distance = 0;
      setPull(0);
    };

    scroller.addEventListener('touchstart', (event) => begin(event, event.touches[0]!), { signal, passive: true });
    scroller.addEventListener('touchmove', (event) => move(event, event.touches[0]!), { signal, passive: false });
    scroller.addEventListener('touchend', end, { signal });
    scroller.addEventListener('touchcancel', end, { signal });
    scroller.addEventListener('mousedown', (event) => event.button === 0 && begin(event, event), { signal });
    scroller.addEventListener('dragstart', (event) => start && event.preventDefault(), { signal });
    window.addEventListener('mousemove', (event) => move(event, event), { signal });
    window.addEventListener('mouseup', end, { signal });
    return () => listening.abort();
  }, [marker]);

  return pull;
}

/** Whether nothing between the touched element and the scroll view is scrolled down. */
function isAtTop(element: Element | null, scroller: Element): boolean {
  if (!element || element.scrollTop > 0) return false;
  return element === scroller || isAtTop(element.parentElement, scroller);
}

/** A mouse that lets go after a pull has not pressed what lies under it. */
function swallowClick() {
  const swallow = (event: Event) => event.stopPropagation();
  window.addEventListener('click', swallow, true);
  setTimeout(() => window.removeEventListener('click', swallow, true));
}

const styles = StyleSheet.create({
  marker: {
    position: 'sticky' as 'absolute',
    top: 0,
    zIndex: 11,
    height: 0,
    alignItems: 'center',
    pointerEvents: 'none',
  },
  disc: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: 'white',
    boxShadow: '0 1px 6px rgba(0, 0, 0, 0.22)',
  },
  settling: { transition: 'transform 200ms, opacity 200ms' } as object,
});
