import { build } from './build';

/** `npm start`: the app with its server and sample data. `PORT` and `DATA` choose the port and the data folder. */
build();
await import('../server/main');
