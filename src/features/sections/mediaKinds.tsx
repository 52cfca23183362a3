import { tiles, type Kind } from './kindInputs';
import { VideoComponent } from './VideoComponent';
import { WebviewStrip } from './WebviewStrip';

// The kinds that need a player or a web view.

export const Video: Kind = (props) => <VideoComponent {...tiles(props)} />;

export const WebStrip: Kind = ({ section: { collection_id: url }, sectionIndex, host }) =>
  typeof url === 'string' && url !== '' && <WebviewStrip key={url} url={url} testID={`${host.pageName}_${sectionIndex}_webview`} />;
