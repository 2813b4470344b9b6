import { build } from './build';

/** `npm start`: the app with its server and sample data. `PORT` and `DATA` choose the port and the data folder. */
await build();
await import('../server/main');
