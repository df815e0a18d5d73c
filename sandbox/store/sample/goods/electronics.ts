/** What is sold where: English and Arabic title, price range in USD, the subject of its photos. */
export const ELECTRONICS: Record<string, string> = {
  "mobile-phones": `
Apple iPhone 15 Pro Max 256GB|آيفون 15 برو ماكس 256 غيغابايت|820-1050|phone
Apple iPhone 14 Pro 128GB|آيفون 14 برو 128 غيغابايت|560-700|phone
Apple iPhone 13 128GB|آيفون 13 سعة 128 غيغابايت|360-460|phone
Apple iPhone 11 64GB|آيفون 11 سعة 64 غيغابايت|190-260|phone
Samsung Galaxy S24 Ultra 512GB|سامسونغ غالاكسي S24 ألترا 512 غيغابايت|780-980|phone
Samsung Galaxy A55 256GB|سامسونغ غالاكسي A55 سعة 256 غيغابايت|270-340|phone
Samsung Galaxy Z Flip 5|سامسونغ غالاكسي زد فليب 5|480-620|flip-phone
Xiaomi Redmi Note 13 Pro|شاومي ريدمي نوت 13 برو|210-280|phone
Huawei Pura 70 Pro|هواوي بورا 70 برو|640-790|phone
Google Pixel 8 128GB|غوغل بيكسل 8 سعة 128 غيغابايت|400-500|phone`,
  tablets: `
Apple iPad Air M2 11 inch|آيباد إير M2 مقاس 11 إنش|520-640|tablet
Apple iPad 9th generation 64GB|آيباد الجيل التاسع 64 غيغابايت|210-270|tablet
Samsung Galaxy Tab S9 FE|سامسونغ غالاكسي تاب S9 FE|320-410|tablet
Lenovo Tab M11 with pen|لينوفو تاب M11 مع قلم|150-200|tablet`,
  "smart-watches": `
Apple Watch Series 9, pairs with iPhone|ساعة أبل الفئة 9، تعمل مع آيفون|280-360|smart-watch
Samsung Galaxy Watch 6 Classic|ساعة سامسونغ غالاكسي 6 كلاسيك|190-260|round-watch
Huawei Watch GT 4|ساعة هواوي GT 4|140-190|round-watch
Garmin Forerunner 265 running watch|ساعة غارمن فورانر 265 للجري|330-420|round-watch`,
  "mobile-accessories": `
Clear case for iPhone 15 with magnetic ring|غطاء شفاف لهاتف آيفون 15 مع حلقة مغناطيسية|8-20|phone-case
Fast charger 65W with USB-C cable|شاحن سريع 65 واط مع كابل USB-C|15-35|charger
Power bank 20,000 mAh|بطارية متنقلة 20,000 ميلي أمبير|20-45|power-bank
Wireless charging stand for phone and watch|قاعدة شحن لاسلكي للهاتف والساعة|25-50|phone-stand`,
  "mobile-numbers": `
Golden prepaid number with repeated digits|رقم ذهبي مسبق الدفع بأرقام متكررة|150-900|sim-card
Easy to remember number for a company|رقم سهل الحفظ لشركة|100-600|sim-card
Special number, last four digits alike in pairs|رقم مميز، آخر أربعة أرقام أزواج|80-400|sim-card`,
  laptops: `
Apple MacBook Air M2 13 inch|أبل ماك بوك إير M2 مقاس 13 إنش|700-900|laptop
Apple MacBook Pro 14 M3|أبل ماك بوك برو 14 M3|1350-1700|laptop
Lenovo ThinkPad T14 Core i7|لينوفو ثينك باد T14 كور i7|420-620|laptop
Dell XPS 13 Plus|ديل XPS 13 بلس|680-880|laptop
HP Pavilion 15 Ryzen 5|إتش بي بافيليون 15 رايزن 5|340-460|laptop
Asus ROG Strix G16 gaming laptop|لابتوب ألعاب أسوس ROG ستريكس G16|1050-1400|laptop
Microsoft Surface Laptop 5|مايكروسوفت سيرفس لابتوب 5|560-740|laptop`,
  "desktop-computers": `
Gaming PC, RTX 4070 and Ryzen 7|كمبيوتر ألعاب RTX 4070 ورايزن 7|950-1350|computer
Office computer with 24 inch screen|كمبيوتر مكتبي مع شاشة 24 إنش|180-320|computer
LG UltraGear 27 inch monitor 165 Hz|شاشة إل جي ألترا جير 27 إنش 165 هرتز|190-270|monitor
Mechanical keyboard and mouse set|طقم لوحة مفاتيح ميكانيكية وفأرة|35-90|keyboard
HP LaserJet printer with spare toner|طابعة إتش بي ليزر جت مع حبر إضافي|90-160|printer`,
  televisions: `
Samsung 55 inch QLED 4K smart TV|تلفاز سامسونغ ذكي 55 إنش QLED 4K|420-560|television
LG OLED C3 65 inch|تلفاز إل جي OLED C3 مقاس 65 إنش|1050-1350|television
TCL 43 inch Android TV|تلفاز TCL أندرويد 43 إنش|190-250|television
Sony Bravia 50 inch|تلفاز سوني برافيا 50 إنش|330-450|television
Wall bracket with 43 inch Hisense TV|تلفاز هايسنس 43 إنش مع حامل للجدار|180-240|television`,
  "audio-headphones": `
Sony WH-1000XM5 headphones|سماعات سوني WH-1000XM5|220-290|headphones
JBL Charge 5 speaker, plays from iPhone and Android|مكبر صوت JBL تشارج 5 يعمل مع آيفون وأندرويد|95-140|portable-speaker
Marshall Stanmore II home speaker|مكبر صوت مارشال ستانمور 2 للمنزل|210-280|home-speaker
Apple AirPods Pro 2|أبل إيربودز برو 2|150-200|earbuds
Vintage turntable with 20 records|مشغل أسطوانات كلاسيكي مع 20 أسطوانة|130-260|turntable`,
  "video-games": `
PlayStation 5 with two controllers|بلايستيشن 5 مع يدي تحكم|390-480|white-console
Xbox Series X 1TB|إكس بوكس سيريس X سعة 1 تيرابايت|360-440|tower-console
Nintendo Switch OLED with Mario Kart|نينتندو سويتش OLED مع لعبة ماريو كارت|230-290|handheld-console
PlayStation 4 Slim with five games|بلايستيشن 4 سليم مع خمس ألعاب|150-210|flat-console`,
  cameras: `
Canon EOS R50 with 18-45 lens|كانون EOS R50 مع عدسة 18-45|520-660|camera
Sony A7 III body, low shutter count|سوني A7 III هيكل فقط، استخدام قليل|890-1150|camera
DJI Osmo Mobile 6 stabiliser for iPhone|مثبت DJI أوزمو موبايل 6 لهاتف آيفون|90-130|gimbal
GoPro Hero 12 Black with diving case|جو برو هيرو 12 مع غلاف للغوص|260-330|action-camera
Nikon 50mm f/1.8 lens|عدسة نيكون 50 ملم f/1.8|110-160|lens`,
  "kitchen-appliances": `
De'Longhi Magnifica coffee machine|ماكينة قهوة ديلونغي ماغنيفيكا|280-420|coffee-machine
Samsung fridge 500 litres, no frost|براد سامسونغ 500 لتر بدون تجليد|430-620|fridge
LG fridge 420 litres, freezer below|براد إل جي 420 لترًا، الفريزر في الأسفل|360-520|fridge
Small fridge for one person|براد صغير لشخص واحد|80-160|fridge
Bosch dishwasher, 12 place settings|جلاية بوش 12 طقمًا|300-430|dishwasher
Gas cooker with five burners|فرن غاز بخمسة رؤوس|220-350|cooker
Philips air fryer XXL|قلاية هوائية فيليبس XXL|110-170|air-fryer
Kenwood kitchen machine 5 litres|عجانة كينوود 5 لتر|140-230|mixer`,
  "washing-machines": `
LG washing machine 9 kg, direct drive|غسالة إل جي 9 كيلو بمحرك مباشر|310-420|washing-machine
Samsung washer and dryer 10/6 kg|غسالة ونشافة سامسونغ 10/6 كيلو|450-580|washing-machine
Beko washing machine 7 kg|غسالة بيكو 7 كيلو|210-290|washing-machine`,
  "air-conditioning-heating": `
Gree split air conditioner 12,000 BTU|مكيف سبليت غري 12,000 وحدة|290-380|air-conditioner
LG inverter air conditioner 18,000 BTU|مكيف إل جي إنفرتر 18,000 وحدة|520-660|air-conditioner
Diesel heater with chimney pipe|صوبيا مازوت مع بوري|90-180|heater
Tower fan with remote control|مروحة عمودية مع جهاز تحكم|35-70|tower-fan`,
  "solar-generators": `
Solar kit: 6 panels, inverter and lithium battery|نظام طاقة شمسية: 6 ألواح وإنفرتر وبطارية ليثيوم|2300-3400|solar-panels
Perkins generator 20 kVA, silent|مولد بيركنز 20 كيلو فولت أمبير صامت|3200-4700|generator
UPS with two tubular batteries|يو بي إس مع بطاريتين أنبوبيتين|380-560|batteries
Growatt inverter 5 kW|إنفرتر غروات 5 كيلو واط|520-680|inverter`,
};
