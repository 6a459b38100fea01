import { spawn } from 'node:child_process';
import { forwardToDevices } from './androidDevices.ts';
import { buildGenerated } from './generated.ts';

/**
 * Starts the local service and the client: in a browser, or with `android` on a phone or an emulator.
 * With an address of a real service set, only the client.
 */

const SERVICE_PORT = '4700';

const onAndroid = process.argv[2] === 'android';
const client = onAndroid ? ['run:android', ...process.argv.slice(3)] : ['start', '--web'];

await buildGenerated();
const address = process.env.EXPO_PUBLIC_API_BASE;
const children = [
  ...(address === undefined ? [start('node', ['service/main.ts'], { PORT: SERVICE_PORT })] : []),
  start('expo', client, {
    // Expo would rewrite our tsconfig.
    EXPO_NO_TYPESCRIPT_SETUP: '1',
    ...(address === undefined && {
      EXPO_PUBLIC_TELEGRAM_PREFIX: `http://127.0.0.1:${SERVICE_PORT}/`,
    }),
    EXPO_PUBLIC_API_BASE:
      address ?? `http://${onAndroid ? '127.0.0.1' : 'localhost'}:${SERVICE_PORT}/api/v1`,
  }),
];
if (onAndroid && address === undefined) void forwardToDevices(SERVICE_PORT);

function start(command: string, args: string[], env: Record<string, string>) {
  const child = spawn(command, args, { env: { ...process.env, ...env }, stdio: 'inherit' });
  // One without the other is of no use.
  child.on('exit', (code) => {
    for (const other of children) if (other !== child) other.kill();
    process.exitCode = code ?? 0;
  });
  return child;
}

for (const signal of ['SIGINT', 'SIGTERM'] as const) {
  process.on(signal, () => children.forEach((child) => child.kill(signal)));
}
