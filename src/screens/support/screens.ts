export { FaqDetail } from './FaqDetail';
export { FaqList } from './FaqList';
export { HaptikWebView } from './HaptikWebView';
export { SupportTicket } from './SupportTicket';
