import sharp from 'sharp';

/** Puts the icons of what's new's sample agents side by side, in the order of `AGENTS` in its `avatars.ts`. */

const ICONS = ['1f305', '2b50', '1f6a8', '1f4c8'];
const SIDE = 96;

const cells = ICONS.map(async (code, place) => ({
  input: await sharp(`node_modules/@lobehub/fluent-emoji-3d/assets/${code}.webp`)
    .resize(SIDE)
    .png()
    .toBuffer(),
  left: place * SIDE,
  top: 0,
}));

await sharp({
  create: { width: SIDE * ICONS.length, height: SIDE, channels: 4, background: '#0000' },
})
  .composite(await Promise.all(cells))
  .webp({ quality: 82 })
  .toFile('src/web/release/whatsNew/screens/agentIcons.webp');
