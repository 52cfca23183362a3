/*
 * Edits the shared REMOTE_CONFIG object in place and shows its values beside the built-in ones.
 * Setting a key adds or overwrites it, and unsetting deletes it, so a key that is absent here is
 * one left to its built-in value.
 */
import { REMOTE_CONFIG_DEFAULTS } from '../../src/config/remoteDefaults';
import { REMOTE_CONFIG } from '../content/statics';
import { ok, refuse } from '../http';
import type { Panel } from './panel';

/**
 * Values become text, as a Cell can't hold a boolean. A Map has no inherited keys, so looking up
 * "constructor" finds nothing.
 */
const builtIn = new Map(Object.entries(REMOTE_CONFIG_DEFAULTS).map(([key, value]) => [key, String(value)]));

export const remoteConfigPanel: Panel = {
  title: 'Remote configuration',
  note: 'The app takes these when it starts; a release build asks at most once a minute.',
  table: {
    columns: ['Key', 'Value', 'Built in'],
    rows: () => Object.entries(REMOTE_CONFIG).map(([key, value]) => [key, value, builtIn.get(key) ?? '']),
  },
  actions: {
    set: {
      button: 'Set',
      fields: [
        { name: 'key', label: 'Key', suggestions: () => [...builtIn.keys()].sort() },
        { name: 'value', label: 'Value', suggestions: () => ['yes', 'no', 'default'] },
      ],
      run({ key, value }) {
        // The first sign must be a letter: "show_fomo" passes, while "9a" and "__proto__" don't. A
        // key without a built-in value is accepted too.
        if (!/^[a-z]\w*$/i.test(key)) return refuse('A key is made of letters, digits and “_”');
        REMOTE_CONFIG[key] = value;
        return ok(null, `${key} is now “${value}”`);
      },
    },
    unset: {
      button: 'Back to built in',
      fields: [{ name: 'key', label: 'Key', choices: () => Object.keys(REMOTE_CONFIG) }],
      run({ key }) {
        // Only own keys count, so an inherited name such as "toString" is refused.
        if (!Object.hasOwn(REMOTE_CONFIG, key)) return refuse('This key is not set');
        delete REMOTE_CONFIG[key];
        return ok(null, `${key} has its built-in value again`);
      },
    },
  },
};
