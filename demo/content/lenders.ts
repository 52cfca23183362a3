import { OUTCOMES } from '../../src/features/payments/standIn/outcomes';

const page = (body: string) => `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>Pay-later stand-in</title>
<style>
  body { display: grid; gap: 10px; margin: 20px; font: 15px/1.4 system-ui, sans-serif; color: #1E1F20; }
  h1 { display: flex; justify-content: space-between; margin: 0; font-size: 20px; }
  p { margin: 0; padding: 12px; border-radius: 8px; background: #FEF4E6; font-size: 13px; }
  button { display: grid; padding: 10px 16px; border: 1px solid #E0E0E0; border-radius: 8px; background: none; color: inherit; font: inherit; text-align: left; cursor: pointer; }
  button[value=paid] { border-color: #1E1F20; background: #1E1F20; color: white; }
</style>
${body}`;

/** Stands in for Simpl's or Sezzle's own page. Like that, it leads to an address that contains the result. */
export const lenderPage = ({ id, amount, gateway }: { id: string; amount: number; gateway: string }) =>
  page(`<h1>${gateway} stand-in <span>₹${amount.toLocaleString('en-IN')}</span></h1>
<p>This is no real payment, and no money moves. Choose what the demo shop is told.</p>
${OUTCOMES.map(([outcome, name, meaning]) => `<button value="${outcome}" aria-label="${name}"><b>${name}</b><small>${meaning}</small></button>`).join('')}
<script>
  for (const button of document.querySelectorAll('button')) button.onclick = async () => {
    if (button.value === 'cancel') return location.replace('failure');
    await fetch('../pay', { method: 'POST', body: JSON.stringify({ temp_order_id: '${id}', outcome: button.value }) });
    location.replace('success');
  };
</script>`);

/** The page sends its own address to the app, which in a browser can't read the address of another origin's frame. */
export const lenderResultPage = page(`<p>You can go back to the shop.</p><script>parent.postMessage(location.href, '*')</script>`);
