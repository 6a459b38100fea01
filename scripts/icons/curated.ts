/** The icons that a restaurant, a shop or an accountant reaches for first. They open the catalogue, in this order. */
export const CURATED_GROUPS: Record<string, string> = {
  reports: `bar_chart chart_increasing chart_decreasing clipboard bookmark_tabs spiral_calendar
    tear_off_calendar calendar memo page_facing_up ledger card_index_dividers file_folder pushpin
    bullseye light_bulb trophy magnifying_glass_tilted_left stopwatch alarm_clock hourglass_done bell
    eye sparkles high_voltage rocket fire triangular_flag warning check_mark_button compass
    card_file_box`,
  money: `money_bag coin dollar_banknote euro_banknote money_with_wings credit_card receipt bank abacus
    balance_scale gem_stone purse briefcase label heavy_dollar_sign currency_exchange wrapped_gift
    shopping_cart shopping_bags`,
  team: `busts_in_silhouette bust_in_silhouette cook office_worker technologist mechanic teacher detective
    handshake clapping_hands flexed_biceps raising_hands graduation_cap identification_card
    1st_place_medal crown brain robot`,
  kitchen: `fork_and_knife_with_plate fork_and_knife cooking shallow_pan_of_food pot_of_food kitchen_knife
    pizza hamburger french_fries hot_dog sandwich stuffed_flatbread steaming_bowl spaghetti sushi dumpling
    green_salad cut_of_meat poultry_leg croissant pancakes shortcake pie doughnut ice_cream`,
  bar: `hot_beverage teapot teacup_without_handle bubble_tea cup_with_straw cocktail_glass tropical_drink
    wine_glass beer_mug clinking_beer_mugs clinking_glasses tumbler_glass bottle_with_popping_cork ice`,
  delivery: `motor_scooter bicycle delivery_truck automobile taxi package takeout_box round_pushpin world_map
    cityscape convenience_store department_store office_building factory mobile_phone`,
  reviews: `glowing_star star speech_balloon thumbs_up thumbs_down red_heart megaphone loudspeaker
    star_struck smiling_face_with_heart_eyes thinking_face angry_face hundred_points party_popper envelope`,
  products: `red_apple lemon grapes strawberry tomato cucumber carrot potato onion broccoli avocado bread
    cheese_wedge egg glass_of_milk butter fish shrimp salt canned_food honey_pot chocolate_bar`,
  household: `broom sponge soap bucket basket wastebasket toolbox hammer_and_wrench gear electric_plug
    battery droplet key locked shield fire_extinguisher printer laptop chair door`,
  weather: `sunrise sunset sun crescent_moon sun_behind_cloud cloud cloud_with_rain
    cloud_with_lightning_and_rain snowflake thermometer umbrella_with_rain_drops rainbow water_wave`,
};

/** Records made before the 3D icons name a line glyph instead. */
export const LEGACY_ICONS: Record<string, string> = {
  report: 'bar_chart',
  chart: 'bar_chart',
  spark: 'sparkles',
  wave: 'water_wave',
  flag: 'triangular_flag',
  eye: 'eye',
  bolt: 'high_voltage',
  bell: 'bell',
  shield: 'shield',
  star: 'star',
  target: 'bullseye',
  dish: 'fork_and_knife_with_plate',
  sun: 'sun',
  pie: 'abacus',
  pause: 'pause_button',
  trend: 'chart_increasing',
  box: 'package',
  user: 'bust_in_silhouette',
  coins: 'coin',
  data: 'card_file_box',
  insert: 'up_left_arrow',
  down: 'down_arrow',
};

/** Of the national flags, those of the service's markets and of the cuisines served there. */
export const KEPT_FLAGS = `kazakhstan russia uzbekistan kyrgyzstan tajikistan turkiye united_arab_emirates
  azerbaijan armenia georgia belarus china south_korea japan thailand vietnam india italy france spain
  germany greece united_kingdom united_states mexico european_union`;

/** Variants of one picture, and pictures that no business would label its figures with. */
export const LEFT_OUT = new RegExp(
  [
    '^(wo)?m[ae]n_',
    '^(deaf|pregnant|mer)_?(wo)?(man|maid)$',
    '^(family|kiss|couple|japanese|input|keycap_$|person_(in_m|with_white|kneel|feeding|beard|frown|pout|gestur))',
    '_(o_clock|thirty|hair|bald|blood_type|square|mailbox_with_lowered_flag)$',
    '^(middle_finger|pile_of_poo|coffin|headstone|funeral_urn|briefs|bikini|biting_lip|no_one_under_eighteen)$',
    '(^|_)(cat_with|cat_face|gibbous|quarter_moon|ing_crescent|backhand|wards_hand|pushing_hand|facing_fist)',
    '^(aries|taurus|gemini|cancer|leo|virgo|libra|scorpio|sagittarius|capricorn|aquarius|pisces|ophiuchus)$',
    '^(?!pause|check_mark|cross_mark|new|free|ok|sos|up|cool|play).*_button$',
    '^(?!up_|down_arrow|left_arrow$|right_arrow$|heart_with|bow_and|mobile|envelope).*arrow',
    '^(no_|non_potable|.*_room$|.*_cat$|.*_monkey$)',
  ].join('|'),
);
