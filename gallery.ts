/*
 * Registers the gallery as the root component, after `screenCode` has been loaded.
 */
import { registerRootComponent } from 'expo';
import '@/platform/screenCode';
import { Gallery } from './src/gallery/Gallery';

registerRootComponent(Gallery);
