import { freePort, install, start } from './tools.mjs';

install();

const port = String(await freePort(Number(process.env.PORT ?? 8090)));
const gallery = start('expo', ['start', '--web', '--port', port], { env: { APP_ENTRY: 'gallery' } });
gallery.on('close', (code) => process.exit(code ?? 0));

console.log(`\n  Every component in each of its looks:   http://localhost:${port}\n`);
