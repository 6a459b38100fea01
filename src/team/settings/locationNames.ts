/** The names of a dashboard's points in the organisation's order, or `allLabel` alone when it has them all. */
export function dashboardLocationNames(
  pointIds: readonly string[],
  points: readonly { id: string; name: string }[],
  allLabel: string,
): string[] {
  const names = points.filter(({ id }) => pointIds.includes(id)).map(({ name }) => name);
  return names.length > 0 && names.length === points.length ? [allLabel] : names;
}
