/*
 * Runs a bundled animation page as a cover and tells it to pause while the cover is inactive or
 * the release screen is open, even before that screen has drawn anything.
 */
import { useEffect, useRef, useState } from 'react';
import { CSS, JS } from '@/web/bundled/releaseMerge';
import { ReleaseWebView, type ReleaseWebViewHandle } from '../page/ReleaseWebView';
import { tabStrings } from './pageStrings';
import { useWhatsNew } from './whatsNew';

type Props = { active: boolean; background: string };

/** The chat and pulse tabs merging into the agents tab, in a loop. Fills its parent. */
export default function MergeCover({ active, background }: Props) {
  const page = useRef<ReleaseWebViewHandle>(null);
  // Passing the function itself builds the texts once per mount, so rerenders reuse the same
  // object.
  const [strings] = useState(tabStrings);
  const { open: isCovered } = useWhatsNew();
  const paused = !active || isCovered;

  useEffect(() => page.current?.post({ t: 'pause', on: paused }), [paused]);

  return (
    <ReleaseWebView
      ref={page}
      page={{ name: 'merge', CSS, JS }}
      config={{ strings }}
      background={background}
    />
  );
}
