import oneC from '../../../assets/integration-orbs/1c-orb.png';
import twoGis from '../../../assets/integration-orbs/2gis-orb.png';
import excel from '../../../assets/integration-orbs/excel-orb.png';
import googleSheets from '../../../assets/integration-orbs/google-sheets-orb.png';
import iiko from '../../../assets/integration-orbs/iiko-orb.png';
import pdf from '../../../assets/integration-orbs/pdf-orb.png';
import postgresql from '../../../assets/integration-orbs/postgresql-orb.png';
import rkeeper from '../../../assets/integration-orbs/rkeeper-orb.png';
import yandexMaps from '../../../assets/integration-orbs/yandex-maps-orb.png';

/** An orb's index also sets its turn in the entrance and the exit. */
export const ORBIT_DEFINITIONS = [
  { orbit: 1, phase: 3.45575, size: 60, image: postgresql },
  { orbit: 1, phase: 5.96903, size: 62, image: googleSheets },
  { orbit: 0, phase: 2.35619, size: 70, image: iiko },
  { orbit: 1, phase: 0.94248, size: 58, image: oneC },
  { orbit: 0, phase: 3.92699, size: 70, image: twoGis },
  { orbit: 0, phase: 5.49779, size: 66, image: yandexMaps },
  { orbit: 1, phase: 2.19911, size: 64, image: excel },
  { orbit: 0, phase: 0.7854, size: 66, image: pdf },
  { orbit: 1, phase: 4.71239, size: 68, image: rkeeper },
] as const;
