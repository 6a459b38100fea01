import type { IncomingHttpHeaders } from 'node:http';
import type { Language } from '../language.ts';
import { Failure } from './failure.ts';
import type { Fields } from './fields.ts';

export type UploadedFile = { name: string; type: string; bytes: Buffer };

/** What an endpoint learns of the request that it answers. */
export type OpenCall = {
  /** A part of the path, by its name in the pattern. */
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

/** An answer that is no envelope: a picture or a page. */
export class FileReply {
  readonly bytes: Buffer;
  readonly type: string;

  constructor(bytes: Buffer, type: string) {
    this.bytes = bytes;
    this.type = type;
  }
}

export type Route = { method: string; parts: string[] } & (
  | { open: true; answer: (call: OpenCall) => unknown }
  | { open: false; answer: (call: Call) => unknown }
);

/** An endpoint for signed-in callers; the pattern reads like "GET /orgs/:org/points". */
export function route(pattern: string, answer: (call: Call) => unknown): Route {
  return { ...read(pattern), open: false, answer };
}

/** An endpoint that needs no session. */
export function openRoute(pattern: string, answer: (call: OpenCall) => unknown): Route {
  return { ...read(pattern), open: true, answer };
}

function read(pattern: string) {
  const [method = '', path = ''] = pattern.split(' ');
  return { method, parts: path.split('/') };
}

export type Match = { route: Route; params: Map<string, string> };

/** The endpoint for a request; of two that fit, the one that names more of the path. */
export function findRoute(routes: Route[], method: string, path: string): Match {
  const asked = path.split('/').map(decodeURIComponent);
  const fitting = routes
    .filter((route) => route.method === method && fits(route.parts, asked))
    .sort((a, b) => placeholders(a.parts) - placeholders(b.parts));
  const [found] = fitting;
  if (!found) {
    throw new Failure('NOT_SUPPORTED', 404, {
      ru: `Тестовый сервис этого пока не умеет: ${method} ${path}`,
      en: `The local service cannot do this yet: ${method} ${path}`,
    });
  }
  const named = found.parts.flatMap((part, place): [string, string][] =>
    part.startsWith(':') ? [[part.slice(1), asked[place] ?? '']] : [],
  );
  return { route: found, params: new Map(named) };
}

function fits(parts: string[], asked: string[]): boolean {
  return (
    parts.length === asked.length &&
    parts.every((part, place) => part.startsWith(':') || part === asked[place])
  );
}

const placeholders = (parts: string[]) => parts.filter((part) => part.startsWith(':')).length;
