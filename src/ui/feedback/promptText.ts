type TextPrompt = {
  title: string;
  message?: string;
  value?: string;
  action: string;
  onSubmit: (text: string) => void;
};

/**
 * Shows the system's text prompt; false where there is none and the caller has to open a sheet.
 *
 * @public Neither Android nor browsers have a suitable prompt, so our callers open `RenameSheet` at once.
 */
export function promptText(_prompt: TextPrompt): boolean {
  return false;
}
