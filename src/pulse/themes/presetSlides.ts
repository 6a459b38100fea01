// Made by scripts/pulsePictures/main.ts; changes here are lost.

import auroraWide1 from '../../../assets/report-theme-previews/landscape-aurora-01.jpg';
import auroraWide2 from '../../../assets/report-theme-previews/landscape-aurora-02.jpg';
import auroraWide3 from '../../../assets/report-theme-previews/landscape-aurora-03.jpg';
import auroraWide4 from '../../../assets/report-theme-previews/landscape-aurora-04.jpg';
import limeWide1 from '../../../assets/report-theme-previews/landscape-lime-01.jpg';
import limeWide2 from '../../../assets/report-theme-previews/landscape-lime-02.jpg';
import limeWide3 from '../../../assets/report-theme-previews/landscape-lime-03.jpg';
import limeWide4 from '../../../assets/report-theme-previews/landscape-lime-04.jpg';
import monoWide1 from '../../../assets/report-theme-previews/landscape-mono-01.jpg';
import monoWide2 from '../../../assets/report-theme-previews/landscape-mono-02.jpg';
import monoWide3 from '../../../assets/report-theme-previews/landscape-mono-03.jpg';
import monoWide4 from '../../../assets/report-theme-previews/landscape-mono-04.jpg';
import paperWide1 from '../../../assets/report-theme-previews/landscape-paper-01.jpg';
import paperWide2 from '../../../assets/report-theme-previews/landscape-paper-02.jpg';
import paperWide3 from '../../../assets/report-theme-previews/landscape-paper-03.jpg';
import paperWide4 from '../../../assets/report-theme-previews/landscape-paper-04.jpg';
import pastelWide1 from '../../../assets/report-theme-previews/landscape-pastel-01.jpg';
import pastelWide2 from '../../../assets/report-theme-previews/landscape-pastel-02.jpg';
import pastelWide3 from '../../../assets/report-theme-previews/landscape-pastel-03.jpg';
import pastelWide4 from '../../../assets/report-theme-previews/landscape-pastel-04.jpg';
import posterWide1 from '../../../assets/report-theme-previews/landscape-poster-01.jpg';
import posterWide2 from '../../../assets/report-theme-previews/landscape-poster-02.jpg';
import posterWide3 from '../../../assets/report-theme-previews/landscape-poster-03.jpg';
import posterWide4 from '../../../assets/report-theme-previews/landscape-poster-04.jpg';
import terracottaWide1 from '../../../assets/report-theme-previews/landscape-terracotta-01.jpg';
import terracottaWide2 from '../../../assets/report-theme-previews/landscape-terracotta-02.jpg';
import terracottaWide3 from '../../../assets/report-theme-previews/landscape-terracotta-03.jpg';
import terracottaWide4 from '../../../assets/report-theme-previews/landscape-terracotta-04.jpg';
import auroraTall1 from '../../../assets/report-theme-previews/portrait-aurora-01.jpg';
import auroraTall2 from '../../../assets/report-theme-previews/portrait-aurora-02.jpg';
import auroraTall3 from '../../../assets/report-theme-previews/portrait-aurora-03.jpg';
import auroraTall4 from '../../../assets/report-theme-previews/portrait-aurora-04.jpg';
import limeTall1 from '../../../assets/report-theme-previews/portrait-lime-01.jpg';
import limeTall2 from '../../../assets/report-theme-previews/portrait-lime-02.jpg';
import limeTall3 from '../../../assets/report-theme-previews/portrait-lime-03.jpg';
import limeTall4 from '../../../assets/report-theme-previews/portrait-lime-04.jpg';
import monoTall1 from '../../../assets/report-theme-previews/portrait-mono-01.jpg';
import monoTall2 from '../../../assets/report-theme-previews/portrait-mono-02.jpg';
import monoTall3 from '../../../assets/report-theme-previews/portrait-mono-03.jpg';
import monoTall4 from '../../../assets/report-theme-previews/portrait-mono-04.jpg';
import paperTall1 from '../../../assets/report-theme-previews/portrait-paper-01.jpg';
import paperTall2 from '../../../assets/report-theme-previews/portrait-paper-02.jpg';
import paperTall3 from '../../../assets/report-theme-previews/portrait-paper-03.jpg';
import paperTall4 from '../../../assets/report-theme-previews/portrait-paper-04.jpg';
import pastelTall1 from '../../../assets/report-theme-previews/portrait-pastel-01.jpg';
import pastelTall2 from '../../../assets/report-theme-previews/portrait-pastel-02.jpg';
import pastelTall3 from '../../../assets/report-theme-previews/portrait-pastel-03.jpg';
import pastelTall4 from '../../../assets/report-theme-previews/portrait-pastel-04.jpg';
import posterTall1 from '../../../assets/report-theme-previews/portrait-poster-01.jpg';
import posterTall2 from '../../../assets/report-theme-previews/portrait-poster-02.jpg';
import posterTall3 from '../../../assets/report-theme-previews/portrait-poster-03.jpg';
import posterTall4 from '../../../assets/report-theme-previews/portrait-poster-04.jpg';
import terracottaTall1 from '../../../assets/report-theme-previews/portrait-terracotta-01.jpg';
import terracottaTall2 from '../../../assets/report-theme-previews/portrait-terracotta-02.jpg';
import terracottaTall3 from '../../../assets/report-theme-previews/portrait-terracotta-03.jpg';
import terracottaTall4 from '../../../assets/report-theme-previews/portrait-terracotta-04.jpg';

/**
 * The bundled sample pictures, looked up by orientation and then by preset. themePreviewSlides
 * indexes this table without a check, so both orientations must have an entry for each preset it
 * can ask for, the default included. The order within a list is the order on screen, and the first
 * picture doubles as the preset's card in the picker, so no list may be empty. Each picture needs
 * its own static import because the bundler finds assets by literal paths; a path put together at
 * run time wouldn't be bundled.
 */
export const PRESET_SLIDES = {
  portrait: {
    poster: [posterTall1, posterTall2, posterTall3, posterTall4],
    aurora: [auroraTall1, auroraTall2, auroraTall3, auroraTall4],
    lime: [limeTall1, limeTall2, limeTall3, limeTall4],
    paper: [paperTall1, paperTall2, paperTall3, paperTall4],
    pastel: [pastelTall1, pastelTall2, pastelTall3, pastelTall4],
    terracotta: [terracottaTall1, terracottaTall2, terracottaTall3, terracottaTall4],
    mono: [monoTall1, monoTall2, monoTall3, monoTall4],
  },
  landscape: {
    poster: [posterWide1, posterWide2, posterWide3, posterWide4],
    aurora: [auroraWide1, auroraWide2, auroraWide3, auroraWide4],
    lime: [limeWide1, limeWide2, limeWide3, limeWide4],
    paper: [paperWide1, paperWide2, paperWide3, paperWide4],
    pastel: [pastelWide1, pastelWide2, pastelWide3, pastelWide4],
    terracotta: [terracottaWide1, terracottaWide2, terracottaWide3, terracottaWide4],
    mono: [monoWide1, monoWide2, monoWide3, monoWide4],
  },
};
