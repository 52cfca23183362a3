export { FaqDetail } from './FaqDetail';
export { FaqList } from './FaqList';
export { HaptikWebView } from './HaptikWebView';
export { Support } from './Support';
export { SupportTicket } from './SupportTicket';
