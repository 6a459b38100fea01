/** Every other page is opened from "root" and returns to it. */
export type SheetPage = 'root' | 'data' | 'time' | 'recipients' | 'avatar' | 'example' | 'theme';
