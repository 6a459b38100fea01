import type { ViewStyle } from 'react-native';
import type { LayOutNow, LongListStyles } from './longList.types';

export const longList: LongListStyles = {
  // A flex column lays out all its rows again whenever one is added.
  content: { display: 'block' as ViewStyle['display'] },
  row: {
    // A row that has only moved is not laid out and painted again.
    contain: 'content',
    overflowClipMargin: '16px',
    // Every view is a layer to the browser. Without a clip path it tests each touch against those of all rows.
    clipPath: 'inset(-16px)',
  } as ViewStyle,
  // What is added inside it costs no layout and no paint of the list.
  hiddenRow: { display: 'none' },
};

export const layOutNow: LayOutNow = () => void document.body.getBoundingClientRect();
