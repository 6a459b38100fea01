export type PlaceInfo = { name: string; role: string; icon: string; color: string; text: string };

const place = (
  name: string,
  role: string,
  icon: string,
  color: string,
  text: string,
): PlaceInfo => ({ name, role, icon, color, text });

const tool = (name: string, icon: string, color: string, text: string) =>
  place(
    name,
    'Базовый инструмент',
    icon,
    color,
    `${text} Агент отдаёт задачу у прилавка, ждёт и забирает готовое.`,
  );

export const PLACES = {
  hammocks: place(
    'Гамаки',
    'Агенты по расписанию',
    'zzz',
    '#3FA36B',
    'Здесь агенты спят до своего часа. Зазвонил будильник — пора собирать выпуск.',
  ),
  tower: place(
    'Смотровая башня',
    'Агенты по событию',
    'telescope',
    '#D49A2A',
    'Отсюда агенты следят за данными с биноклем и подзорной трубой. Заметили что-то важное — съезжают вниз и бегут за подробностями.',
  ),
  pier: place(
    'Причал',
    'Источники данных',
    'package',
    '#B26A2C',
    'Лодки у причала — подключённые источники. С них агент забирает свежие данные в начале каждого выпуска. Красный буй — агент не может проверить данные.',
  ),
  work: place(
    'Мастерская',
    'Работа самого агента',
    'laptop',
    '#DD6B4D',
    'Здесь агент работает сам: считает, сверяет цифры, пишет вывод.',
  ),
  post: place(
    'Почта',
    'Отправка выпусков',
    'envelope',
    '#3E5BFF',
    'Готовый выпуск штампуют и отправляют самолётиком каждому получателю. Конверт над агентом — выпуск ещё не прочитан.',
  ),
  rest: place(
    'Пауза',
    'Шезлонги под зонтом',
    'hot_beverage',
    '#F0665B',
    'Здесь отдыхают агенты, которых поставили на паузу. Снимете с паузы — вернутся к своим делам.',
  ),
  'tool:deck': tool(
    'Презентации',
    'film_projector',
    '#7447E7',
    'Собирает из выводов агента презентацию: слайды с цифрами и графиками.',
  ),
  'tool:voice': tool(
    'Озвучка',
    'studio_microphone',
    '#E94C59',
    'Озвучивает выпуск голосом — его можно слушать, а не читать.',
  ),
  'tool:pdf': tool(
    'PDF',
    'printer',
    '#2B8FD6',
    'Печатает выпуск в PDF — переслать или распечатать.',
  ),
  'tool:chart': tool(
    'Графики',
    'chart_increasing',
    '#15968C',
    'Рисует графики по цифрам, которые посчитал агент.',
  ),
  'src:data': place(
    'Данные',
    'Источник данных',
    'package',
    '#2E45ED',
    'Подключённые источники организации. Агент забирает отсюда свежие данные в начале выпуска.',
  ),
};

export type PlaceId = keyof typeof PLACES;

export const PLACE_IDS = Object.keys(PLACES) as PlaceId[];

/** What each tool makes, in the accusative. */
export const TOOL_PRODUCTS = { deck: 'презентацию', voice: 'озвучку', pdf: 'PDF', chart: 'график' };

export type ToolId = keyof typeof TOOL_PRODUCTS;

export const isTool = (id: string): id is ToolId => Object.hasOwn(TOOL_PRODUCTS, id);

export const ACTIVITIES = {
  work: { text: 'собирает выпуск', icon: 'laptop' },
  quiet: { text: 'всё в норме — молчу', icon: 'check_mark_button' },
};
