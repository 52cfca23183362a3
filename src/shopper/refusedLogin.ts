import { store } from '@/store';
import { showAlert } from '@/utils/toast';
import { LoginRefusal } from './account';
import { logout } from './logout';

/** Call it when the secondary profile fails to load. If the login is no longer valid, it signs the shopper out and shows the reason once. */
export function endRefusedLogin(error: unknown): void {
  if (!(error instanceof LoginRefusal) || Object.keys(store.getState().settings.userProfile ?? {}).length === 0) return;
  logout();
  showAlert(error.message);
}
