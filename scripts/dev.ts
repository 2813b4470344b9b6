import { spawn } from 'node:child_process';

/** `npm run dev`: the app with fast refresh, against the local server. */
const port = process.env.PORT ?? '8080';
const app = process.env.APP_PORT ?? '8081';

const run = (command: string, args: string[], env: Record<string, string>) =>
  spawn(command, args, { stdio: 'inherit', env: { ...process.env, ...env } }).on('exit', (code) => process.exit(code ?? 0));

run('tsx', ['watch', 'server/main.ts'], { PORT: port, DEV_ORIGIN: `http://localhost:${app}` });
run('expo', ['start', '--web', '--port', app], { EXPO_PUBLIC_SERVER_URL: `http://localhost:${port}` });
