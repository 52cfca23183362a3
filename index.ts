// A browser loads all that is imported from here before it shows anything. So this code and the sign-in import a component
// from its own file: the index of its folder would bring the whole folder.
import '@/shell/silence';
import { registerRootComponent } from 'expo';
import '@/platform/screenCode';
import { scriptUpdates } from '@/platform/vendors/scriptUpdates';
import { RuvoApp } from '@/shell/RuvoApp';

registerRootComponent(scriptUpdates.wrap(RuvoApp));
