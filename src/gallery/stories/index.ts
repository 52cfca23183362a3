import type { Stories } from '../story';
import { alerts } from './alerts';
import { buttons } from './buttons';
import { choices } from './choices';
import { display } from './display';
import { headers } from './headers';
import { inputs } from './inputs';
import { loaders } from './loaders';
import { navigation } from './navigation';
import { pictures } from './pictures';
import { products } from './products';
import { timers } from './timers';

export const families = { buttons, inputs, choices, alerts, loaders, headers, navigation, pictures, timers, display, products } satisfies Record<string, Stories>;

export type Family = keyof typeof families;
