import type { Stories } from '../story';
import { alerts } from './alerts';
import { buttons } from './buttons';
import { choices } from './choices';
import { inputs } from './inputs';
import { loaders } from './loaders';

export const families = { buttons, inputs, choices, alerts, loaders } satisfies Record<string, Stories>;

export type Family = keyof typeof families;
