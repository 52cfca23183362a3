import { useEffect, useEffectEvent, useRef } from 'react';
import type { HtmlFrameProps } from './HtmlFrame';

/** The page may only run scripts. It must not read the login token, as it could with the app's origin, open windows or replace the app. */
const SANDBOX = 'allow-scripts';

export function HtmlFrame({ html, title, height, onMessage }: HtmlFrameProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const receive = useEffectEvent(({ source, data }: MessageEvent) => {
    if (source !== null && source === frame.current?.contentWindow && typeof data === 'string') onMessage(data);
  });
  useEffect(() => {
    window.addEventListener('message', receive);
    return () => window.removeEventListener('message', receive);
  }, []);

  return (
    <iframe
      // A new frame for each page, as a new page in the same frame would add an entry to the browser's history.
      key={html}
      ref={frame}
      srcDoc={html}
      title={title}
      sandbox={SANDBOX}
      referrerPolicy="no-referrer"
      scrolling="no"
      style={{ flex: 'none', width: '100%', height, border: 0, backgroundColor: 'white' }}
    />
  );
}
