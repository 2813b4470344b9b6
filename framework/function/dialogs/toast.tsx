import { StyleSheet, View } from 'react-native';
import { Picture, type PictureSource } from '#/framework/components/picture/Picture';
import { isRecord } from '#/framework/core/values/record';
import { report, type Callbacks } from '#/framework/function/results';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { Busy } from '#/framework/runtime/layout/Busy';
import { Words } from '#/framework/runtime/layout/Words';
import { BackArea } from '#/framework/runtime/overlays/BackArea';
import { showOverlay, type Overlay } from '#/framework/runtime/overlays/overlays';
import { onBackButton } from '#/platform/backButton';

interface Toast {
  title?: string;
  /** Any other word shows the title alone. */
  icon?: 'success' | 'error' | 'loading' | 'none';
  /** A picture in place of the icon. */
  image?: PictureSource;
  /** Covers the page, which can be used beside the toast otherwise. */
  mask?: boolean;
}

/** Busy signs and toasts share one place: the next takes it. */
let shown: Overlay | undefined;

/** Shows a toast in place of the last one. Answers a function that removes this one alone, and none that came later. */
function show(toast: Toast) {
  hide();
  shown = showOverlay(<ToastView {...toast} />);
  return shown.remove;
}

function hide() {
  shown?.remove();
  shown = undefined;
}

/** Shows a busy sign until the returned function is called, or `limit` milliseconds have passed. */
export function showBusy(title: string, limit?: number) {
  const remove = show({ title, icon: 'loading' });
  // The back button ends the busy sign, which would otherwise stay over the next page.
  const backButton = onBackButton(() => {
    close();
    return false;
  });
  const close = () => {
    backButton.remove();
    remove();
  };
  if (limit) setTimeout(close, limit);
  return close;
}

/** Rejects options that are no record, such as a bare text, of which nothing would be shown. */
function refuseOptions(name: string) {
  const errMsg = `${name}:fail the options must be an object`;
  console.warn(errMsg);
  return Promise.reject({ errMsg });
}

/** `duration` in milliseconds; with 0 it stays until it is hidden. */
export function showToast(given: Toast & Callbacks & { duration?: number }) {
  if (!isRecord(given)) return refuseOptions('showToast');
  const { duration = 1500, ...options } = given;
  return report(options, async () => {
    const close = show(options);
    if (duration > 0) setTimeout(close, duration);
    return { errMsg: options.icon === 'loading' ? 'showLoading:ok' : 'showToast:ok' };
  });
}

/** Covers the screen until `hideLoading`. */
export const showLoading = (options: Pick<Toast, 'title' | 'mask'> & Callbacks) =>
  isRecord(options) ? showToast({ ...options, icon: 'loading', duration: 0 }) : refuseOptions('showLoading');

const hiding = (name: string) => (callbacks: Callbacks = {}) => {
  hide();
  void report(callbacks, async () => ({ errMsg: `${name}:ok` }));
};
export const hideToast = hiding('showToast');
export const hideLoading = hiding('showLoading');

const icons: Record<string, string> = { success: 'checkmark-circle-outline', error: 'close-circle-outline' };

function ToastView({ title, icon = 'success', image, mask = true }: Toast) {
  const isSquare = image || icon === 'loading' || icons[icon];
  return (
    <View pointerEvents={mask ? 'auto' : 'box-none'} style={styles.screen}>
      {mask && <BackArea close={hide} />}
      <View pointerEvents={mask ? 'auto' : 'box-none'} accessibilityLiveRegion="polite" style={styles.place}>
        <View style={[styles.box, isSquare ? styles.square : styles.wide]}>
          {image ? (
            <View style={styles.picture}>
              <Picture source={image} resizeMode="contain" />
            </View>
          ) : icon === 'loading' ? (
            <Busy size="large" color="white" />
          ) : (
            icons[icon] && <Icon5 type="ii" name={icons[icon]} size={55} color="white" />
          )}
          {!!title && (
            <Words color="white" style={styles.title}>
              {title}
            </Words>
          )}
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  place: { width: 180, minHeight: 180, alignItems: 'center', justifyContent: 'center' },
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    padding: 14,
    borderRadius: 12,
    backgroundColor: '#333',
  },
  square: { minWidth: 120, minHeight: 120 },
  wide: { width: 180 },
  picture: { width: 55, height: 55 },
  title: { textAlign: 'center' },
});
