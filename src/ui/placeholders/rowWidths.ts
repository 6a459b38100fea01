/** The title and caption bars of the three rows in a management list's skeleton. */
export const ROW_WIDTHS = [
  { title: '48%', caption: '30%' },
  { title: '62%', caption: '38%' },
  { title: '43%', caption: '34%' },
] as const;
