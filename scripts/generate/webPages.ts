import { createHash } from 'node:crypto';
import { mkdir, readFile, rename, writeFile } from 'node:fs/promises';
import path from 'node:path';

/** Bundles the sources under src/web into strings that the client embeds in web pages. */

type WebTexts = {
  /** Export name → source file under src/web. */
  texts: Record<string, string>;
  /** The name under which the digest of all these sources is exported. */
  digest?: string;
};

/** One module under src/web/bundled for each entry. */
const MODULES: Record<string, WebTexts> = {
  widgetKit: {
    texts: { WIDGET_KIT_INLINE_JS: 'kit/widgetKit.ts', WIDGET_KIT_CSS: 'kit/widgetKit.css' },
    digest: 'WIDGET_KIT_SOURCE_SHA256',
  },
  commentBridge: { texts: { WIDGET_COMMENT_BRIDGE_SCRIPT: 'comments/commentBridge.ts' } },
  emptyPage: { texts: { EMPTY_PAGE_HTML: '../platform/webView/emptyPage.html' } },
  documentChannel: { texts: { DOCUMENT_CHANNEL_SCRIPT: 'page/documentChannel.ts' } },
  paintReport: { texts: { PAINT_REPORT_SCRIPT: 'page/paintReport.ts' } },
  island: { texts: { ISLAND_SHELL_JS: 'island/island.ts', ISLAND_SHELL_CSS: 'island/island.css' } },
  answerWidget: {
    texts: {
      AGENT_WIDGET_CSS: 'answer/page.css',
      AGENT_WIDGET_KIT_JS: 'answer/installKit.ts',
      AGENT_WIDGET_HAPTIC_JS: 'answer/hapticBridge.ts',
      AGENT_WIDGET_HEIGHT_JS: 'answer/heightReporter.ts',
    },
  },
  pageGuards: {
    texts: {
      LEAK_GUARD_SCRIPT: 'page/leakGuard/leakGuard.ts',
      DIALOG_GUARD_SCRIPT: 'page/dialogGuard.ts',
    },
  },
  releaseFonts: { texts: { FONTS_CSS: 'release/runtime/fonts.css' } },
  releaseMerge: { texts: { CSS: 'release/merge/merge.css', JS: 'release/merge/merge.ts' } },
  releaseUpdate: { texts: { CSS: 'release/update/update.css', JS: 'release/update/update.ts' } },
  releaseWhatsNew: {
    texts: { CSS: 'release/whatsNew/whatsNew.css', JS: 'release/whatsNew/whatsNew.ts' },
  },
  storyViewer: {
    texts: {
      STORY_INSTALLER_TEMPLATE: 'story/installStoryViewer.ts',
      STORY_ARTWORK_URI: 'story/artwork.png',
    },
  },
  widgetPage: {
    texts: {
      WIDGET_FONT_CSS: 'page/styles/fonts.css',
      WIDGET_HOST_CSS: 'page/styles/document.css',
      WIDGET_SOURCE_HEIGHT_CSS: 'page/styles/sourceHeight.css',
      WIDGET_RANGE_PERIOD_CSS: 'page/styles/rangePeriod.css',
      BACKGROUND_CARD_CSS: 'page/styles/background.css',
      WIDGET_TOOLTIP_SCRIPT: 'page/tooltip/tooltip.ts',
      WIDGET_HINT_SCRIPT: 'page/hint.ts',
      WIDGET_CALL_BRIDGE_SCRIPT: 'page/callBridge.ts',
      WIDGET_REPORTER_SCRIPT: 'page/reporter/reporter.ts',
      WIDGET_DISMISS_TEMPLATE: 'page/dismissGesture.ts',
      KEEP_OUT_TEMPLATE: 'page/keepOut/keepOut.ts',
      BACKGROUND_TEMPLATE: 'page/background.ts',
      MOTION_CAP_TEMPLATE: 'page/motion/motionCap.ts',
      SCREEN_CANVAS_SCRIPT: 'page/motion/screenCanvas.ts',
      PAGE_PAUSE_SCRIPT: 'page/motion/pause.ts',
      SCROLL_TOP_SCRIPT: 'page/scrollTop.ts',
    },
  },
};

/**
 * The oldest engines in which widgets were tried. Not every phone can update its own: Android 7 ends at 119. Safari
 * still wants a prefix for some styles.
 */
const OLDEST_ENGINES = ['chrome103', 'safari16.4'];

const ROOT = path.join(import.meta.dirname, '../..');
const BUNDLED = path.join(ROOT, 'src/web/bundled');
const NOTE = '// Made by scripts/generate/webPages.ts; changes here are lost.';

/** Writes the modules whose sources changed, and returns their names. */
export async function buildWebPages(): Promise<string[]> {
  await mkdir(BUNDLED, { recursive: true });
  const modules = Object.entries(MODULES);
  const written = await Promise.all(modules.map(([name, texts]) => writeModule(name, texts)));
  return modules.flatMap(([name], index) => (written[index] ? [name] : []));
}

async function writeModule(name: string, { texts, digest }: WebTexts): Promise<boolean> {
  const file = path.join(BUNDLED, `${name}.ts`);
  if (await isCurrent(file)) return false;

  const bundles = await Promise.all(Object.values(texts).map(bundle));
  const sources = [
    path.relative(ROOT, import.meta.filename),
    ...new Set(bundles.flatMap(({ inputs }) => inputs)),
  ];
  const sum = await digestOf(sources);
  const constants = Object.keys(texts).map((constant, index) => [constant, bundles[index]?.text]);
  if (digest) constants.push([digest, sum]);
  const code = [
    NOTE,
    `// ${sum} ${sources.join(' ')}`,
    ...constants.map(
      ([constant, text]) => `export const ${constant}: string = ${JSON.stringify(text)};`,
    ),
    '',
  ].join('\n');

  // Written atomically: a concurrent reader must not see half of it.
  const draft = `${file}.${process.pid}`;
  await writeFile(draft, code);
  await rename(draft, file);
  return true;
}

/** Whether the module is up to date with its sources, which its second line lists. */
async function isCurrent(file: string): Promise<boolean> {
  try {
    const [, sum, ...sources] = (await readFile(file, 'utf8')).split('\n', 2)[1]?.split(' ') ?? [];
    return sum === (await digestOf(sources));
  } catch {
    return false; // never made, or one of its sources is gone
  }
}

async function digestOf(sources: string[]): Promise<string> {
  const contents = await Promise.all(sources.map((source) => readFile(path.join(ROOT, source))));
  return contents
    .reduce((hash, content) => hash.update(content), createHash('sha256'))
    .digest('hex');
}

async function bundle(source: string): Promise<{ text: string; inputs: string[] }> {
  const file = path.join('src/web', source);
  if (source.endsWith('.png')) {
    const base64 = await readFile(path.join(ROOT, file), 'base64');
    return { text: `data:image/png;base64,${base64}`, inputs: [file] };
  }
  if (source.endsWith('.html')) {
    return { text: await readFile(path.join(ROOT, file), 'utf8'), inputs: [file] };
  }
  const { build } = await import('esbuild');
  const { outputFiles, metafile } = await build({
    absWorkingDir: ROOT,
    entryPoints: [`src/web/${source}`],
    bundle: true,
    write: false,
    metafile: true,
    minify: true,
    format: 'esm',
    target: OLDEST_ENGINES,
    charset: 'utf8',
    legalComments: 'none',
    loader: { '.png': 'dataurl', '.woff2': 'dataurl', '.webp': 'dataurl' },
  });
  const text = outputFiles[0]?.text.trim() ?? '';
  const { name, ext } = path.parse(source);
  return {
    text: ext === '.css' ? text : selfInvoking(text, `${name}Bootstrap`),
    inputs: Object.keys(metafile.inputs),
  };
}

/** Wraps a script in an IIFE; the leading semicolon guards against a previous script without one. */
function selfInvoking(code: string, name: string): string {
  return `;(function ${name}(window){"use strict";${code}})(window);`;
}

if (import.meta.main) {
  const written = await buildWebPages();
  if (written.length > 0) console.log(`Built the texts of web pages: ${written.join(', ')}`);
}
