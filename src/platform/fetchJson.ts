/** A JSON file from anywhere but the shop's interface. Rejects on an error's page, and when it hasn't come in time. */
export async function fetchJson<Content>(address: string, patienceMs = 20_000): Promise<Content> {
  const cancel = new AbortController();
  const timer = setTimeout(() => cancel.abort(), patienceMs);
  try {
    const response = await fetch(address, { signal: cancel.signal });
    if (!response.ok) throw new Error(`The server answered ${response.status}`);
    return await response.json();
  } finally {
    clearTimeout(timer);
  }
}
