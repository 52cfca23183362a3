import { settings } from '@/config/settings';
import type { FaqEntry, Id } from '@/records';
import { getResponse, postWithHeaders } from './client';

const getKaptureHeaders = () => getResponse<Record<string, string>>('apps/kaptureHeaders');

/** The support desk is an outside service, so it never gets the backend's headers. Callers check `status` or `message` themselves. */
export const SupportDeskApi = {
  getKaptureHeaders,

  /** Each ticket needs new headers from the backend. */
  async addTicket(title: string, ticket_details: string, customer_name: string | undefined, email_id: string, phone: string | undefined) {
    const { data: answer } = await getKaptureHeaders();
    return postWithHeaders<{ status?: string; ticket_id?: Id }>(
      `${settings.kaptureBaseUrl}/add-ticket-from-other-source.html/v.2.0`,
      { title, ticket_details, due_date: '', customer_name, phone, email_id, disposition: 'Mobile App' },
      answer.data ?? {},
    );
  },

  getFaqContent: (category_id: Id | undefined) =>
    postWithHeaders<{ message?: { contents?: FaqEntry[] } }>(
      `${settings.kaptureBaseUrl}/get-faq-contents.html`,
      [
        {
          start_date: '2021-03-01',
          end_date: '2023-03-31',
          employee_id: settings.kaptureFaqEmployeeId,
          category_id,
          start_index: '0',
          end_index: '20',
        },
      ],
      { Authorization: `Basic ${settings.kaptureFaqAuth}` },
    ),
};
