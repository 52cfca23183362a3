// An app of its own, with the demo shop's pieces and pages in it: it starts as the app does.
process.env.APP_ENTRY = 'gallery';
await import('./start.mjs');
