/*
 * Checks what `pgConnection` sends for a complete form and that one bad field is enough to get
 * null.
 */
import { EMPTY_PG_FORM, pgConnection } from './pgForm';

const filled = {
  ...EMPTY_PG_FORM,
  host: ' db.example ',
  database: 'shop',
  user: 'ro',
  password: ' p ',
};

test('trims everything but the password, and encrypts by default', () => {
  expect(pgConnection(filled)).toEqual({
    config: { host: 'db.example', port: 5432, database: 'shop', ssl_mode: 'require' },
    credentials: { user: 'ro', password: ' p ' },
  });
});

// Ports 0 and 65536 lie just outside the range. `1e3` fails the digits-only check, although
// `Number` would read it as 1000.
test.each([
  { host: ' ' },
  { password: '' },
  { port: '' },
  { port: '0' },
  { port: '65536' },
  { port: '1e3' },
])('has nothing to send with %j', (change) => {
  expect(pgConnection({ ...filled, ...change })).toBeNull();
});
