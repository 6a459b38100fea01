import path from 'node:path';
import { SLIDE_SIZES, type Deck, type Slide } from './deck.ts';
import { slideSvg } from './slideSvg.ts';

const FONTS = ['400Regular', '600SemiBold'].map((weight) =>
  path.resolve(`node_modules/@expo-google-fonts/golos-text/${weight}/GolosText_${weight}.ttf`),
);

let renderer: ReturnType<typeof loadRenderer> | undefined;

/** On first use: most runs of the service never draw a slide. */
async function loadRenderer() {
  const { default: sharp } = await import('sharp');
  // Drawing a text with a font file registers that font for SVG too, so no system font is needed.
  for (const fontfile of FONTS)
    await sharp({ text: { text: '.', fontfile } })
      .raw()
      .toBuffer();
  return sharp;
}

/** Reads an SVG document whose texts are set in our fonts. */
export async function drawSvg(svg: string) {
  const sharp = await (renderer ??= loadRenderer());
  return sharp(Buffer.from(svg));
}

const draw = (deck: Deck, slide: Slide) => drawSvg(slideSvg(deck, slide));

export async function slidePng(deck: Deck, slide: Slide): Promise<Buffer> {
  return (await draw(deck, slide)).png({ compressionLevel: 3 }).toBuffer();
}

/** One page for each slide. */
export async function deckPdf(deck: Deck): Promise<Buffer> {
  const { PDFDocument } = await import('pdf-lib');
  const pdf = await PDFDocument.create();
  pdf.setTitle(deck.title);
  const { width, height } = SLIDE_SIZES[deck.orientation];
  for (const slide of deck.slides) {
    const jpeg = await (await draw(deck, slide)).jpeg({ quality: 88 }).toBuffer();
    // A copy: the library reads from the start of the underlying buffer, which Node may share.
    const picture = await pdf.embedJpg(new Uint8Array(jpeg));
    pdf
      .addPage([width / 2, height / 2])
      .drawImage(picture, { width: width / 2, height: height / 2 });
  }
  return Buffer.from(await pdf.save());
}
