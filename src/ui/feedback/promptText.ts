type TextPrompt = {
  title: string;
  message?: string;
  value?: string;
  action: string;
  onSubmit: (text: string) => void;
};

/**
 * Asks for a line of text in the system's own prompt; false where there is none and the caller has to open a
 * sheet for it. Neither Android nor browsers have one that fits.
 */
export function promptText(_prompt: TextPrompt): boolean {
  return false;
}
