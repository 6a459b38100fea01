/**
 * Keeps one pointerdown listener per document and a set of the charts it serves, added with the
 * first chart and removed with the last. The function that watchOutsidePress returns takes its
 * chart out of the set, so the caller has to run it when the chart goes away.
 */
type Watched = { root: HTMLElement; hide: () => void };

const documents = new WeakMap<Document, { charts: Set<Watched>; stop: () => void }>();

/** Hides a chart's tooltip when a press lands outside the chart; one listener serves the whole page. */
export function watchOutsidePress(chart: Watched): () => void {
  const document = chart.root.ownerDocument;
  let watch = documents.get(document);
  if (!watch) {
    const charts = new Set<Watched>();
    const onPress = ({ target }: Event) => {
      for (const { root, hide } of charts) {
        if (!(target instanceof Node && root.contains(target))) hide();
      }
    };
    // Capturing lets it see the press even if a handler further down stops the bubbling.
    document.addEventListener('pointerdown', onPress, true);
    const stop = () => document.removeEventListener('pointerdown', onPress, true);
    documents.set(document, (watch = { charts, stop }));
  }
  const { charts, stop } = watch;
  charts.add(chart);
  return () => {
    charts.delete(chart);
    if (charts.size > 0) return;
    stop();
    documents.delete(document);
  };
}
