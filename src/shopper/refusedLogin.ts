import { store } from '@/store';
import { showAlert } from '@/utils/toast';
import { LoginRefusal } from './account';
import { logout } from './logout';

/** For a failed read of the secondary profile: a login that the shop no longer accepts ends, and says so once. */
export function endRefusedLogin(error: unknown): void {
  if (!(error instanceof LoginRefusal) || Object.keys(store.getState().settings.userProfile ?? {}).length === 0) return;
  logout();
  showAlert(error.message);
}
