import { colors } from '@/ui/tokens/colors';

const { brand, brandSoft, line, textSecondary } = colors;

// The cover is measured in points: printers lay an A4 page out 1,123 px high, whatever the viewport says.
export const PDF_STYLE = `
@page { size: A4; margin: 16mm 0 14mm; }
@page :first { margin: 0; }
* { box-sizing: border-box; -webkit-print-color-adjust: exact; print-color-adjust: exact; }
body { margin: 0; font: 10.5pt/1.5 'Golos Text', Roboto, sans-serif; color: #14181F; }
.cover { position: relative; display: flex; flex-direction: column; height: 841pt; padding: 22mm 20mm;
  overflow: hidden; background: ${brand}; color: #fff; break-after: page; }
.glow, .ring { position: absolute; border-radius: 50%; }
.glow { top: -150pt; right: -130pt; width: 420pt; height: 420pt; background: rgba(255, 255, 255, 0.07); }
.ring { top: 110pt; right: -70pt; width: 250pt; height: 250pt; border: 1.5pt solid rgba(255, 255, 255, 0.16); }
.brandRow { display: flex; align-items: center; gap: 12pt; }
.logo { width: 42pt; height: 42pt; border-radius: 12pt; border: 1pt solid rgba(255, 255, 255, 0.3); }
.wordmark { height: 15pt; }
.coverMain { flex: 1; display: flex; flex-direction: column; justify-content: center; align-items: flex-start; gap: 16pt; }
.kicker { font-size: 12pt; font-weight: 500; opacity: 0.8; }
.coverTitle { max-width: 152mm; font: 600 30pt/1.2 Unbounded, 'Golos Text', sans-serif; overflow-wrap: anywhere; }
.coverTitle.long { font-size: 24pt; }
.coverOrg { padding: 6pt 14pt; border-radius: 20pt; background: rgba(255, 255, 255, 0.16); font-weight: 500; }
.coverOrg:empty { display: none; }
.footCard { display: flex; align-items: center; gap: 12pt; padding: 14pt 16pt; border-radius: 16pt; background: #fff; color: #14181F; }
.footAva, .ava { display: flex; align-items: center; justify-content: center; border-radius: 50%;
  background: ${brand}; color: #fff; font-weight: 600; }
.footAva { width: 38pt; height: 38pt; font-size: 15pt; }
.footName { font-size: 12pt; font-weight: 600; }
.footSub { color: ${textSecondary}; }
.content { padding: 0 20mm; }
.pair { margin-bottom: 18pt; padding-bottom: 12pt; border-bottom: 0.5pt solid ${line}; }
.pair:last-child { margin: 0; padding: 0; border: 0; }
.who { display: flex; align-items: center; gap: 7pt; margin-bottom: 7pt; font-size: 9.5pt; font-weight: 600;
  color: ${textSecondary}; break-after: avoid; break-inside: avoid; }
.who.ai { margin-top: 14pt; }
.ava, .mini { width: 20pt; height: 20pt; font-size: 9pt; }
.mini { border-radius: 6pt; background-size: cover; }
.q { width: fit-content; max-width: 100%; padding: 8pt 12pt; border-radius: 4pt 12pt 12pt; background: ${brandSoft};
  font-weight: 500; white-space: pre-wrap; break-inside: avoid; }
.q, .a { overflow-wrap: break-word; }
.a p, .a ul, .a ol, .a pre, .a blockquote, .a table { margin: 0 0 8pt; }
.a h1, .a h2, .a h3 { margin: 12pt 0 5pt; font-size: 12pt; break-after: avoid; }
.a h1, .a h2, .a h3, .a strong, .a th { font-weight: 600; }
.a ul, .a ol { padding-left: 18pt; }
.a a { color: ${brand}; }
.a blockquote { padding-left: 10pt; border-left: 2pt solid ${brand}; color: ${textSecondary}; }
.a code { padding: 1pt 3pt; border-radius: 3pt; background: #F1F3F8; font: 9.5pt monospace; white-space: pre-wrap; }
.a table { width: 100%; border-collapse: collapse; font-size: 9.5pt; break-inside: avoid; }
.a th, .a td { padding: 5pt 8pt; border: 0.5pt solid ${line}; text-align: left; }
.a :is(th, td):first-child:nth-last-child(n + 8), .a :is(th, td):first-child:nth-last-child(n + 8) ~ * {
  padding: 3pt 4pt; font-size: 7pt; }
.a th { background: ${brandSoft}; }
.a tbody tr:nth-child(even) { background: #F8F9FC; }
`;
