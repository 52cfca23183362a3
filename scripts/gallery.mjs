// The gallery is a separate app that also needs the demo shop, so it starts in the same way as the app.
process.env.APP_ENTRY = 'gallery';
await import('./start.mjs');
