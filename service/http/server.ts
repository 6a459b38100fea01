/*
 * Answers requests under the API base with JSON or files, and other addresses from a static
 * folder. For an API call, handle reads the body, logs it, takes the injected faults, finds the
 * route, calls beforeHandler and then the route's handler, in that order. What is thrown on the
 * way becomes an error reply in a single catch. The log array is shared by handle, which adds to
 * it, and the functions returned by createHttpServer, which filter and empty it.
 */
import { randomUUID } from 'node:crypto';
import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http';
import { setTimeout as wait } from 'node:timers/promises';
import { requestLanguage, say, type Language } from '../language.ts';
import type { Clock } from '../world/clock.ts';
import { badRequest, Failure } from './failure.ts';
import { matchesRequest, type Fault, type Faults, type Requests } from './faults.ts';
import { Fields } from './fields.ts';
import { readForm } from './multipart.ts';
import { FileReply, findRoute, type Route, type UploadedFile } from './routes.ts';
import { staticFile } from './staticFiles.ts';

const API = '/api/v1';

/** A received request, for tests to assert on. */
export type LoggedRequest = {
  method: string;
  /** The path below the API base, with its query. */
  path: string;
  body: unknown;
  language: Language;
  signed: boolean;
};

type Options = {
  routes: Route[];
  faults: Faults;
  /** The person behind an Authorization header; throws when it is missing or expired. */
  personOf(authorization: string | undefined): string;
  /** Runs before every endpoint. */
  beforeHandler(): void;
  staticDir: string | undefined;
  clock: Clock;
};

export function createHttpServer(options: Options) {
  const requestLog: LoggedRequest[] = [];
  const server = createServer((request, response) => {
    // What arrives here was thrown outside the try in handle or inside its catch block. The
    // headers may already be out by then, so the connection is closed and no error reply is
    // attempted.
    handle(options, requestLog, request, response).catch((error: unknown) => {
      console.error(error);
      response.destroy();
    });
  });
  // A walk shares its thread with the service. After a long compile, the idle timer would close a connection just as
  // the app reuses it, and a download, which is not retried, would fail.
  server.keepAliveTimeout = 0;
  return {
    server,
    requests: (which: Requests = '') =>
      requestLog.filter(({ method, path }) => matchesRequest(which, `${method} ${path}`)),
    // Empties the array in place, because the request callback keeps pushing to this same one.
    forgetRequests: () => void requestLog.splice(0),
  };
}

/** Listens on the loopback address only; port 0 takes a free one. */
export async function listen(server: Server, port: number): Promise<number> {
  await new Promise<void>((resolve, reject) => {
    // A port in use is reported by the error event and not thrown by listen, so without this
    // listener the promise would never settle and the process would crash.
    server.once('error', reject).listen(port, '127.0.0.1', resolve);
  });
  const address = server.address();
  return typeof address === 'object' && address ? address.port : port;
}

async function handle(
  options: Options,
  requestLog: LoggedRequest[],
  request: IncomingMessage,
  response: ServerResponse,
) {
  const { pathname, search, searchParams } = new URL(request.url ?? '/', 'http://service');
  const method = request.method ?? 'GET';
  // Comes before the first return so that preflights, pages and error replies carry these headers
  // too; writeHead later merges with them.
  allowLocalPages(request, response);
  if (method === 'OPTIONS') return void response.writeHead(204).end();
  if (!pathname.startsWith(`${API}/`)) {
    return sendPage(options.staticDir, method, pathname, response);
  }

  // "/api/v1/orgs?x=1" gives "/orgs" here: the leading slash stays, and the query is added back
  // only for the log and the faults.
  const path = pathname.slice(API.length);
  const language = requestLanguage(request.headers['accept-language']);
  const { authorization } = request.headers;
  response.setHeader('X-Request-Id', randomUUID());
  // Node would fill in the real time by itself; this gives the client the time of the service's
  // clock, which tests can move.
  response.setHeader('Date', new Date(options.clock.ms()).toUTCString());
  try {
    // Inside the try, so that an unreadable body gets an error reply. It throws before the push
    // below, so such a request is not in the log.
    const { body, files } = await readBody(request);
    // Tells only that the header was sent. Whether it is accepted is decided later by personOf,
    // and only for routes that are not open.
    const signed = authorization !== undefined;
    requestLog.push({ method, path: path + search, body, language, signed });
    // Faults are matched on the same text as the log filter, and before the route is looked up, so
    // a fault can also answer for a path that has no route.
    const faults = options.faults.take(`${method} ${path}${search}`);
    if (await applyFaults(faults, response)) return;
    // The handler still runs for this kind, so its effects stay and only the reply is lost. If the
    // handler throws, the client does get the error reply.
    const isReplyLost = faults.some(({ kind }) => kind === 'unanswered');
    const { route, params } = findRoute(options.routes, method, path);
    options.beforeHandler();
    const call = {
      param: (name: string) => params.get(name) ?? '',
      query: searchParams,
      body: new Fields(body),
      files,
      headers: request.headers,
      language,
    };
    // personOf runs while the argument is built, so a rejected header throws before the handler
    // starts, though after beforeHandler.
    const result = await (route.open
      ? route.handler(call)
      : route.handler({ ...call, personId: options.personOf(authorization) }));
    if (isReplyLost) return void loseReply(response);
    if (result instanceof FileReply) return sendFile(response, result.status, result);
    // JSON leaves out undefined values; null keeps the data key in the reply when a handler
    // returns nothing.
    sendJson(response, 200, { status: 'OK', data: result ?? null });
  } catch (error) {
    if (!request.complete) return; // The client disconnected mid-request.
    if (!(error instanceof Failure)) {
      console.error(`${method} ${path}`, error);
      return sendJson(response, 500, { status: 'ERROR', code: 'INTERNAL_SERVER_ERROR' });
    }
    const { code, status, data } = error;
    const message = say(error.text, language);
    sendJson(response, status, { status: 'ERROR', code, message, data });
  }
}

/** Applies injected faults; true when the handler must not run. */
async function applyFaults(faults: Fault[], response: ServerResponse): Promise<boolean> {
  // Faults apply in list order. A slow one followed by a refusal waits first and then sends the
  // error; whatever comes after the refusal is skipped.
  for (const fault of faults) {
    if (fault.kind === 'slow') {
      // Without a reference, a pending delay does not keep the process alive.
      await wait(fault.ms, null, { ref: false });
      continue;
    }
    if (fault.kind === 'held') {
      await fault.until;
      continue;
    }
    if (fault.kind === 'unanswered') continue;
    if (fault.kind === 'cut') response.destroy();
    if (fault.kind === 'garbled') sendJson(response, 200, { status: 'OK', data: fault.data });
    if (fault.kind === 'gateway') {
      sendFile(response, fault.status, new FileReply(Buffer.from('<html>'), 'text/html'));
    }
    if (fault.kind === 'refuse') {
      const { code = 'INTERNAL_SERVER_ERROR', status = 500, message = '', data } = fault.refusal;
      sendJson(response, status, { status: 'ERROR', code, message, data });
    }
    // Reached once the reply has been sent or cut, so the caller must not write to the response
    // again.
    return true;
  }
  return false;
}

/** Breaks off after the headers: without any, a browser would send the request again by itself. */
function loseReply(response: ServerResponse) {
  // Announces 100 bytes but sends one, so the client sees a reply that broke off. Destroying in
  // the write callback lets that byte and the headers leave first.
  response.writeHead(200, { 'Content-Type': 'application/json', 'Content-Length': 100 });
  response.write('{', () => response.destroy());
}

/** CORS for localhost, so that `npm start` can serve the client from another port. */
function allowLocalPages(request: IncomingMessage, response: ServerResponse) {
  const { origin } = request.headers;
  // The pattern is anchored at both ends: localhost with any port matches, a longer host name that
  // begins with localhost does not.
  if (!origin || !/^https?:\/\/(localhost|127\.0\.0\.1|\[::1\])(:\d+)?$/.test(origin)) return;
  response.setHeader('Access-Control-Allow-Origin', origin);
  response.setHeader('Access-Control-Allow-Methods', 'GET, POST, PUT, PATCH, DELETE');
  response.setHeader(
    'Access-Control-Allow-Headers',
    'Authorization, Content-Type, Accept-Language',
  );
  response.setHeader('Access-Control-Expose-Headers', 'Date, X-Request-Id');
  response.setHeader('Access-Control-Max-Age', '600');
  response.setHeader('Vary', 'Origin');
}

async function readBody(request: IncomingMessage) {
  const chunks: Buffer[] = [];
  for await (const chunk of request) chunks.push(chunk);
  // Joined before decoding, since a character of several bytes may be split between two chunks.
  const bytes = Buffer.concat(chunks);
  const type = request.headers['content-type'] ?? '';
  // Compared by prefix because the header goes on with the boundary, which readForm needs as well.
  if (type.startsWith('multipart/')) {
    const form = readForm(bytes, type);
    if (!form) throw badRequest('form');
    return { body: form.texts, files: form.files };
  }
  const files = new Map<string, UploadedFile>();
  if (type === 'application/octet-stream') {
    files.set('file', { name: '', type, bytes });
    return { body: null, files };
  }
  // An empty body becomes null; JSON.parse would throw on it and turn a plain GET into a bad
  // request.
  return { body: bytes.length > 0 ? parseJson(bytes.toString()) : null, files };
}

function parseJson(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    // A SyntaxError would be answered with status 500, as it is not a Failure.
    throw badRequest('body');
  }
}

async function sendPage(
  staticDir: string | undefined,
  method: string,
  address: string,
  response: ServerResponse,
) {
  const page = method === 'GET' && staticDir ? await staticFile(staticDir, address) : null;
  if (!page) return void response.writeHead(404).end();
  // These file names are content-hashed, so browsers may cache them forever.
  const immutable = /^\/(_expo|assets)\//.test(address);
  // With no-cache a browser may store the page but has to ask again before using it.
  response.setHeader(
    'Cache-Control',
    immutable ? 'public, max-age=31536000, immutable' : 'no-cache',
  );
  // Embedded pages begin in this one; the empty list keeps the browser from connecting anywhere for them.
  if (immutable && address.endsWith('.html')) response.setHeader('Connection-Allowlist', '()');
  sendFile(response, 200, page);
}

function sendJson(response: ServerResponse, status: number, body: unknown) {
  response.setHeader('Cache-Control', 'no-store');
  sendFile(response, status, new FileReply(Buffer.from(JSON.stringify(body)), 'application/json'));
}

function sendFile(response: ServerResponse, status: number, { bytes, type }: FileReply) {
  // The length counts bytes, not characters: a Cyrillic letter takes two in UTF-8.
  response.writeHead(status, { 'Content-Type': type, 'Content-Length': bytes.length });
  response.end(bytes);
}
