import { registerRootComponent } from 'expo';
import { Gallery } from './src/gallery/Gallery';

registerRootComponent(Gallery);
