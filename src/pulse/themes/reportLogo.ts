/*
 * Lets the user pick one image as a report logo and returns it as base64 with its uri, after
 * checking its size. Cancelling is a normal result, while a missing encoding or too large a file
 * is thrown.
 */
import { pickImages } from '@/platform/files/pickers';

/**
 * 5,242,880 bytes. A file of exactly this size still passes, as the check is for more than the
 * limit.
 */
export const MAX_REPORT_LOGO_BYTES = 5 * 1024 * 1024;

export type ReportLogo = { base64: string; uri: string };

/**
 * A class of its own, so that callers can tell this case from other failures with instanceof.
 */
export class ReportLogoTooLargeError extends Error {}

/** Null when the user cancels. */
export async function pickReportLogo(): Promise<ReportLogo | null> {
  // The optional chaining and the index make a null result and an empty list end the same way, as
  // undefined.
  const image = (await pickImages({ limit: 1, base64: true }))?.[0];
  if (!image) return null;
  const { base64, uri, size = 0 } = image;
  if (!base64) throw new Error('image picker returned no base64');
  if (size > MAX_REPORT_LOGO_BYTES) throw new ReportLogoTooLargeError();
  return { base64, uri };
}
