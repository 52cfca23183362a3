export { SearchComponentDisplay } from './SearchComponentDisplay';
export { VoiceModal } from './VoiceModal';
