export type Ticket = { id: number; from: string; title: string; details: string };

/** Tickets for the support desk, the newest first. */
export const tickets: Ticket[] = [];

const text = (value: unknown, longest: number) => (typeof value === 'string' ? value.slice(0, longest) : '');

/** Undefined if the ticket has no text, or no contact for an answer. */
export function fileTicket(fields: Record<string, unknown>): Ticket | undefined {
  const [title, details, from] = [text(fields.title, 100), text(fields.ticket_details, 2000), text(fields.email_id || fields.phone, 200)];
  if (!title || !details || !from) return undefined;
  tickets.unshift({ id: 70001 + tickets.length, from, title, details });
  return tickets[0];
}
