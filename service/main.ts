import { startService } from './start.ts';

/** The local service for `npm start`. */
const { url, control } = await startService({
  port: Number(process.env.PORT ?? 4700),
  onCode: (email, code) => console.log(`\n  Sign-in code for ${email}: ${code}\n`),
});

console.log(`The local service listens on ${url}.`);
console.log(`Sign in as ${control.user.email}; the code will appear here.`);
