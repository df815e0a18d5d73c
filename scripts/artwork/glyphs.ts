import { Icons } from "../../src/theme/icons.ts";

/**
 * Where each single-colour drawing comes from: a drawing of the Tabler set ("line:" or "solid:"), or shapes of
 * our own on the same grid of 24 by 24, with the same round line of 2.
 */
export type GlyphRecipes = Readonly<Record<string, string>>;

const solid = (shapes: string) => `<g fill="currentColor" stroke="none">${shapes}</g>`;
const letters = (path: string) => `<path stroke-width="1.200" d="${path}"/>`;
const line = (path: string) => `<path d="${path}"/>`;
const dot = (x: number, y: number, radius = 1.25) => solid(`<circle cx="${x}" cy="${y}" r="${radius}"/>`);

/** A car seen from the side, low enough to leave room above it. */
const carBelow = line(
  "M5 18H3v-4l1.7-3.6A2.5 2.5 0 0 1 7 9h5.5a3 3 0 0 1 2.3 1.1L17 13h1.5a2.5 2.5 0 0 1 2.5 2.5V18h-2M9 18h6M3.5 13H17M10.500 9v4M5 18a2 2 0 1 0 4 0 2 2 0 1 0-4 0M15 18a2 2 0 1 0 4 0 2 2 0 1 0-4 0",
);
const carFront = line(
  "M5 11l1.500-4.600A2 2 0 0 1 8.400 5h7.200a2 2 0 0 1 1.900 1.400L19 11M3 17v-4a2 2 0 0 1 2-2h14a2 2 0 0 1 2 2v4zM5 17v2M19 17v2M7 14h.01M17 14h.01",
);
const seat = line(
  "M4.500 4.500c.3-1.300 2.300-1.400 2.700 0L9.600 13.500H16a2.500 2.500 0 0 1 2.500 2.500v1.500H9.200a3 3 0 0 1-2.900-2.300zM9 21h8",
);
const lamp = line("M12 5c5 0 9 3 9 7s-4 7-9 7c-1.300-2-2-4.300-2-7s.7-5 2-7z");
const roundSign =
  '<circle cx="12" cy="12" r="7.300"/>' +
  line("M4.300 4.600a10.700 10.700 0 0 0 0 14.800M19.700 4.600a10.700 10.700 0 0 1 0 14.800");
const disc = '<circle cx="12" cy="12" r="9"/><circle cx="12" cy="12" r="2"/>';

export const baseGlyphs: GlyphRecipes = {
  [Icons.DOT]: dot(12, 12, 4),
  [Icons.CIRCLE]: "solid:circle",
  [Icons.PROPERTIES_VERTICALS]: "line:building-skyscraper",
  [Icons.MOTORS_VERTICAL]: "line:motorbike",
  [Icons.VEHICLES]: carFront,
  [Icons.CURRENT_LOCATION]: "line:current-location",
  [Icons.SORTING]: "line:arrows-sort",
  [Icons.VERTICAL_LIST_VIEW]: "line:layout-grid",
  [Icons.HORIZONTAL_LIST_VIEW]: "line:layout-list",
  [Icons.PASTE_FROM_CLIPBOARD]: "line:clipboard-text",
  [Icons.SUBMIT_MESSAGE]: "solid:send",
  [Icons.MAKE_OFFER]: "line:tag",
  [Icons.QUESTIONS]: "line:message-question",
  [Icons.PAY]: "line:cash-off",
  [Icons.CHECKMARK_CIRCLE_OUTLINE]: "line:circle-check",
  [Icons.LOCATION_PIN_FILLED]: "solid:map-pin",
  [Icons.OK_HAND]:
    '<circle cx="7" cy="11.500" r="3.500"/>' +
    line(
      "M10 9.700V5a1.500 1.500 0 0 1 3 0v6M13 10V4a1.500 1.500 0 0 1 3 0v7M16 10V6a1.500 1.500 0 0 1 3 0v8.500a6.500 6.500 0 0 1-6.500 6.500c-2.800 0-4.700-2-5.300-6",
    ),
  [Icons.LIKE]: "line:thumb-up",
  [Icons.DISLIKE]: "line:thumb-down",
  [Icons.PERSON]: "solid:user",
  [Icons.PERSON_OUTLINE]: "line:user",
  [Icons.MESSAGE]: "solid:message",
  [Icons.MESSAGE_OUTLINE]: "line:message",
  [Icons.HOME]: "solid:home",
  [Icons.HOME_OUTLINE]: "line:home",
  [Icons.BELL]: "solid:bell",
  [Icons.PLAY_OUTLINE]: `<circle cx="12" cy="12" r="9"/>${line("M10 8.800v6.400l5-3.200z")}`,
  [Icons.INFO]: "line:info-circle",
  [Icons.BEDROOM]: "line:bed",
  [Icons.BATHROOM]: "line:bath",
  [Icons.AREA]: "line:ruler-measure",
  [Icons.MILLAGE]: "line:gauge",
  [Icons.WARNING_BUBBLE]: "line:message-exclamation",
  [Icons.REQUEST_DELIVERY]: "line:truck-delivery",
  [Icons.TARGET]: "line:target",
  [Icons.VERTICALS_HEADER]: "line:building-community",
  [Icons.VERTICALS_AREA]: "line:dimensions",
  [Icons.VERTICALS_BATHROOM]: line(
    "M5 20V6.500a2.500 2.500 0 0 1 5-.3M7 10a3 3 0 0 1 6 0zM8 14v.01M12 14v.01M7 17.500v.01M11 17.500v.01M15 17.500v.01M10 21v.01M14.500 21v.01",
  ),
  [Icons.VERTICALS_BEDROOM]: line(
    "M3 19v-5a2 2 0 0 1 2-2h14a2 2 0 0 1 2 2v5M3 17h18M5 12V7a2 2 0 0 1 2-2h10a2 2 0 0 1 2 2v5M8 12v-1a1.500 1.500 0 0 1 1.500-1.500h5A1.500 1.500 0 0 1 16 11v1",
  ),
  [Icons.VERTICALS_LOCATION_PIN]: "line:map-pin",
  [Icons.VIRTUAL_TOUR]: "line:view-360",
  [Icons.WHATSAPP]: "solid:brand-whatsapp",
  [Icons.WHATSAPP_OUTLINE]: "line:brand-whatsapp",
  [Icons.STACK]: "solid:stack-2",
  [Icons.STACK_OUTLINE]: "line:stack-2",
  [Icons.FLASH]: "line:bolt",
  [Icons.FLASH_OFF]: "line:bolt-off",
  [Icons.CHEVRON_LEFT]: "line:chevron-left",
  [Icons.CHEVRON_RIGHT]: "line:chevron-right",
  [Icons.CLOSE_1]: "line:x",
  [Icons.CALENDAR]: "line:calendar",
  [Icons.FUEL_TYPE]: "line:gas-station",
  [Icons.CAR_INSPECTION]: "line:report-search",
  [Icons.AUCTION_SHEET]: "line:gavel",
  [Icons.CAR_DOCUMENTS]: "line:file-certificate",
  [Icons.CREDITS_OUTLINE]: "line:coin",
  [Icons.CREDITS_FILLED]: "solid:coin",
};

export const editionGlyphs: GlyphRecipes = {
  [Icons.PROPERTIES_VERTICALS]: "line:building-estate",
  [Icons.CARS_VERTICALS]: "line:car",

  [Icons.BLOG]: "line:article",
  [Icons.LOGOUT]: "line:logout",
  [Icons.GLOBE]: "line:world",
  [Icons.CARD_OUTLINE]: "line:credit-card",
  [Icons.FILE]: "line:file-text",
  [Icons.WALLET_OUTLINE]: "line:wallet",
  [Icons.COIN_MONEY_OUTLINE]: "line:coins",
  [Icons.TIME_OUTLINE]: "line:clock",
  [Icons.REFUNDS_OUTLINE]: "line:receipt-refund",
  [Icons.UNSUCCESSFUL_PAYMENT_OUTLINE]: "line:credit-card-off",
  [Icons.CHEVRON_DOWN]: "line:chevron-down",
  [Icons.CHEVRON_UP]: "line:chevron-up",
  [Icons.EXTERNAL_LINK]: "line:external-link",
  [Icons.MENU]: "line:menu-2",
  [Icons.OPEN_GALLERY]: "line:photo-search",
  [Icons.FLAG_ICON]: "solid:flag",
  [Icons.WARNING_OUTLINE]: "line:alert-triangle",
  [Icons.VIDEO]: "line:video",
  [Icons.INSPECTION]: "line:clipboard-check",

  [Icons.DASHBOARD_OUTLINE]: "line:layout-dashboard",
  [Icons.DASHBOARD_FILLED]: "solid:layout-dashboard",
  [Icons.LIST_OUTLINE]: "line:list-details",
  [Icons.LIST_FILLED]: "solid:list-details",
  [Icons.LEADS_OUTLINE]: "line:phone-calling",
  [Icons.LEADS_FILLED]: "solid:phone-calling",
  [Icons.PACKAGES_OUTLINE]: "line:package",
  [Icons.PACKAGES_FILLED]: "solid:package",
  [Icons.AGENTS_OUTLINE]: "line:users",
  [Icons.AGENTS_FILED]:
    solid(
      '<circle cx="9" cy="7" r="5"/><path d="M7 14h4a5 5 0 0 1 5 5v2a1 1 0 0 1-1 1H3a1 1 0 0 1-1-1v-2a5 5 0 0 1 5-5z"/>',
    ) + line("M16 3.130a4 4 0 0 1 0 7.750M21 21v-2a4 4 0 0 0-3-3.850"),

  [Icons.MILLAGE_1]: "line:road",
  [Icons.TRANSMISSION]: "line:manual-gearbox",
  [Icons.ENGINE]: "line:engine",
  [Icons.NEW_CAR]:
    carBelow + solid('<path d="M18.500 1.500l1 2.500 2.500 1-2.500 1-1 2.500-1-2.500-2.500-1 2.500-1z"/>'),
  [Icons.USED_CAR]: carBelow + line("M15.500 4.200l2 2 4-4"),
  [Icons.PROPERTY_TYPE]: "line:home-2",
  [Icons.FURNISHED]: "line:sofa",
  [Icons.OWNERSHIP]: "line:home-check",
};

export const featureGlyphs: GlyphRecipes = {
  [Icons.HEATED_SEATS]:
    seat +
    line(
      "M13 3c-1.200 1.300 1.200 2.400 0 3.700s1.200 2.200 0 3.300M17.500 3c-1.200 1.300 1.200 2.400 0 3.700s1.200 2.200 0 3.300",
    ),
  [Icons.KEYLESS_ENTRY]: line(
    "M9 10h6a2 2 0 0 1 2 2v6a4 4 0 0 1-4 4h-2a4 4 0 0 1-4-4v-6a2 2 0 0 1 2-2zM12 14v.01M12 18v.01M9 6a5 5 0 0 1 6 0M6.500 3a9 9 0 0 1 11 0",
  ),
  [Icons.POWER_MIRROR]: line(
    "M4 8a3 3 0 0 1 3-3h10a4 4 0 0 1 4 4v2a5 5 0 0 1-5 5H9a5 5 0 0 1-5-5zM8 16l-1 4M15 8.500l-4 4",
  ),
  [Icons.POWER_STEERING]:
    '<circle cx="12" cy="12" r="9"/><circle cx="12" cy="12" r="2"/>' +
    line("M12 14v7M10 12 3.500 9.500M14 12l6.500-2.500"),
  [Icons.POWER_WINDOW]: line(
    "M4 20V12l5.500-6.500A4 4 0 0 1 12.500 4H20v16zM4 13h16M12 16.500h.01M15.500 10V7M14 8l1.500-1.500L17 8",
  ),
  [Icons.STEERING_SWITCHES]:
    '<circle cx="12" cy="12" r="9"/>' +
    line("M3.500 10h17M9 21v-4a3 3 0 0 1 6 0v4M7 13.500v.01M17 13.500v.01"),
  [Icons.KEYLESS_START]: `<circle cx="12" cy="12" r="9"/>${line("M12 7v4M9 9a4.200 4.200 0 1 0 6 0")}`,
  [Icons.POWER_SEATS]: seat + line("M13 7h8M15 5l-2 2 2 2M19 5l2 2-2 2"),
  [Icons.TOUCHSCREEN]: line(
    "M9 17H5a2 2 0 0 1-2-2V6a2 2 0 0 1 2-2h14a2 2 0 0 1 2 2v5M12 15.500V10a1.500 1.500 0 0 1 3 0v4l3.300.800A2.500 2.500 0 0 1 20.200 17.600L19.500 21H14l-2.700-3.500",
  ),
  [Icons.ABS]:
    roundSign +
    letters(
      "M7.300 14.500l1.700-5 1.700 5M7.900 13h2.200M12 9.500v5h.900a1.250 1.250 0 0 0 0-2.500H12h.700a1.250 1.250 0 0 0 0-2.500zM16.900 10.300c-.5-1-2.100-.9-2.100.3 0 1.500 2.300 1.100 2.300 2.600 0 1.500-2 1.600-2.500.4",
    ),
  [Icons.AIRBAG]: `<circle cx="16" cy="11" r="5"/><circle cx="7" cy="5" r="2"/>${line("M5 10l1 6h5l2.500 5M5 21v-4")}`,
  [Icons.FRONT_CAMERA]: carFront + solid('<circle cx="12" cy="14" r="1.800"/>'),
  [Icons.IMMOBILIZER_KEY]:
    carBelow.replace("<path", '<path transform="translate(0 2)"') +
    '<circle cx="6.500" cy="4.500" r="2"/>' +
    line("M8.500 4.500H16v2M13 4.500v1.500"),
  [Icons.REAR_VIEW_CAMERA]:
    carBelow.replace("<path", '<path transform="translate(0 2)"') + line("M3 3h5v4H3zM8 5l3-1.500v3z"),
  [Icons.ALARM]: "line:urgent",
  [Icons.EBD]:
    roundSign +
    letters(
      "M9.600 9.500H7.500v5h2.100M7.500 12h1.800M11.200 9.500v5h.900a1.250 1.250 0 0 0 0-2.500h-.900.700a1.250 1.250 0 0 0 0-2.500zM14.800 9.500v5h.500a2.200 2.500 0 0 0 0-5z",
    ),
  [Icons.PARKING_SENSORS]: line(
    "M4 4h5a3 3 0 0 1 0 6H4M4 4v11M13 20a8 8 0 0 0 8-8M13 16a4 4 0 0 0 4-4M9 20v.01",
  ),
  [Icons.ESP]: line(
    "M7 9l1-3.200A2 2 0 0 1 9.900 4.500h4.200A2 2 0 0 1 16 5.800L17 9M5 14v-3a2 2 0 0 1 2-2h10a2 2 0 0 1 2 2v3zM7 14v1M17 14v1M6.500 18c2 .8-1 1.800 1 3M16.500 18c2 .8-1 1.800 1 3",
  ),
  [Icons.ISOFIX]: line(
    "M6 3l1.500 10H15a3 3 0 0 1 3 3v3H9a4 4 0 0 1-3.900-3.200M13 21h7M14 6.500a2 2 0 1 0-.01 0M11 10h4",
  ),
  [Icons.RADIO]: "line:radio",
  [Icons.CD_PLAYER]: "line:disc",
  [Icons.CASSETTE_PLAYER]:
    '<rect x="3" y="5" width="18" height="14" rx="2"/><circle cx="8.500" cy="11" r="1.500"/><circle cx="15.500" cy="11" r="1.500"/>' +
    line("M10 11h4M7 19l1.500-3h7l1.500 3"),
  [Icons.DVD_PLAYER]:
    disc
      .replace("9", "8")
      .replace('cy="12" r="8"', 'cy="10" r="7"')
      .replace('cy="12" r="2"', 'cy="10" r="1.500"') + line("M3 21h18"),
  [Icons.FRONT_SPEAKERS]: "line:device-speaker",
  [Icons.REAR_SPEAKERS]: "line:volume",
  [Icons.USB_CABLE]: "line:usb",
  [Icons.AUX_AUDIO_IN]: line(
    "M9 10h6v6a3 3 0 0 1-6 0zM10.500 10V4.500a1.500 1.500 0 0 1 3 0V10M10.500 7h3M12 19v2",
  ),
  [Icons.BLUETOOTH]: "line:bluetooth",
  [Icons.PREMIUM_WHEELS]: "line:wheel",
  [Icons.COOL_BOX]: line(
    "M4 9h16v9a2 2 0 0 1-2 2H6a2 2 0 0 1-2-2zM3 9l1.500-4h15L21 9M12 11.500v6M9.400 13l5.200 3M14.600 13l-5.200 3",
  ),
  [Icons.CRUISE_CONTROL]: line("M5 18.500a9 9 0 1 1 14 0M12 14l3-4M12 14v.01M18 21l-2-2h5M4 13h1M12 5.500v1"),
  [Icons.NAVIGATION_SYSTEM]: "line:gps",
  [Icons.POWER_LOCK]: "line:lock-bolt",
  [Icons.REAR_SEAT_ENTERTAINMENT]: "line:device-tv",
  [Icons.SUNROOF]:
    line("M2 20h20M4 20c.5-5 3-8 8-8h10M9 12.500l2.500 3H22") +
    '<circle cx="9" cy="5.500" r="1.800"/>' +
    line("M9 1.500v.01M13 5.500h.01M5 5.500h.01M11.800 2.700v.01M6.200 2.700v.01M6.200 8.300v.01"),
  [Icons.FOG_LIGHTS]:
    lamp +
    line(
      "M7 7.500 2.500 9M7 12l-4.500 1.500M7 16.500 2.500 18M5 5.500c-1.500 2.200 1 4.300 0 6.500s1 4.300-.5 6.800",
    ),
  [Icons.OFF_ROAD_TYRES]:
    '<circle cx="12" cy="12" r="9.500" stroke-dasharray="3 2.970" stroke-linecap="butt"/><circle cx="12" cy="12" r="7.200"/><circle cx="12" cy="12" r="2.500"/>',
  [Icons.ROOF_RACK]:
    carBelow.replace("<path", '<path transform="translate(0 2)"') + line("M5 7h11M7 7V4h7v3"),
  [Icons.DAYTIME_RUNNING_LIGHTS]: lamp + line("M2.500 7.500H7M2.500 12H7M2.500 16.500H7"),
  [Icons.EQUIPPED_FOR_DISABLED]: "line:disabled",
  [Icons.STARTSTOP_SYSTEM]: line(
    "M20 11a8 8 0 0 0-14.500-3.700M4 13a8 8 0 0 0 14.500 3.700M5 3v4.500h4.500M19 21v-4.500h-4.500M9.500 15.500 12 8.500l2.500 7M10.300 13.500h3.400",
  ),
  [Icons.TYRE_PRESSURE_SENSOR]: line(
    "M6.500 19C3.500 15 3 9 5.500 5M17.500 19c3-4 3.500-10 1-14M6 19h12M8 19v2M12 19v2M16 19v2M12 7v5M12 15.500v.01",
  ),
  [Icons.XENON_HEADLIGHTS]: lamp + line("M7 7.500 2.500 6M7 12l-4.500-1M7 16.500 2.500 16"),

  [Icons.BALCONY]: line(
    "M5 12V5a2 2 0 0 1 2-2h10a2 2 0 0 1 2 2v7M12 3v10M3 13h18M4 13v8M20 13v8M3 21h18M8 13v8M12 13v8M16 13v8",
  ),
  [Icons.BUILD_IN_KITCHEN_APPLIANCES]: "line:cooker",
  [Icons.PRIVATE_GARDEN]: "line:trees",
  [Icons.CENTRAL_HEATING]: line(
    "M4 9v10M9 9v10M14.500 9v10M20 9v10M4 12h16M4 16h16M8 6c-1-1 1-1.800 0-3M12 6c-1-1 1-1.800 0-3M16 6c-1-1 1-1.800 0-3",
  ),
  [Icons.SECURITY]: "line:device-cctv",
  [Icons.COVERED_PARKING]: "line:car-garage",
  [Icons.MAID_ROOM]: "line:spray",
  [Icons.PETS_ALLOWED]: "line:paw",
  [Icons.SWIMMING_POOL]: "line:pool",
  [Icons.ELECTRICITY_METER]: "line:circuit-voltmeter",
  [Icons.WATER_METER]: "line:droplet",
  [Icons.NATURAL_GAS]: "line:flame",
  [Icons.LANDLINE]: "line:device-landline-phone",
  [Icons.ELEVATOR]: "line:elevator",
  [Icons.CENTRALLY_AIR_CONDITIONED]: "line:air-conditioning",
  [Icons.STORAGE_AREA]: "line:building-warehouse",
};

/** Slugs of categories also come as choices of fields, which then show these. */
export const categoryGlyphs: GlyphRecipes = {
  [Icons.SEE_ALL_CATEGORIES]: "line:category",
  [Icons.ANIMALS]: "line:pig",
  [Icons.PETS]: "line:cat",
  [Icons.BIKES]: "line:moped",
  [Icons.SPORTING_GOODS_BIKES]: "line:bike",
  [Icons.SPORT_EQUIPMENT]: "line:ball-basketball",
  [Icons.BOOKS]: "line:books",
  [Icons.HOBBIES]: "line:palette",
  [Icons.BUSINESS]: "line:tractor",
  [Icons.BUSINESS_INDUSTRIAL]: "line:building-factory-2",
  [Icons.ELECTRONICS]: "line:device-laptop",
  [Icons.FASHION]: "line:hanger",
  [Icons.FURNITURE]: "line:armchair",
  [Icons.HOME_GARDEN]: "line:plant",
  [Icons.HOME_FURNITURE_DECOR]: "line:lamp",
  [Icons.JOBS]: "line:briefcase",
  [Icons.JOBS_SERVICES]: "line:briefcase-2",
  [Icons.KIDS]: "line:horse-toy",
  [Icons.KIDS_BABIES]: "line:baby-carriage",
  [Icons.MOBILES]: "line:device-mobile",
  [Icons.MOBILE_PHONES]: "line:devices",
  [Icons.MOBILE_PHONES_ACCESSORIES]: "line:headphones",
  [Icons.PROPERTY_FOR_RENT]: "line:key",
  [Icons.PROPERTY_FOR_SALE]: "line:home-dollar",
  [Icons.PROPERTIES]: "line:building",
  [Icons.SERVICES]: "line:tools",
  [Icons.CHANGE_LAYOUT]: "line:layout",
  [Icons.EGYPT_LOGO]: "line:pyramid",
};
