import type { IncomingHttpHeaders } from 'node:http';
import type { Language } from '../language.ts';
import { Failure } from './failure.ts';
import type { Fields } from './fields.ts';

export type UploadedFile = { name: string; type: string; bytes: Buffer };

/** The request as a handler sees it. */
export type OpenCall = {
  /** A path parameter. */
  param(name: string): string;
  query: URLSearchParams;
  body: Fields;
  files: Map<string, UploadedFile>;
  headers: IncomingHttpHeaders;
  language: Language;
};

export type Call = OpenCall & { personId: string };

/** What one of the client's API functions resolves with, for a reply whose type has no name. */
export type Reply<Request extends (...args: never[]) => unknown> = Awaited<ReturnType<Request>>;

/** A raw response instead of the JSON envelope: an image or a page. */
export class FileReply {
  readonly bytes: Buffer;
  readonly type: string;
  readonly status: number;

  constructor(bytes: Buffer, type: string, status = 200) {
    this.status = status;
    this.bytes = bytes;
    this.type = type;
  }
}

export type Route = { method: string; parts: string[] } & (
  | { open: true; handler: (call: OpenCall) => unknown }
  | { open: false; handler: (call: Call) => unknown }
);

/** An endpoint for signed-in callers; the pattern reads like "GET /orgs/:org/points". */
export function route(pattern: string, handler: (call: Call) => unknown): Route {
  return { ...read(pattern), open: false, handler };
}

/** An endpoint that needs no session. */
export function openRoute(pattern: string, handler: (call: OpenCall) => unknown): Route {
  return { ...read(pattern), open: true, handler };
}

function read(pattern: string) {
  const [method = '', path = ''] = pattern.split(' ');
  return { method, parts: path.split('/') };
}

export type Match = { route: Route; params: Map<string, string> };

/** The route for a request; of two that match, the one with fewer parameters. */
export function findRoute(routes: Route[], method: string, path: string): Match {
  const segments = path.split('/').map(decodeURIComponent);
  const matching = routes
    .filter((route) => route.method === method && matches(route.parts, segments))
    .sort((a, b) => placeholders(a.parts) - placeholders(b.parts));
  const [found] = matching;
  if (!found) {
    throw new Failure('NOT_SUPPORTED', 404, {
      ru: `Тестовый сервис этого пока не умеет: ${method} ${path}`,
      en: `The local service cannot do this yet: ${method} ${path}`,
    });
  }
  const named = found.parts.flatMap((part, index): [string, string][] =>
    part.startsWith(':') ? [[part.slice(1), segments[index] ?? '']] : [],
  );
  return { route: found, params: new Map(named) };
}

function matches(parts: string[], segments: string[]): boolean {
  return (
    parts.length === segments.length &&
    parts.every((part, index) => part.startsWith(':') || part === segments[index])
  );
}

const placeholders = (parts: string[]) => parts.filter((part) => part.startsWith(':')).length;
