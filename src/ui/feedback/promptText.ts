type TextPrompt = {
  title: string;
  message?: string;
  value?: string;
  action: string;
  onSubmit: (text: string) => void;
};

/**
 * Shows the system's text prompt; false where there is none and the caller has to open a sheet. Neither Android nor
 * browsers have a suitable one.
 */
export function promptText(_prompt: TextPrompt): boolean {
  return false;
}
