import { mountChart } from './chart/mountChart';

declare global {
  interface Window {
    PelmoraWidgetKit?: { v1?: Kit };
  }
}

export type Kit = { mountChart: typeof mountChart };

window.PelmoraWidgetKit = { v1: { mountChart } };
