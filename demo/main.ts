import { shopServer, ok, type Routes } from './http';

const port = Number(process.env.DEMO_PORT ?? 4100);

const routes: Routes = {
  'GET v2/appKeys': () => ok({}),
};

shopServer(routes).listen(port, () => console.log(`The demo shop answers at http://localhost:${port}/`));
