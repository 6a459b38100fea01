/** Words that several widgets share. */
export const WORDS = {
  revenue: 'Выручка | Түсім | Түшкөн акча | Tushum | Revenue | Ciro',
  checks: 'Чеки | Чектер | Чектер | Cheklar | Checks | Adisyonlar',
  bill: 'Средний чек | Орташа чек | Орточо чек | O‘rtacha chek | Average bill | Ortalama adisyon',
  orders: 'Заказы | Тапсырыстар | Буйрутмалар | Buyurtmalar | Orders | Siparişler',
  ofRevenue: 'от выручки | түсімнен | түшкөн акчадан | tushumdan | of revenue | cirodan',
  before: 'Раньше | Бұрын | Мурда | Avval | Before | Önceki dönem',
  byVenue:
    'По точкам | Нүктелер бойынша | Түйүндөр боюнча | Nuqtalar bo‘yicha | By location | Şubelere göre',
  weekAgo:
    'к тому же дню неделю назад | бір апта бұрынғы сол күнге | бир жума мурунку ушул күнгө | bir hafta oldingi shu kunga | vs the same day last week | geçen haftanın aynı gününe göre',
  lastWeek:
    'к прошлой неделе | өткен аптаға | өткөн жумага | o‘tgan haftaga | vs last week | geçen haftaya göre',
  lastMonth:
    'к прошлому месяцу | өткен айға | өткөн айга | o‘tgan oyga | vs last month | geçen aya göre',
  earlier:
    'к предыдущему периоду | алдыңғы кезеңге | мурунку мезгилге | oldingi davrga | vs the period before | önceki döneme göre',
} as const;
