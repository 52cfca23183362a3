// A browser loads everything that is imported from here before it shows anything. So this file and the sign-in import a
// component from its own file, as the folder's index would load the whole folder.
import '@/shell/silence';
import { registerRootComponent } from 'expo';
import '@/platform/screenCode';
import { scriptUpdates } from '@/platform/vendors/scriptUpdates';
import { RuvoApp } from '@/shell/RuvoApp';

registerRootComponent(scriptUpdates.wrap(RuvoApp));
