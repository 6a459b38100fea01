const PRIVATE_PARTS = [
  // Addresses of pages and files.
  /[a-z][\w+.-]*:\/\/[^\s"']+/gi,
  // E-mail addresses.
  /[^\s"']+@[^\s"']+\.[^\s"']+/g,
  // Paths, which may hold blanks.
  /(?<![^\s"'(:])(?:\/[^/\n"']+){2,}/g,
  // File names, whole where they are quoted.
  /(?:(?<=["'])[^"'\n]+|[^\s"']+)\.(?:pdf|csv|xlsx?|docx?|txt|html?|png|jpe?g|webp|hei[cf]|m4a|zip|apk)\b/gi,
];

/** The error as analytics may have it: libraries put addresses and the names of the user's files into messages. */
export function cleanError(error: unknown): Error {
  const { name, message, stack } = error instanceof Error ? error : new Error(String(error));
  const clean = new Error(withoutPrivateParts(message));
  clean.name = name;
  // It begins with the message, and goes on with places in our code.
  clean.stack = stack?.replace(message, () => clean.message);
  return clean;
}

function withoutPrivateParts(text: string): string {
  return PRIVATE_PARTS.reduce((rest, part) => rest.replace(part, '…'), text);
}
