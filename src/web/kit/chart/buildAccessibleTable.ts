/*
 * Turns a chart spec into an HTML table with a caption, a heading for each column and a row for
 * each datum, wrapped in a div that the caller puts in the page. The column map is settled first
 * and then drives both the header and the rows, so cells and headings keep the same order.
 */
import type { ChartSpec, ValueFormat } from '../core/chartSpec';
import { formatValue } from '../core/formatValue';
import { hostText } from '../core/hostText';
import { htmlNode } from '../core/nodes';
import { ownValue } from '../core/values';

/** The chart's figures as a table that only assistive technology reads. */
export function buildAccessibleTable(document: Document, spec: ChartSpec): HTMLElement {
  const columns = tableColumns(spec);
  const cell = (tag: 'th' | 'td', text: string, scope?: string) =>
    htmlNode(document, tag, scope ? { scope } : {}, text);
  const row = (...cells: HTMLElement[]) => {
    const line = htmlNode(document, 'tr');
    line.append(...cells);
    return line;
  };

  const head = htmlNode(document, 'thead');
  head.append(
    row(
      cell('th', hostText(document, 'category'), 'col'),
      ...Array.from(columns.values(), ({ label }) => cell('th', label, 'col')),
    ),
  );
  const body = htmlNode(document, 'tbody');
  for (const datum of spec.data) {
    // A datum without the field still gets a cell, or the rest of its row would shift under the
    // wrong headings.
    const values = Array.from(columns, ([field, { format }]) =>
      cell('td', formatValue(ownValue(datum, field), format)),
    );
    body.append(row(cell('th', datum.label, 'row'), ...values));
  }
  const table = htmlNode(document, 'table', { 'data-pelmora-chart-table': '' });
  table.append(htmlNode(document, 'caption', {}, spec.title), head, body);
  const wrapper = htmlNode(document, 'div', {
    class: 'pelmora-widget-kit-sr-only',
    'data-pelmora-chart-table-wrapper': '',
  });
  wrapper.append(table);
  return wrapper;
}

/** Each field once: those of the series, those of the tooltip, then whatever else the data hold. */
function tableColumns(spec: ChartSpec): Map<string, { label: string; format?: ValueFormat }> {
  const columns = new Map<string, { label: string; format?: ValueFormat }>();
  // Setting a field again keeps its place in the map but replaces its column, so a tooltip row's
  // label and format win over those of a series with the same field.
  for (const column of [...spec.series, ...(spec.tooltip?.rows ?? [])]) {
    columns.set(column.field, column);
  }
  for (const { values } of spec.data) {
    // Fields found only in the data get their own name as heading and no format.
    for (const field in values) if (!columns.has(field)) columns.set(field, { label: field });
  }
  return columns;
}
