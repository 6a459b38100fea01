import type { SvgElements } from './svg.types';

/** Plain DOM elements: a browser needs no SVG library. */
export const Svg: SvgElements['Svg'] = ({ testID, ...drawing }) => (
  <svg {...drawing} data-testid={testID} style={{ flexShrink: 0 }} />
);
export const G: SvgElements['G'] = (props) => <g {...props} />;
export const Path: SvgElements['Path'] = (props) => <path {...props} />;
export const Circle: SvgElements['Circle'] = (props) => <circle {...props} />;
export const Rect: SvgElements['Rect'] = (props) => <rect {...props} />;
export const Mask: SvgElements['Mask'] = (props) => <mask {...props} />;
export const Defs: SvgElements['Defs'] = (props) => <defs {...props} />;
export const LinearGradient: SvgElements['LinearGradient'] = (props) => (
  <linearGradient {...props} />
);
export const Stop: SvgElements['Stop'] = (props) => <stop {...props} />;
