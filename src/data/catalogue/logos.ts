import onec from '../../../assets/systems/1c.png';
import twoGis from '../../../assets/systems/2gis.png';
import fitbase from '../../../assets/systems/fitbase.png';
import gsheets from '../../../assets/systems/gsheets.png';
import iikoRealtime from '../../../assets/systems/iiko-realtime.png';
import iiko from '../../../assets/systems/iiko.png';
import iikocard from '../../../assets/systems/iikocard.png';
import instagram from '../../../assets/systems/instagram.png';
import macdent from '../../../assets/systems/macdent.png';
import metaAds from '../../../assets/systems/meta-ads.png';
import ozon from '../../../assets/systems/ozon.png';
import postgresql from '../../../assets/systems/postgresql.png';
import qonaq from '../../../assets/systems/qonaq.png';
import rkeeper from '../../../assets/systems/rkeeper.png';
import yandexMaps from '../../../assets/systems/yandex-maps.png';

/** Monograms drawn by scripts/assets/systemLogos.ts. */
export const LOGOS = {
  onec,
  twoGis,
  fitbase,
  gsheets,
  iiko,
  iikoRealtime,
  iikocard,
  instagram,
  macdent,
  metaAds,
  ozon,
  postgresql,
  qonaq,
  rkeeper,
  yandexMaps,
};
