/** What is sold where: English and Arabic title, price range in USD, the subject of its photos; below, what sellers add. */
export const ELECTRONICS: Record<string, string> = {
  "mobile-phones": `
Apple iPhone 15 Pro Max 256GB|آيفون 15 برو ماكس 256 غيغابايت|820-1050|phone
  Smartphone in perfect condition, unlocked.|هاتف ذكي بحالة ممتازة، غير مقفل.
Apple iPhone 14 Pro 128GB|آيفون 14 برو 128 غيغابايت|560-700|phone
  Smartphone in perfect condition, unlocked.|هاتف ذكي بحالة ممتازة، غير مقفل.
Apple iPhone 13 128GB|آيفون 13 سعة 128 غيغابايت|360-460|phone
  Smartphone, unlocked.|هاتف ذكي غير مقفل.
Apple iPhone 11 64GB|آيفون 11 سعة 64 غيغابايت|190-260|phone
  Smartphone, unlocked.|هاتف ذكي غير مقفل.
Samsung Galaxy S24 Ultra 512GB|سامسونغ غالاكسي S24 ألترا 512 غيغابايت|780-980|phone
  Android smartphone with its pen.|هاتف أندرويد مع القلم.
Samsung Galaxy A55 256GB|سامسونغ غالاكسي A55 سعة 256 غيغابايت|270-340|phone
  Android smartphone, dual SIM.|هاتف أندرويد يعمل بشريحتين.
Samsung Galaxy Z Flip 5|سامسونغ غالاكسي زد فليب 5|480-620|flip-phone
  Folding Android phone, the hinge is perfect.|هاتف ذكي قابل للطي، المفصل ممتاز.
Xiaomi Redmi Note 13 Pro|شاومي ريدمي نوت 13 برو|210-280|phone
  Android smartphone, dual SIM.|هاتف أندرويد يعمل بشريحتين.
Huawei Pura 70 Pro|هواوي بورا 70 برو|640-790|phone
  Android smartphone with a great camera.|هاتف أندرويد تصويره رائع.
Google Pixel 8 128GB|غوغل بيكسل 8 سعة 128 غيغابايت|400-500|phone
  Android smartphone with a great camera.|هاتف أندرويد تصويره رائع.`,
  tablets: `
Apple iPad Air M2 11 inch|آيباد إير M2 مقاس 11 إنش|520-640|tablet
  Light tablet for drawing and studying.|جهاز لوحي خفيف للرسم والدراسة.
Apple iPad 9th generation 64GB|آيباد الجيل التاسع 64 غيغابايت|210-270|tablet
  Good tablet for school and for films.|جهاز لوحي للدراسة ولمشاهدة الأفلام.
Samsung Galaxy Tab S9 FE|سامسونغ غالاكسي تاب S9 FE|320-410|tablet
  Good tablet for school and for films.|جهاز لوحي للدراسة ولمشاهدة الأفلام.
Lenovo Tab M11 with pen|لينوفو تاب M11 مع قلم|150-200|tablet
  Good tablet for school and for notes.|جهاز لوحي للدراسة والكتابة.`,
  "smart-watches": `
Apple Watch Series 9, pairs with iPhone|ساعة أبل الفئة 9، تعمل مع آيفون|280-360|smart-watch
  Smart watch that counts steps and heartbeats. Fitness watch.|ساعة سمارت تعد الخطوات ونبضات القلب. ساعة رياضية.
Samsung Galaxy Watch 6 Classic|ساعة سامسونغ غالاكسي 6 كلاسيك|190-260|round-watch
  Smart watch with a round face.|ساعة سمارت بوجه دائري.
Huawei Watch GT 4|ساعة هواوي GT 4|140-190|round-watch
  Smart watch, lasts two weeks without charging. Fitness watch.|ساعة سمارت تدوم أسبوعين بدون شحن. ساعة رياضية.
Garmin Forerunner 265 running watch|ساعة غارمن فورانر 265 للجري|330-420|round-watch
  Smart watch for sports, with maps.|ساعة سمارت للرياضة مع خرائط.`,
  "mobile-accessories": `
Clear case for iPhone 15 with magnetic ring|غطاء شفاف لهاتف آيفون 15 مع حلقة مغناطيسية|8-20|phone-case
  Phone cover that protects the corners. Mobile cover in silicone.|كفر تلفون يحمي الزوايا. جراب موبايل سيليكون.
Fast charger 65W with USB-C cable|شاحن سريع 65 واط مع كابل USB-C|15-35|charger
  For phones, tablets and laptops. Phone charger with adapter.|شاحن تلفون مع وصلة، يعمل مع كل الأجهزة. شاحن موبايل مع كابل شحن ورأس.
Power bank 20,000 mAh|بطارية متنقلة 20,000 ميلي أمبير|20-45|power-bank
  Portable charger, fills a phone four times. External battery.|باور بانك، شاحن متنقل يكفي الهاتف أربع مرات. بطارية خارجية.
Wireless charging stand for phone and watch|قاعدة شحن لاسلكي للهاتف والساعة|25-50|phone-stand
  Wireless charger, needs no cable.|شاحن وايرلس بدون وصلة.`,
  "mobile-numbers": `
Golden prepaid number with repeated digits|رقم ذهبي مسبق الدفع بأرقام متكررة|150-900|sim-card
  VIP phone number with its SIM card.|نمرة تلفون مميزة مع الشريحة، خط مسبق الدفع.
Easy to remember number for a company|رقم سهل الحفظ لشركة|100-600|sim-card
  Phone number that customers keep in mind.|نمرة تلفون مميزة يحفظها الزبائن، خط ثابت.
Special number, last four digits alike in pairs|رقم مميز، آخر أربعة أرقام أزواج|80-400|sim-card
  Mobile phone number, the line is in my name.|نمرة تلفون مميزة، خط باسمي والتنازل فوري.`,
  laptops: `
Apple MacBook Air M2 13 inch|أبل ماك بوك إير M2 مقاس 13 إنش|700-900|laptop
  Light notebook computer, the battery lasts all day. Mac for students.|كمبيوتر محمول خفيف يدوم طول النهار.
Apple MacBook Pro 14 M3|أبل ماك بوك برو 14 M3|1350-1700|laptop
  Fast notebook computer for photos and films.|كمبيوتر محمول سريع للصور والأفلام.
Lenovo ThinkPad T14 Core i7|لينوفو ثينك باد T14 كور i7|420-620|laptop
  Notebook computer for office and university.|كمبيوتر محمول للشغل والجامعة.
Dell XPS 13 Plus|ديل XPS 13 بلس|680-880|laptop
  Light notebook computer with a sharp picture. Ultrabook.|كمبيوتر محمول خفيف، صورته واضحة.
HP Pavilion 15 Ryzen 5|إتش بي بافيليون 15 رايزن 5|340-460|laptop
  Notebook computer for office and university.|كمبيوتر محمول للشغل والجامعة.
Asus ROG Strix G16 gaming laptop|لابتوب ألعاب أسوس ROG ستريكس G16|1050-1400|laptop
  Notebook computer for new games.|كمبيوتر محمول للغيمنغ.
Microsoft Surface Laptop 5|مايكروسوفت سيرفس لابتوب 5|560-740|laptop
  Light notebook computer that also works by touch.|كمبيوتر محمول خفيف يعمل باللمس.`,
  "desktop-computers": `
Gaming PC, RTX 4070 and Ryzen 7|كمبيوتر ألعاب RTX 4070 ورايزن 7|950-1350|computer
  Desktop computer for the newest games. Tower for gamers.|بي سي غيمنغ سريع لأحدث الألعاب. كيس كمبيوتر للغيمرز.
Office computer with 24 inch screen|كمبيوتر مكتبي مع شاشة 24 إنش|180-320|computer
  Desktop PC, ready to use.|بي سي مكتب مع ويندوز، جاهز للاستعمال.
LG UltraGear 27 inch monitor 165 Hz|شاشة إل جي ألترا جير 27 إنش 165 هرتز|190-270|monitor
  PC screen for games and office. Computer display.|شاشة كمبيوتر للغيمنغ والمكتب.
Mechanical keyboard and mouse set|طقم لوحة مفاتيح ميكانيكية وفأرة|35-90|keyboard
  Gaming keyboard with lights.|كيبورد وماوس للغيمنغ مع إضاءة.
HP LaserJet printer with spare toner|طابعة إتش بي ليزر جت مع حبر إضافي|90-160|printer
  Prints and copies in black and white. Laser printer for the office.|برنتر ليزر، طباعة وتصوير بالأبيض والأسود.`,
  televisions: `
Samsung 55 inch QLED 4K smart TV|تلفاز سامسونغ ذكي 55 إنش QLED 4K|420-560|television
  Television screen with its remote control. Flat LED TV.|شاشة تلفزيون سمارت مع الريموت. شاشة مسطحة ليد.
LG OLED C3 65 inch|تلفاز إل جي OLED C3 مقاس 65 إنش|1050-1350|television
  Television screen with its remote control. Flat LED TV.|شاشة تلفزيون سمارت مع الريموت. شاشة مسطحة ليد.
TCL 43 inch Android TV|تلفاز TCL أندرويد 43 إنش|190-250|television
  Television screen with its remote control. Flat LED TV.|شاشة تلفزيون سمارت مع الريموت. شاشة مسطحة ليد.
Sony Bravia 50 inch|تلفاز سوني برافيا 50 إنش|330-450|television
  Television screen with its remote control. Flat LED TV.|شاشة تلفزيون سمارت مع الريموت. شاشة مسطحة ليد.
Wall bracket with 43 inch Hisense TV|تلفاز هايسنس 43 إنش مع حامل للجدار|180-240|television`,
  "audio-headphones": `
Sony WH-1000XM5 headphones|سماعات سوني WH-1000XM5|220-290|headphones
  Wireless headset with bluetooth, keeps the noise out. Noise cancelling headphones.|سماعات رأس بلوتوث تعزل الضجة. سماعات عازلة للضوضاء.
JBL Charge 5 speaker, plays from iPhone and Android|مكبر صوت JBL تشارج 5 يعمل مع آيفون وأندرويد|95-140|portable-speaker
  Bluetooth speaker, waterproof. Small portable speaker.|سبيكر بلوتوث ضد الماء. سبيكر محمول للرحلات. مكبر صوت لاسلكي.
Marshall Stanmore II home speaker|مكبر صوت مارشال ستانمور 2 للمنزل|210-280|home-speaker
  Bluetooth speaker with a strong bass. Sound system for music.|سبيكر بلوتوث صوته قوي. سماعة كبيرة للموسيقى.
Apple AirPods Pro 2|أبل إيربودز برو 2|150-200|earbuds
  Wireless earphones with bluetooth and their charging box.|سماعات أذن بلوتوث لاسلكية مع علبة الشحن.
Vintage turntable with 20 records|مشغل أسطوانات كلاسيكي مع 20 أسطوانة|130-260|turntable
  Record player for vinyl. Gramophone for music lovers.|فونوغراف لأسطوانات الفينيل. غرامافون لمحبي الموسيقى.`,
  "video-games": `
PlayStation 5 with two controllers|بلايستيشن 5 مع يدي تحكم|390-480|white-console
  Sony game console, plays discs.|جهاز ألعاب من سوني، يقرأ الأقراص.
Xbox Series X 1TB|إكس بوكس سيريس X سعة 1 تيرابايت|360-440|tower-console
  Microsoft game console with one controller.|جهاز ألعاب من مايكروسوفت مع يد تحكم.
Nintendo Switch OLED with Mario Kart|نينتندو سويتش OLED مع لعبة ماريو كارت|230-290|handheld-console
  Game console for home and travel.|جهاز ألعاب محمول للولاد والكبار.
PlayStation 4 Slim with five games|بلايستيشن 4 سليم مع خمس ألعاب|150-210|flat-console
  Sony game console, plays discs.|جهاز ألعاب من سوني، يقرأ الأقراص.`,
  cameras: `
Canon EOS R50 with 18-45 lens|كانون EOS R50 مع عدسة 18-45|520-660|camera
  For photos and videos, good for beginners. Digital camera. Mirrorless, lighter than a DSLR.|آلة تصوير للصور والفيديو، مناسبة للمبتدئين. كاميرا رقمية ديجيتال. كاميرا للصور الفوتوغرافية.
Sony A7 III body, low shutter count|سوني A7 III هيكل فقط، استخدام قليل|890-1150|camera
  Professional camera for photos and films. Digital camera. Mirrorless, better than a DSLR.|آلة تصوير احترافية للصور والأفلام. كاميرا رقمية ديجيتال. كاميرا للمحترفين.
DJI Osmo Mobile 6 stabiliser for iPhone|مثبت DJI أوزمو موبايل 6 لهاتف آيفون|90-130|gimbal
  Gimbal for steady videos.|جيمبال للتصوير بالموبايل بدون اهتزاز.
GoPro Hero 12 Black with diving case|جو برو هيرو 12 مع غلاف للغوص|260-330|action-camera
  Action camera for sea and mountains.|كاميرا أكشن للبحر والجبل.
Nikon 50mm f/1.8 lens|عدسة نيكون 50 ملم f/1.8|110-160|lens
  For portraits, no scratches.|لنس للبورتريه بدون خدوش.`,
  "kitchen-appliances": `
De'Longhi Magnifica coffee machine|ماكينة قهوة ديلونغي ماغنيفيكا|280-420|coffee-machine
  Makes espresso and cappuccino. Coffee maker with grinder.|تحضر الإسبرسو والكابتشينو. مع مطحنة بن.
Samsung fridge 500 litres, no frost|براد سامسونغ 500 لتر بدون تجليد|430-620|fridge
  Refrigerator with a big freezer.|ثلاجة مع فريزر كبير.
LG fridge 420 litres, freezer below|براد إل جي 420 لترًا، الفريزر في الأسفل|360-520|fridge
  Refrigerator that needs little power.|ثلاجة توفر الكهرباء.
Small fridge for one person|براد صغير لشخص واحد|80-160|fridge
  Mini refrigerator for a student.|ثلاجة ميني للطلاب.
Bosch dishwasher, 12 place settings|جلاية بوش 12 طقمًا|300-430|dishwasher
  Quiet and saves water.|صوتها خفيف وتوفر الماء.
Gas cooker with five burners|فرن غاز بخمسة رؤوس|220-350|cooker
  Gas stove with a big oven. Kitchen range for every pot.|طباخ غاز للمطبخ مع فرن كبير، موقد ممتاز. بوتاغاز، غاز طبخ مع فرن.
Philips air fryer XXL|قلاية هوائية فيليبس XXL|110-170|air-fryer
  Fries without oil. Healthy cooking.|إير فراير، قلاية هوا بدون زيت. تقلي بلا زيت.
Kenwood kitchen machine 5 litres|عجانة كينوود 5 لتر|140-230|mixer
  Stand mixer and blender for dough and cakes. Food processor for every day.|خلاط وعجانة للعجين والكاتو. مع قطع إضافية.`,
  "washing-machines": `
LG washing machine 9 kg, direct drive|غسالة إل جي 9 كيلو بمحرك مباشر|310-420|washing-machine
  Automatic washer for a family.|غسالة أوتوماتيك للعائلة.
Samsung washer and dryer 10/6 kg|غسالة ونشافة سامسونغ 10/6 كيلو|450-580|washing-machine
  Washes and dries laundry in one go. Tumble dryer included. Clothes dryer.|غسيل وتنشيف بجهاز واحد. نشافة ثياب وغسالة معًا. مجفف ملابس وغسالة.
Beko washing machine 7 kg|غسالة بيكو 7 كيلو|210-290|washing-machine
  Automatic washer for a family.|غسالة أوتوماتيك للعائلة.`,
  "air-conditioning-heating": `
Gree split air conditioner 12,000 BTU|مكيف سبليت غري 12,000 وحدة|290-380|air-conditioner
  AC for summer and winter. AC unit with remote control. Aircon for one room.|إي سي بارد وساخن للصيف والشتاء. وحدة تكييف مع ريموت. مكيف للغرفة.
LG inverter air conditioner 18,000 BTU|مكيف إل جي إنفرتر 18,000 وحدة|520-660|air-conditioner
  AC for summer and winter. AC unit with remote control. Aircon for a salon.|إي سي بارد وساخن للصيف والشتاء. وحدة تكييف مع ريموت. مكيف للصالون.
Diesel heater with chimney pipe|صوبيا مازوت مع بوري|90-180|heater
  Warms two rooms. Room heating for the mountains. Stove heater.|مدفأة مازوت تدفئ غرفتين. وجاق للجبل. دفاية للشتاء.
Tower fan with remote control|مروحة عمودية مع جهاز تحكم|35-70|tower-fan
  Electric fan, very quiet. Ventilator for hot days. Standing fan.|مروحة كهربا ستاند، صوتها خفيف. مراوح للصيف. مروحة واقفة.`,
  "solar-generators": `
Solar kit: 6 panels, inverter and lithium battery|نظام طاقة شمسية: 6 ألواح وإنفرتر وبطارية ليثيوم|2300-3400|solar-panels
  Complete solar power system, installation possible. Solar energy, with lithium batteries. Solar panels with battery.|نظام طاقة شمسية كامل مع عاكس وإمكانية التركيب. سولار كامل مع بطاريات ليثيوم.
Perkins generator 20 kVA, silent|مولد بيركنز 20 كيلو فولت أمبير صامت|3200-4700|generator
  Electric power for a whole building, runs on diesel. Genset.|موتور كهرباء يكفي بناية، يعمل على المازوت. جنريتر، مولد ديزل.
UPS with two tubular batteries|يو بي إس مع بطاريتين أنبوبيتين|380-560|batteries
  Backup power when the electricity is cut.|للإنارة والإنترنت عند انقطاع الكهرباء، مع بطاريات جديدة.
Growatt inverter 5 kW|إنفرتر غروات 5 كيلو واط|520-680|inverter
  For a solar power system.|عاكس لنظام طاقة شمسية. محول طاقة.`,
};
