/** Signs the page in as a new shopper who has earlier orders. `details` are sent to the demo shop with her phone number. Returns her login token. */
export async function signIn(page, details = {}) {
  const answer = await page.request.post('/api/demo/shopper', { data: { phone: `7${`${Date.now()}`.slice(-9)}`, ...details } });
  const { token } = (await answer.json()).data;
  await page.addInitScript((login) => localStorage.setItem('token', login), token);
  return token;
}
