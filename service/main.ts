/*
 * Starts the service on the port from the environment, or on 4700, and prints its address and
 * sign-in codes to the console.
 */
import { startService } from './start.ts';

/** The local service for `npm start`. */
const port = Number(process.env.PORT ?? 4700);

try {
  const { url, control } = await startService({
    port,
    onCode: (email, code) => console.log(`\n  Sign-in code for ${email}: ${code}\n`),
  });
  console.log(`The local service listens on ${url}.`);
  console.log(`Sign in as ${control.user.email}; the code will appear here.`);
} catch (error) {
  const taken = error instanceof Error && 'code' in error && error.code === 'EADDRINUSE';
  console.error(taken ? `Port ${port} is in use. Does the local service run already?` : error);
  // Unlike process.exit, this lets pending output be written first.
  process.exitCode = 1;
}
