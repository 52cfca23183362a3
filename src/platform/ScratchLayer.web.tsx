import { useEffect, useRef, useState, type PointerEvent } from 'react';
import { View } from 'react-native';
import { BRUSH, scratchCount, type Point, type ScratchLayerProps } from './scratching';

const SHEET = { display: 'block', width: '100%', height: '100%', cursor: 'grab', touchAction: 'none' } as const;

/** Hides what is below it until a finger or a mouse scratches it off. */
export function ScratchLayer({ width, height, colors: [from, to], ink, inkColor, picture, label, onScratch, style }: ScratchLayerProps) {
  const sheet = useRef<HTMLCanvasElement>(null);
  const [count] = useState(() => scratchCount(width, height));
  const last = useRef<Point>(null);

  useEffect(() => {
    const pen = sheet.current?.getContext('2d');
    if (!pen) return;
    const sharpness = window.devicePixelRatio || 1;
    // Setting the size also clears the canvas.
    pen.canvas.width = width * sharpness;
    pen.canvas.height = height * sharpness;
    pen.scale(sharpness, sharpness);
    const colors = pen.createLinearGradient(0, 0, width, height);
    colors.addColorStop(0, from);
    colors.addColorStop(1, to);
    pen.fillStyle = colors;
    pen.fillRect(0, 0, width, height);
    pen.fillStyle = inkColor;
    pen.fill(new Path2D(ink));
    pen.globalCompositeOperation = 'destination-out';
    pen.lineWidth = BRUSH;
    pen.lineCap = 'round';
    if (!picture) return;
    const cover = new Image();
    cover.onload = () => {
      // Drawn only where the layer still is, so that a picture that loads late doesn't cover scratched places again.
      pen.globalCompositeOperation = 'source-atop';
      pen.drawImage(cover, 0, 0, width, height);
      pen.globalCompositeOperation = 'destination-out';
    };
    cover.src = picture;
    return () => void (cover.onload = null);
  }, [width, height, from, to, ink, inkColor, picture]);

  const scratch = ({ nativeEvent }: PointerEvent<HTMLCanvasElement>) => {
    const pen = sheet.current?.getContext('2d');
    if (!last.current || !pen) return;
    const point: Point = [nativeEvent.offsetX, nativeEvent.offsetY];
    const before = last.current;
    last.current = point;
    pen.beginPath();
    pen.moveTo(...before);
    pen.lineTo(...point);
    pen.stroke();
    onScratch(count(before, point));
  };

  return (
    <View style={[style, { width, height }]}>
      <canvas
        ref={sheet}
        role="button"
        aria-label={label}
        tabIndex={0}
        onKeyDown={(event) => {
          if (event.key !== 'Enter' && event.key !== ' ') return;
          // The layer disappears at once, and the same key press must not press the button that gets the focus next.
          event.preventDefault();
          onScratch(100);
        }}
        onPointerDown={(event) => {
          event.currentTarget.setPointerCapture(event.pointerId);
          last.current = [event.nativeEvent.offsetX, event.nativeEvent.offsetY];
          scratch(event);
        }}
        onPointerMove={scratch}
        onPointerUp={() => (last.current = null)}
        onPointerCancel={() => (last.current = null)}
        style={SHEET}
      />
    </View>
  );
}
