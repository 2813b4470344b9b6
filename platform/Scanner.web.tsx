/*
 * Finds codes in three ways, from the camera's stream, a chosen picture or typed text, and hands
 * them to `onScan`. Camera and picture share `readCode`, which draws its source on a canvas and
 * searches the pixels. While the scanner is active and has a camera, an effect looks at the video,
 * waits and looks again.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Pressable, StyleSheet, Text, TextInput, View } from 'react-native';
import { files } from './files';
import { pictures } from './pictures';
import type * as phone from './Scanner';
import { ScanFrame } from './ScanFrame';
import { useCameraStream } from './useCameraStream.web';

/** Reads the QR code in a picture or in what a camera shows now. */
async function readCode(source: HTMLVideoElement | HTMLImageElement, width: number, height: number) {
  const { default: jsQR } = await import('jsqr');
  // A thousand points are enough for any code, and more would take long.
  const scale = Math.min(1, 1000 / Math.max(width, height));
  const canvas = document.createElement('canvas');
  // A picture of 4000 by 3000 gets the scale 0.25 and is read at 1000 by 750. Smaller ones keep
  // their size, as the scale never exceeds 1.
  Object.assign(canvas, { width: Math.round(width * scale), height: Math.round(height * scale) });
  const context = canvas.getContext('2d', { willReadFrequently: true })!;
  context.drawImage(source, 0, 0, canvas.width, canvas.height);
  const { data } = context.getImageData(0, 0, canvas.width, canvas.height);
  // With `||` a code whose text is empty counts as no code, too.
  return jsQR(data, canvas.width, canvas.height)?.data || null;
}

export const scanPicture: typeof phone.scanPicture = async (path) => {
  const picture = new Image();
  picture.src = files.url(path);
  // The natural size is known only once the picture has loaded. A file that is no picture rejects
  // here, and the caller has to deal with it.
  await picture.decode();
  return readCode(picture, picture.naturalWidth, picture.naturalHeight);
};

/** Without a camera, the user types the code or picks a picture of it. */
export const Scanner: typeof phone.Scanner = ({ active = true, onScan, top, bottom }) => {
  const { video, missing } = useCameraStream();
  const [text, setText] = useState('');
  const [hint, setHint] = useState('');

  // Lets the loop call the newest `onScan` without depending on it: a parent that passes a new
  // function at each render does not restart the loop.
  const report = useEffectEvent(onScan);

  useEffect(() => {
    if (!active || missing) return;
    let timer: ReturnType<typeof setTimeout>;
    let left = false;
    const look = async () => {
      const { videoWidth = 0, videoHeight = 0 } = video.current ?? {};
      // The width is 0 until the stream delivers a picture. Reading pixels from a canvas of that
      // width would throw, so this round finds nothing and the next one tries again.
      const code = videoWidth ? await readCode(video.current!, videoWidth, videoHeight) : null;
      // The cleanup may have run during the reading, when there was no timer left to clear. A late
      // code must then not be reported, nor another round begin.
      if (left) return;
      if (code) report(code);
      // Set only when a look is over, so that slow looks never overlap.
      timer = setTimeout(look, 200);
    };
    timer = setTimeout(look, 200);
    return () => {
      left = true;
      clearTimeout(timer);
    };
  }, [active, missing, video]);

  const choosePicture = async () => {
    const answer = await pictures.choose();
    if (!('assets' in answer)) return;
    // A picture that cannot be decoded ends like one without a code: both give null and show the
    // hint.
    const code = await scanPicture(answer.assets[0]!.uri).catch(() => null);
    if (code) onScan(code);
    else setHint('图片中没有找到二维码');
  };

  const submit = () => {
    // The button and the Enter key both come here, and an empty field reports nothing.
    if (text) onScan(text);
  };

  return (
    <View style={styles.screen}>
      <video
        ref={video}
        muted
        playsInline
        style={{ position: 'absolute', width: '100%', height: '100%', objectFit: 'cover' }}
      />
      <View>{top}</View>
      <View style={styles.middle}>
        {missing ? <Text style={styles.hint}>没有可用的摄像头</Text> : <ScanFrame active={active} />}
      </View>
      <View style={[styles.panel, !active && styles.hidden]}>
        <View style={styles.row}>
          <TextInput
            style={styles.input}
            value={text}
            onChangeText={setText}
            onSubmitEditing={submit}
            placeholder="输入码的内容"
            placeholderTextColor="#ddd"
            accessibilityLabel="码的内容"
          />
          <Pressable style={styles.button} onPress={submit} accessibilityRole="button">
            <Text style={styles.buttonText}>确定</Text>
          </Pressable>
        </View>
        <Pressable onPress={choosePicture} accessibilityRole="button">
          <Text style={styles.link}>{hint || '从图片中读取'}</Text>
        </Pressable>
      </View>
      <View>{bottom}</View>
    </View>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#111', overflow: 'hidden' },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  hint: { color: '#ccc' },
  // The hidden panel keeps its place, so that nothing jumps once a code is found.
  hidden: { opacity: 0, pointerEvents: 'none' },
  panel: { gap: 14, padding: 20, alignItems: 'center' },
  row: { flexDirection: 'row', gap: 10, alignSelf: 'stretch' },
  input: {
    flex: 1,
    minWidth: 0,
    height: 42,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: 'rgba(255, 255, 255, 0.3)',
    borderRadius: 21,
    backgroundColor: 'rgba(0, 0, 0, 0.45)',
    color: '#fff',
    fontSize: 15,
  },
  button: { height: 44, justifyContent: 'center', paddingHorizontal: 18, borderRadius: 21, backgroundColor: '#fff' },
  buttonText: { color: '#111', fontSize: 15 },
  link: { padding: 12, color: '#fff', fontSize: 14 },
});
