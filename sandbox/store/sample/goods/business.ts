export const BUSINESS: Record<string, string> = {
  "restaurant-equipment": `
Espresso machine, two groups|ماكينة إسبرسو برأسين|1400-2900|espresso-machine
  Professional coffee machine for a café. Commercial machine for coffee shops. For a café, restaurant or hotel.|مكنة إكسبرس للمقاهي. ماكينة قهوة إكسبرس للمحلات.
Shawarma grill with four burners|شواية شاورما بأربع شعلات|280-520|upright-grill
  Shawarma machine for a restaurant.|مكنة شاورما مع سيخ للمطاعم.
Display fridge for pastry shop|براد عرض لمحل حلويات|650-1300|display-fridge
  Glass showcase that cools cakes. Commercial fridge.|واجهة براد زجاج للحلو والكاتو. براد محل للحلويات.
Pizza oven with stone floor|فرن بيتزا بأرضية حجرية|900-2200|pizza-oven
  Commercial oven for a restaurant or bakery.|فرن للمطاعم والأفران، يصلح للمناقيش.`,
  "industrial-machines": `
CNC wood router 130 x 250 cm|راوتر خشب CNC مقاس 130 × 250 سم|4200-7800|cnc-router
  Machine that cuts and carves wood by computer.|مكنة حفر وقص خشب على الكمبيوتر.
Sewing machine Juki, industrial|ماكينة خياطة جوكي صناعية|320-560|sewing-machine
  For a workshop.|مكنة للمشاغل.
Welding machine 250 A with mask|ماكينة لحام 250 أمبير مع قناع|140-290|welder
  Electric welder for steel.|مكنة تلحيم حديد على الكهرباء.
Air compressor 300 litres|كمبرسور هواء 300 لتر|260-480|compressor
  For workshops and painters.|ضاغط هواء للورش والدهان، كمبريسور هوا.`,
  "farming-equipment": `
Massey Ferguson tractor, 75 HP|جرار ماسي فيرغسون 75 حصانًا|8500-15500|tractor
  Farm tractor with plough. Agricultural tractor.|تراكتور زراعي مع محراث.
Olive press for small farms|معصرة زيتون للمزارع الصغيرة|2600-5400|olive-press
  Machine that presses olives. Olive oil press.|مكنة لعصر الزيتون. لعصر زيت الزيتون.
Drip irrigation for one hectare|شبكة ري بالتنقيط لهكتار واحد|420-900|drip-hoses
  Pipes for watering plants. Watering system, irrigation system.|نباريش ري وتنقيط للمزروعات. نظام ري للمزارع.
Beehives with colonies|قفران نحل مع خلايا|90-160|beehives
  Bees that are used to our climate. Honey bees.|قفير نحل بلدي. خلية نحل للعسل. منحلة صغيرة كاملة.`,
  "shops-for-transfer": `
Mini market with stock, ready to run|ميني ماركت مع البضاعة جاهز للعمل|18000-52000|shop
  Supermarket or grocery on a busy street. Grocery store.|سوبرماركت أو دكانة سمانة على شارع تجاري. محل سمانة. بقالة مع رفوفها.
Barber shop with four chairs|صالون حلاقة مع أربعة كراسٍ|9000-21000|shop
  Men's hair salon with its customers.|محل حلاقة رجالي مع زبائنه.
Coffee kiosk on the main road|كشك قهوة على الطريق العام|7000-16000|kiosk
  Small coffee shop, also sells snacks. Café with two tables.|إكسبرس مع زبائنه، كوفي شوب صغير. كافيه على الطريق. مقهى صغير.`,
  "tools-materials": `
Makita drill set with two batteries|طقم مثقاب ماكيتا مع بطاريتين|110-210|drill
  Cordless power drill and screwdriver. Electric tool set.|دريل على البطارية ومفك كهربا. عدة كهربائية للشغل.
Stone tiles, 60 square metres|بلاط حجري، 60 مترًا مربعًا|480-950|tiles
  For floors and walls.|بلاط أرض وحيطان.
Scaffolding for four floors|سقالات لأربعة طوابق|900-1900|scaffolding
  Steel, for building sites.|سقالة حديد لورش البناء.
Complete toolbox, 120 pieces|صندوق عدة كامل من 120 قطعة|60-130|toolbox
  Hand tools: spanners, hammer and screwdrivers. Tool set for home and workshop. Tool kit.|شنطة عدة: مفاتيح وشاكوش ومفكات. عدة شغل يدوية. صندوق أدوات.`,
  "trucks-buses": `
Mercedes Actros 2544 with crane|مرسيدس أكتروس 2544 مع رافعة|24000-46000|crane-truck
  Lorry for heavy goods. Crane truck.|كميون مع ونش للأحمال الثقيلة. رافعة على شاحنة.
Isuzu pick-up truck with fridge box|بيك أب إيسوزو مع صندوق تبريد|9500-18500|box-truck
  Lorry for cold goods. Refrigerated truck.|كميون مبرد للبضائع. شاحنة براد.
Toyota Coaster bus, 30 seats|باص تويوتا كوستر 30 راكبًا|14000-29000|bus
  Minibus for passengers and schools.|باص ركاب أو مدرسة.
Mitsubishi Canter dump truck|ميتسوبيشي كانتر قلاب|11000-21000|dump-truck
  Tipper lorry for sand and stones.|كميون قلاب للرمل والبحص.`,
  boats: `
Fishing boat 6 m with Yamaha 60 HP|قارب صيد 6 أمتار مع محرك ياماها 60 حصانًا|5500-11500|fishing-boat
  Motor boat with all its papers. Speed boat for fishing trips.|شختورة أو فلوكة مع أوراقها. قارب سريع.
Sailing yacht 11 m, three cabins|يخت شراعي 11 مترًا بثلاث مقصورات|38000-74000|yacht
  Sailing boat for family trips. Sailboat.|مركب شراع للرحلات العائلية. قارب شراعي.
Jet ski with trailer|جت سكي مع مقطورة|5200-9800|jet-ski
  Water scooter for two people.|جيت سكي لشخصين. دراجة مائية.`,
  "spare-parts-accessories": `
Set of four alloy rims, 18 inch|أربعة جنوط ألمنيوم 18 إنش|260-620|rims
  Car wheels without scratches. Wheels for most cars.|جنطات سيارة بدون خدوش. دواليب وجنوط سيارة.
Car battery 70 Ah, new|بطارية سيارة 70 أمبير جديدة|65-110|car-battery
  Starts every car, also in winter.|تشغل كل السيارات حتى في الشتاء.
Car holder for iPhone with charger|حامل سيارة لهاتف آيفون مع شاحن|12-30|phone-stand
  Phone holder for the car's dashboard. Phone mount.|حامل تلفون أو هاتف للسيارة. ستاند موبايل للسيارة.
Leather seat covers, full set|أغطية مقاعد جلدية، طقم كامل|90-210|car-seats
  Car seat covers that fit most cars.|فرش سيارة جلد، غطا مقاعد السيارة كلها.
Android screen with rear camera|شاشة أندرويد مع كاميرا خلفية|110-230|car-screen
  Car screen with maps and bluetooth. Car stereo.|شاشة سيارة مع خرائط وبلوتوث. مسجلة سيارة.`,
  services: `
iPhone screen repair at your home|تصليح شاشات آيفون في منزلك|20-120|phone
  Phone repair while you wait. Mobile repair and new batteries. Screen replacement, we fix every phone.|تصليح هواتف وتلفونات أثناء الانتظار. صيانة هواتف وتبديل بطاريات. تبديل شاشات.
House cleaning by the hour|تنظيف منازل بالساعة|5-12|living-room
  Cleaning company, a maid comes to your house. Cleaning lady or housekeeper. Cleaner for houses, office cleaning, too.|شركة تنظيف، نرسل عاملة لتنضيف بيوت ومكاتب. شغالة أو عاملة منزلية بالساعة. تنظيفات عامة.
Moving furniture, truck with two workers|نقل أثاث، شاحنة مع عاملين|80-220|box-truck
  Movers for houses and offices. Transport of furniture. Moving company, we bring the moving truck.|نقليات: نقل عفش وفرش وغراض البيت. نقل بيوت ومكاتب. شركة نقل بضاعة وأثاث.
Private maths lessons, all levels|دروس خصوصية في الرياضيات لكل المستويات|10-25|books
  Tutor for school and university. Maths teacher, also for English lessons.|أستاذ أو مدرس خصوصي، دروس ماتس للمدرسة والجامعة. معلم رياضيات ولغات، تعليم خصوصي.
Electrician, day and night|كهربائي ليلًا ونهارًا|15-60|toolbox
  Repairs lights, cables and fuses. Electrical repairs.|معلم أو فني كهرباء للتمديد والتصليح. تصليح كهرباء وإنارة، منازل ومحلات.
Wedding photographer with drone|مصور أعراس مع درون|350-900|camera
  Photography and video for parties. Videographer.|تصوير فوتو وفيديو للأعراس والحفلات. مصور فيديو.
Airport transfer, clean car|توصيل إلى المطار بسيارة نظيفة|20-45|sedan
  Taxi to and from the airport. Cab with a driver. Airport pickup.|تاكسي، توصيلة من المطار وإليه. سيارة أجرة مع سائق. سرفيس عالمطار.
Painting of flats and villas|دهان شقق وفيلات|200-1500|tv-corner
  House painting by a painter with experience. Wall paint and decoration. Apartment painting.|معلم دهان منازل ومحلات. دهين بيوت ومكاتب. دهان حيطان.`,
  "jobs-offered": `
Accountant with three years of experience|محاسب مع خبرة ثلاث سنوات|700-1200|workroom
  We are hiring, accounting job in an office. Bookkeeper, full time.|مطلوب محاسب أو محاسبة لشركة. وظيفة في المحاسبة.
Waiters for a seaside restaurant|نوادل لمطعم على البحر|400-650|restaurant
  We are hiring, restaurant job with tips. Waitress or waiter, also for students.|مطلوب نادل أو غارسون، عمل في مطعم. شغل بمطعم، نادلة أو نادل.
React developer, remote possible|مطور React، العمل عن بعد ممكن|1500-2800|laptop
  We are hiring a software developer and programmer. Web developer, IT job.|مطلوب مبرمج كمبيوتر، ديفلوبر. مطور مواقع وبرامج.
Nurse for a private clinic|ممرضة لعيادة خاصة|800-1300|offices
  We are hiring, nursing job with fixed hours. For a clinic or hospital.|مطلوب ممرض أو ممرضة، نيرس. وظيفة تمريض.
Delivery driver with own scooter|سائق توصيل مع دراجة نارية خاصة|450-700|scooter
  We are hiring a driver for a restaurant. Driver job.|مطلوب شوفير ديليفري لمطعم. وظيفة سائق على موتسيك.
Sales assistant for a clothes shop|موظفة مبيعات لمحل ألبسة|450-700|shop
  We are hiring a saleswoman, sales job. Salesman wanted, too.|مطلوب بياعة أو مندوب مبيعات. موظف مبيعات أو بائع.`,
  "jobs-wanted": `
Civil engineer looks for work in Beirut|مهندس مدني يبحث عن عمل في بيروت|1000-1800|scaffolding
  Ten years on building sites. Looking for an engineering job. Site engineer.|مهندس عمار مع خبرة في الورش. مهندس ورشة.
Experienced cook, oriental kitchen|طباخ خبير بالمطبخ الشرقي|700-1200|kitchen
  Chef for a restaurant or hotel.|شيف أو طاهي لمطعم أو فندق.
English and French teacher|معلمة لغة إنكليزية وفرنسية|600-1000|books
  Language teacher for school and home. English lessons for all ages.|مدرسة لغات، معلمة انكليزي وفرنسي. تعليم لغات لكل الأعمار.
Graphic designer, part time|مصممة غرافيك بدوام جزئي|400-800|monitor
  Designs logos, menus and websites. Logo design and social media.|غرافيك ديزاينر، تصميم شعارات ومواقع. تصميم لوغو وإعلانات.`,
};
