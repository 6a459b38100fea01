/*
 * Defines the error that handlers throw to refuse a request, with shortcuts for the common
 * refusals.
 */
import type { Phrase } from '../language.ts';

/** An error response: its code, HTTP status, user-facing message and optional details. */
export class Failure extends Error {
  readonly code: string;
  readonly status: number;
  readonly text: Phrase;
  readonly data: unknown;

  constructor(code: string, status: number, text: Phrase, data?: unknown) {
    // The code doubles as the Error message, so logs and stack traces show it; the user-facing
    // words are in text.
    super(code);
    this.code = code;
    this.status = status;
    this.text = text;
    this.data = data;
  }
}

export const notFound = (code: string) =>
  new Failure(code, 404, { ru: 'Такого здесь больше нет', en: 'This is no longer here' });

export const notAllowed = () =>
  new Failure('PERMISSION_DENIED', 403, {
    ru: 'Вашей роли это недоступно',
    en: 'Your role does not allow this',
  });

/**
 * Covers absent and invalid fields alike, and names the field in the message.
 */
export const badRequest = (field: string) =>
  new Failure('VALIDATION_ERROR', 422, {
    ru: `Не хватает поля: ${field}`,
    en: `Missing or wrong: ${field}`,
  });
