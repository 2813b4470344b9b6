import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { files } from './files';
import { ScanFrame } from './ScanFrame';
import { useCamera } from './useCamera';

export interface ScannerProps {
  /** Whether codes are reported, as often as they are seen. The bar in the frame moves meanwhile. */
  active?: boolean;
  onScan(text: string): void;
  top?: ReactNode;
  bottom?: ReactNode;
}

const barcodeTypes = ['qr', 'ean13', 'ean8', 'upc_a', 'code128', 'code39'] as const;

/** The camera, reading QR codes and the bar codes on goods. */
export function Scanner({ active = true, onScan, top, bottom }: ScannerProps) {
  const { CameraView, hint, watch } = useCamera();
  return (
    <View style={styles.screen}>
      {CameraView && (
        <CameraView
          {...watch}
          style={StyleSheet.absoluteFill}
          barcodeScannerSettings={{ barcodeTypes: [...barcodeTypes] }}
          onBarcodeScanned={active ? ({ data }) => onScan(data) : undefined}
        />
      )}
      <View>{top}</View>
      <View style={styles.middle}>
        {hint ? <Text style={styles.hint}>{hint}</Text> : <ScanFrame active={active} />}
      </View>
      <View>{bottom}</View>
    </View>
  );
}

/** The text of the code in a picture, or null when there is none. */
export async function scanPicture(path: string): Promise<string | null> {
  const { Camera } = await import('expo-camera');
  const [code] = await Camera.scanFromURLAsync(files.url(path), ['qr']);
  return code?.data ?? null;
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#000', overflow: 'hidden' },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  hint: { color: '#fff' },
});
