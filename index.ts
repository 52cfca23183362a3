import '@/shell/silence';
import { registerRootComponent } from 'expo';
import '@/platform/screenCode';
import { scriptUpdates } from '@/platform/vendors/scriptUpdates';
import { RuvoApp } from '@/shell/RuvoApp';

registerRootComponent(scriptUpdates.wrap(RuvoApp));
