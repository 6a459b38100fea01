/** With single spaces in place of line breaks and other white space, and none around it. */
export const oneLine = (text: string | null | undefined) => text?.replace(/\s+/g, ' ').trim() ?? '';
