/*
 * Shows a picture behind a frame, lets the user drag and zoom it, and cuts out what the frame
 * shows. Cropper answers through onDone with the address of a JPEG, or with null. It keeps the
 * picture's size, the zoom and the shift as state and works out scale, x and y from them at each
 * rendering. Both the image's style and cut use these values, so the result matches what is seen.
 */
import { useRef, useState, type CSSProperties, type PointerEvent } from 'react';
import type * as phone from './cropPicture';
import { showOverlay } from './overlay.web';

/** Lets the user move and zoom the picture behind a frame: a browser's own file choice cuts nothing. */
export const cropPicture: typeof phone.cropPicture = (uri, width, height) =>
  showOverlay<string | null>(null, (answer) => <Cropper uri={uri} width={width} height={height} onDone={answer} />);

interface CropperProps {
  uri: string;
  width: number;
  height: number;
  onDone(result: string | null): void;
}

const frameWidth = 300;

function Cropper({ uri, width, height, onDone }: CropperProps) {
  const picture = useRef<HTMLImageElement>(null);
  // Zero until the picture has loaded. Until then scale is 0 as well, which keeps the button that
  // cuts disabled.
  const [size, setSize] = useState({ width: 0, height: 0 });
  const [broken, setBroken] = useState(false);
  const [zoom, setZoom] = useState(1);
  const [shift, setShift] = useState({ x: 0, y: 0 });

  // The frame has the proportions of the result: 600 by 400 is shown as 300 by 200.
  const frame = { width: frameWidth, height: (frameWidth * height) / width };
  // At zoom 1 the picture just covers the frame. One of 1200 by 600 in a frame of 300 by 200 needs
  // 0.25 for the width and 0.333 for the height; the larger wins and makes it 400 by 200.
  const scale = size.width ? zoom * Math.max(frame.width / size.width, frame.height / size.height) : 0;
  // However far it was dragged, the picture fills the frame.
  const within = (value: number, room: number) => Math.max(-room / 2, Math.min(room / 2, value));
  // With 400 over a frame of 300 the room is 100, so x stays between -50 and 50. As this is
  // limited at each rendering, zooming out pulls the picture back over the frame too.
  const x = within(shift.x, size.width * scale - frame.width);
  const y = within(shift.y, size.height * scale - frame.height);

  const drag = ({ buttons, movementX, movementY }: PointerEvent) => {
    // Starts from the limited x and y, not from shift, so a drag beyond the edge does not add up
    // and have to be undone first.
    if (buttons) setShift({ x: x + movementX, y: y + movementY });
  };

  const cut = () => {
    const canvas = document.createElement('canvas');
    Object.assign(canvas, { width, height });
    const context = canvas.getContext('2d')!;
    // Each step builds on the one before: first the canvas is measured in the frame's pixels, then
    // its origin moves to the picture's middle, and then it is measured in the picture's own
    // pixels.
    context.scale(width / frame.width, height / frame.height);
    context.translate(frame.width / 2 + x, frame.height / 2 + y);
    context.scale(scale, scale);
    context.drawImage(picture.current!, -size.width / 2, -size.height / 2);
    // toBlob gives null when it fails, and onDone passes that on like a cancelled choice.
    canvas.toBlob((blob) => onDone(blob && URL.createObjectURL(blob)), 'image/jpeg', 0.9);
  };

  return (
    <div role="dialog" aria-modal aria-label="裁剪图片" style={styles.screen}>
      <div style={{ ...styles.frame, ...frame }} onPointerMove={drag}>
        {broken && <p>图片无法打开</p>}
        <img
          ref={picture}
          src={uri}
          alt=""
          draggable={false}
          onLoad={({ currentTarget }) =>
            setSize({ width: currentTarget.naturalWidth, height: currentTarget.naturalHeight })
          }
          onError={() => setBroken(true)}
          style={{ ...styles.picture, transform: `translate(calc(${x}px - 50%), calc(${y}px - 50%)) scale(${scale})` }}
        />
      </div>
      <input
        type="range"
        aria-label="缩放"
        min={1}
        max={4}
        step={0.01}
        value={zoom}
        onChange={({ target }) => setZoom(Number(target.value))}
        style={{ width: frame.width, accentColor: '#8d00c4' }}
      />
      <footer style={styles.footer}>
        <button style={styles.button} onClick={() => onDone(null)}>
          取消
        </button>
        <button style={styles.button} disabled={!scale} onClick={cut}>
          确定
        </button>
      </footer>
    </div>
  );
}

const styles = {
  screen: {
    height: '100%',
    display: 'flex',
    flexDirection: 'column',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 24,
    background: '#111',
    color: '#fff',
    font: '16px system-ui, sans-serif',
  },
  frame: {
    position: 'relative',
    boxShadow: '0 0 0 1px #fff',
    touchAction: 'none',
    cursor: 'move',
    textAlign: 'center',
    overflow: 'hidden',
  },
  picture: { position: 'absolute', left: '50%', top: '50%', userSelect: 'none' },
  footer: { width: frameWidth, display: 'flex', justifyContent: 'space-between' },
  button: { padding: '10px 16px', border: 0, background: 'none', color: 'inherit', font: 'inherit', cursor: 'pointer' },
} satisfies Record<string, CSSProperties>;
