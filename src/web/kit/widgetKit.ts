import { mountChart } from './chart/mountChart';
import { mountWidget } from './widget/mountWidget';
import { validateWidget } from './widget/validateWidget';

const v1 = { mountChart, mountWidget, validateWidget };

declare global {
  interface Window {
    PelmoraWidgetKit?: { v1?: typeof v1 };
  }
}

// A page may get the kit twice, written into it and injected: charts already drawn keep the first.
if (!window.PelmoraWidgetKit?.v1) window.PelmoraWidgetKit = { v1 };
