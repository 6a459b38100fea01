/**
 * What people in a restaurant, a shop or an office type to find the curated icons; Unicode's own tags know little of
 * business. Each row: words in Russian, words in English, and the icons that they find.
 */
const ROWS: [ru: string, en: string, icons: string][] = [
  [
    'отчет отчеты аналитика статистика показатели',
    'report reports analytics statistics metrics',
    `
    bar_chart chart_increasing chart_decreasing clipboard bookmark_tabs memo page_facing_up ledger
    card_file_box`,
  ],
  [
    'продажи продажа',
    'sales sale selling',
    `
    bar_chart chart_increasing money_bag receipt credit_card shopping_cart shopping_bags label`,
  ],
  [
    'выручка доход доходы оборот',
    'revenue income turnover takings',
    `
    chart_increasing money_bag coin dollar_banknote heavy_dollar_sign bank`,
  ],
  [
    'прибыль маржа рентабельность',
    'profit margin earnings',
    'chart_increasing money_bag coin gem_stone',
  ],
  ['рост динамика тренд', 'growth trend', 'chart_increasing rocket'],
  ['падение убыток убытки спад', 'decline loss losses drop', 'chart_decreasing warning'],
  [
    'расходы расход затраты списания',
    'expenses costs spending',
    `
    chart_decreasing money_with_wings purse credit_card wastebasket`,
  ],
  [
    'деньги финансы бюджет',
    'money finance budget',
    `
    money_bag coin dollar_banknote euro_banknote money_with_wings credit_card bank purse briefcase
    heavy_dollar_sign currency_exchange`,
  ],
  [
    'касса кассы оплата платежи',
    'cash checkout payment payments till',
    `
    money_bag coin dollar_banknote credit_card receipt abacus printer`,
  ],
  ['чек чеки счет', 'bill bills check checks invoice', 'receipt page_facing_up label'],
  [
    'зарплата зарплаты премия',
    'salary wages payroll bonus',
    `
    money_bag dollar_banknote euro_banknote money_with_wings wrapped_gift`,
  ],
  [
    'налоги бухгалтерия учет',
    'tax taxes accounting bookkeeping',
    `
    abacus balance_scale ledger bank card_index_dividers briefcase`,
  ],
  [
    'скидка скидки акция акции цена цены',
    'discount promo offer price prices',
    `
    label fire wrapped_gift money_with_wings shopping_bags`,
  ],
  [
    'план планы задача задачи',
    'plan plans task tasks',
    `
    bullseye clipboard spiral_calendar check_mark_button triangular_flag pushpin memo compass`,
  ],
  [
    'цель цели результат',
    'goal goals target result',
    'bullseye triangular_flag trophy check_mark_button',
  ],
  [
    'график расписание смена смены дата',
    'schedule shift shifts date',
    `
    spiral_calendar tear_off_calendar calendar alarm_clock stopwatch`,
  ],
  [
    'время ожидание скорость',
    'time waiting speed',
    `
    stopwatch alarm_clock hourglass_done high_voltage rocket`,
  ],
  [
    'уведомление напоминание новости',
    'notification reminder news',
    `
    bell alarm_clock megaphone loudspeaker envelope mobile_phone`,
  ],
  [
    'документы договор архив',
    'documents contract archive',
    `
    file_folder card_index_dividers card_file_box page_facing_up bookmark_tabs clipboard ledger`,
  ],
  [
    'контроль проверка аудит',
    'control check audit inspection',
    `
    eye magnifying_glass_tilted_left detective clipboard shield check_mark_button`,
  ],
  ['идеи совет', 'ideas advice', 'light_bulb sparkles thinking_face'],
  ['проблема риск срочно', 'problem risk urgent', 'warning high_voltage fire angry_face'],
  [
    'лучшее рейтинг топ',
    'best rating top',
    `
    trophy 1st_place_medal crown glowing_star star hundred_points gem_stone`,
  ],
  [
    'персонал сотрудники команда кадры',
    'staff employees team hr',
    `
    busts_in_silhouette bust_in_silhouette cook office_worker technologist mechanic identification_card
    handshake clapping_hands flexed_biceps raising_hands`,
  ],
  [
    'официант официанты обслуживание сервис',
    'waiter waiters service',
    `
    bust_in_silhouette fork_and_knife_with_plate raising_hands`,
  ],
  [
    'повар повара кухня шеф',
    'chef cook kitchen',
    `
    cook cooking shallow_pan_of_food pot_of_food kitchen_knife fork_and_knife`,
  ],
  [
    'менеджер директор управляющий офис',
    'manager director office',
    `
    office_worker briefcase crown office_building laptop`,
  ],
  ['обучение стажер', 'training trainee', 'teacher graduation_cap'],
  [
    'гости клиенты покупатели посетители',
    'guests customers clients visitors',
    `
    busts_in_silhouette bust_in_silhouette handshake identification_card shopping_bags`,
  ],
  ['партнеры поставщики', 'partners suppliers', 'handshake delivery_truck factory'],
  ['ии аналитик помощник', 'ai analyst assistant', 'robot brain sparkles technologist'],
  [
    'меню блюда блюдо ресторан',
    'menu dishes dish restaurant',
    `
    fork_and_knife_with_plate fork_and_knife memo steaming_bowl spaghetti cut_of_meat green_salad`,
  ],
  [
    'еда',
    'food meal',
    `
    fork_and_knife_with_plate fork_and_knife cooking shallow_pan_of_food pot_of_food pizza hamburger
    french_fries hot_dog sandwich stuffed_flatbread steaming_bowl spaghetti sushi dumpling green_salad
    cut_of_meat poultry_leg croissant pancakes takeout_box`,
  ],
  [
    'фастфуд шаурма донер',
    'fastfood doner',
    'hamburger french_fries hot_dog stuffed_flatbread pizza sandwich',
  ],
  ['завтрак завтраки', 'breakfast', 'cooking pancakes croissant egg hot_beverage sunrise'],
  [
    'обед ужин бизнес-ланч',
    'lunch dinner',
    'steaming_bowl pot_of_food spaghetti cut_of_meat sun crescent_moon',
  ],
  [
    'десерт десерты выпечка кондитерская пекарня',
    'dessert desserts bakery pastry',
    `
    croissant pancakes shortcake pie doughnut ice_cream chocolate_bar bread honey_pot`,
  ],
  [
    'напитки напиток',
    'drinks drink beverages',
    `
    hot_beverage teapot teacup_without_handle bubble_tea cup_with_straw cocktail_glass tropical_drink
    wine_glass beer_mug glass_of_milk ice`,
  ],
  ['кофейня кофе кафе', 'coffee cafe', 'hot_beverage croissant cup_with_straw'],
  [
    'бар алкоголь',
    'bar alcohol',
    `
    cocktail_glass tropical_drink wine_glass beer_mug clinking_beer_mugs clinking_glasses tumbler_glass
    bottle_with_popping_cork ice`,
  ],
  [
    'доставка курьер курьеры логистика',
    'delivery courier couriers logistics',
    `
    motor_scooter bicycle delivery_truck automobile taxi package takeout_box round_pushpin world_map`,
  ],
  [
    'заказ заказы',
    'order orders',
    'takeout_box package shopping_cart receipt mobile_phone motor_scooter',
  ],
  [
    'точка точки объект филиал адрес',
    'location locations branch address',
    `
    round_pushpin pushpin world_map convenience_store department_store cityscape`,
  ],
  [
    'магазин магазины розница супермаркет',
    'shop shops store retail supermarket',
    `
    convenience_store department_store shopping_cart shopping_bags basket`,
  ],
  [
    'склад остатки запасы инвентаризация',
    'warehouse stock inventory storage',
    `
    package factory card_file_box clipboard bucket basket`,
  ],
  [
    'закупки закупка поставка поставки',
    'purchasing purchases supply supplies',
    `
    shopping_cart delivery_truck package handshake`,
  ],
  ['производство цех', 'production manufacturing', 'factory gear mechanic'],
  [
    'отзыв отзывы оценка оценки качество',
    'review reviews feedback rating quality',
    `
    glowing_star star speech_balloon thumbs_up thumbs_down red_heart hundred_points star_struck
    smiling_face_with_heart_eyes`,
  ],
  ['жалоба жалобы', 'complaint complaints', 'thumbs_down angry_face speech_balloon warning'],
  [
    'лояльность бонусы подарок',
    'loyalty rewards gift',
    'red_heart wrapped_gift star credit_card party_popper',
  ],
  ['маркетинг реклама', 'marketing advertising ads', 'megaphone loudspeaker bullseye party_popper'],
  [
    'банкет праздник мероприятие',
    'banquet party event',
    'party_popper clinking_glasses bottle_with_popping_cork shortcake',
  ],
  [
    'продукты товар товары ассортимент',
    'products goods groceries assortment',
    `
    package basket shopping_bags label red_apple tomato potato bread cheese_wedge egg glass_of_milk butter
    salt canned_food`,
  ],
  ['фрукты ягоды', 'fruit fruits berries', 'red_apple lemon grapes strawberry'],
  ['овощи', 'vegetables', 'tomato cucumber carrot potato onion broccoli avocado'],
  ['молочка молочное', 'dairy', 'glass_of_milk cheese_wedge butter egg'],
  ['мясо рыба морепродукты', 'meat fish seafood', 'cut_of_meat poultry_leg fish shrimp sushi'],
  ['уборка чистота санитария', 'cleaning hygiene', 'broom sponge soap bucket wastebasket'],
  [
    'ремонт оборудование техника',
    'repair equipment maintenance',
    `
    toolbox hammer_and_wrench gear mechanic electric_plug printer laptop`,
  ],
  [
    'коммунальные электричество вода',
    'utilities electricity water',
    'electric_plug battery droplet light_bulb water_wave',
  ],
  [
    'безопасность охрана доступ',
    'security safety access',
    'shield locked key fire_extinguisher detective door',
  ],
  ['аренда помещение открытие', 'rent premises opening', 'door key office_building sunrise'],
  ['мебель зал столы', 'furniture hall tables', 'chair door'],
  ['закрытие ночь вечер', 'closing night evening', 'sunset crescent_moon locked door'],
  [
    'погода сезон',
    'weather season',
    `
    sun sunrise sunset sun_behind_cloud cloud cloud_with_rain cloud_with_lightning_and_rain snowflake
    thermometer umbrella_with_rain_drops rainbow`,
  ],
  ['температура холодильник заморозка', 'temperature fridge freezer', 'thermometer snowflake ice'],
];

/**
 * Breaks a cell of the table into words at any run of whitespace, so a list of icons may wrap over
 * several lines. The trim matters because the wrapped lists open with a line break and an indent:
 * without it "\n    bar_chart coin" would give '', 'bar_chart' and 'coin', and the empty id would
 * reach `TAGGED_ICONS`, whose ids the catalogue looks up one by one. Only whitespace separates, so
 * 'бизнес-ланч' stays one word, while a comma would stick to the word before it. A blank cell
 * would give one empty word, not an empty list.
 */
const split = (text: string) => text.trim().split(/\s+/);

/** The words that find an icon, beside its own tags. */
export function businessTags(id: string) {
  // Splitting before the comparison makes it match whole ids. A plain text search for 'ice' would
  // also hit 'ice_cream' and 'office_worker', and 'sun' would hit 'sunrise', giving icons the
  // words of rows that don't list them. The match is exact in letter case too, so ids here must be
  // spelt as `idOf` in catalogue.ts makes them: lower case, with underscores. An id that is in no
  // row is no error: it leaves no rows, and both lists below come out empty.
  const rows = ROWS.filter(([, , icons]) => split(icons).includes(id));
  // Joins the words of all matching rows, in table order. 'door' stands in four rows, so its
  // English words are security, safety, access, rent, premises, opening, furniture, hall, tables,
  // closing, night and evening. The two languages are collected separately and their words are not
  // paired by position: one row has 'рост динамика тренд' against 'growth trend'. A word that two
  // matching rows share would come out twice here; `withTags` in catalogue.ts removes such
  // repeats, along with words that the emoji already has as tags.
  return { ru: rows.flatMap(([ru]) => split(ru)), en: rows.flatMap(([, en]) => split(en)) };
}

/**
 * Each icon id that the table mentions, once, however many rows list it: 'bar_chart' is in the
 * first two rows and appears here a single time. `readCatalogue` looks up every one of them and
 * throws at the first that no icon has, so a misspelt id stops the run instead of leaving words
 * that find nothing. That check is made against the whole catalogue, so a row may also name an
 * icon that is in no curated group. The set is filled while the module loads, which is why it has
 * to stay below both `ROWS` and `split`.
 */
export const TAGGED_ICONS = new Set(ROWS.flatMap(([, , icons]) => split(icons)));
