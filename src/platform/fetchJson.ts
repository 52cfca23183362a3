/** Loads a JSON file from any server but the shop's backend. Rejects on an error status, and after a time limit. */
export async function fetchJson<Content>(address: string, timeoutMs = 20_000): Promise<Content> {
  const cancel = new AbortController();
  const timer = setTimeout(() => cancel.abort(), timeoutMs);
  try {
    const response = await fetch(address, { signal: cancel.signal });
    if (!response.ok) throw new Error(`The server answered ${response.status}`);
    return await response.json();
  } finally {
    clearTimeout(timer);
  }
}
