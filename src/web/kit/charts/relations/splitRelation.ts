/** The names that a datum's label links, from where to where: "Сайт → Доставка" or "Раф + Чизкейк". */
export function splitRelation(label: string): string[] {
  for (const link of ['→', '+']) {
    const names = label
      .split(link)
      .map((name) => name.trim())
      .filter(Boolean);
    if (names.length > 1) return names;
  }
  return [label, 'Итог'];
}
