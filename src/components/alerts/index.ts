export { Confirm } from './Confirm';
export { CustomAlertComponent, customActionAlert } from './CustomAlert';
export { CustomToast } from './CustomToast';
export { basicCallToActionAlert, basicCallToActionAlertSingle, showDisplayAlert } from './dialogs';
export { ErrorBoundary } from './ErrorBoundary';
export { ToastLayer } from './ToastLayer';
