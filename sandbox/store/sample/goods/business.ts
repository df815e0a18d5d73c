export const BUSINESS: Record<string, string> = {
  "restaurant-equipment": `
Espresso machine, two groups|ماكينة إسبرسو برأسين|1400-2900|espresso-machine
Shawarma grill with four burners|شواية شاورما بأربع شعلات|280-520|upright-grill
Display fridge for pastry shop|براد عرض لمحل حلويات|650-1300|display-fridge
Pizza oven with stone floor|فرن بيتزا بأرضية حجرية|900-2200|pizza-oven`,
  "industrial-machines": `
CNC wood router 130 x 250 cm|راوتر خشب CNC مقاس 130 × 250 سم|4200-7800|cnc-router
Sewing machine Juki, industrial|ماكينة خياطة جوكي صناعية|320-560|sewing-machine
Welding machine 250 A with mask|ماكينة لحام 250 أمبير مع قناع|140-290|welder
Air compressor 300 litres|كمبرسور هواء 300 لتر|260-480|compressor`,
  "farming-equipment": `
Massey Ferguson tractor, 75 HP|جرار ماسي فيرغسون 75 حصانًا|8500-15500|tractor
Olive press for small farms|معصرة زيتون للمزارع الصغيرة|2600-5400|olive-press
Drip irrigation for one hectare|شبكة ري بالتنقيط لهكتار واحد|420-900|drip-hoses
Beehives with colonies|قفران نحل مع خلايا|90-160|beehives`,
  "shops-for-transfer": `
Mini market with stock, ready to run|ميني ماركت مع البضاعة جاهز للعمل|18000-52000|shop
Barber shop with four chairs|صالون حلاقة بأربعة كراسٍ|9000-21000|shop
Coffee kiosk on the main road|كشك قهوة على الطريق العام|7000-16000|kiosk`,
  "tools-materials": `
Makita drill set with two batteries|طقم مثقاب ماكيتا مع بطاريتين|110-210|drill
Stone tiles, 60 square metres|بلاط حجري، 60 مترًا مربعًا|480-950|tiles
Scaffolding for four floors|سقالات لأربعة طوابق|900-1900|scaffolding
Complete toolbox, 120 pieces|صندوق عدة كامل من 120 قطعة|60-130|toolbox`,
  "trucks-buses": `
Mercedes Actros 2544 with crane|مرسيدس أكتروس 2544 مع رافعة|24000-46000|crane-truck
Isuzu pick-up truck with fridge box|بيك أب إيسوزو مع صندوق تبريد|9500-18500|box-truck
Toyota Coaster bus, 30 seats|باص تويوتا كوستر 30 راكبًا|14000-29000|bus
Mitsubishi Canter dump truck|ميتسوبيشي كانتر قلاب|11000-21000|dump-truck`,
  boats: `
Fishing boat 6 m with Yamaha 60 HP|قارب صيد 6 أمتار مع محرك ياماها 60 حصانًا|5500-11500|fishing-boat
Sailing yacht 11 m, three cabins|يخت شراعي 11 مترًا بثلاث مقصورات|38000-74000|yacht
Jet ski with trailer|جت سكي مع مقطورة|5200-9800|jet-ski`,
  "spare-parts-accessories": `
Set of four alloy rims, 18 inch|أربعة جنوط ألمنيوم 18 إنش|260-620|rims
Car battery 70 Ah, new|بطارية سيارة 70 أمبير جديدة|65-110|car-battery
Car holder for iPhone with charger|حامل سيارة لهاتف آيفون مع شاحن|12-30|phone-stand
Leather seat covers, full set|أغطية مقاعد جلدية، طقم كامل|90-210|car-seats
Android screen with rear camera|شاشة أندرويد مع كاميرا خلفية|110-230|car-screen`,
  services: `
iPhone screen repair at your home|تصليح شاشات آيفون في منزلك|20-120|phone
House cleaning by the hour|تنظيف منازل بالساعة|5-12|living-room
Moving furniture, truck with two workers|نقل أثاث، شاحنة مع عاملين|80-220|box-truck
Private maths lessons, all levels|دروس خصوصية في الرياضيات لكل المستويات|10-25|books
Electrician, day and night|كهربائي ليلًا ونهارًا|15-60|toolbox
Wedding photographer with drone|مصور أعراس مع درون|350-900|camera
Airport transfer, clean car|توصيل إلى المطار بسيارة نظيفة|20-45|sedan
Painting of flats and villas|دهان شقق وفيلات|200-1500|tv-corner`,
  "jobs-offered": `
Accountant with three years of experience|محاسب مع خبرة ثلاث سنوات|700-1200|workroom
Waiters for a seaside restaurant|نوادل لمطعم على البحر|400-650|restaurant
React developer, remote possible|مطور React، العمل عن بعد ممكن|1500-2800|laptop
Nurse for a private clinic|ممرضة لعيادة خاصة|800-1300|offices
Delivery driver with own scooter|سائق توصيل مع دراجة نارية خاصة|450-700|scooter
Sales assistant for a clothes shop|موظفة مبيعات لمحل ألبسة|450-700|shop`,
  "jobs-wanted": `
Civil engineer looks for work in Beirut|مهندس مدني يبحث عن عمل في بيروت|1000-1800|scaffolding
Experienced cook, oriental kitchen|طباخ خبير بالمطبخ الشرقي|700-1200|kitchen
English and French teacher|معلمة لغة إنكليزية وفرنسية|600-1000|books
Graphic designer, part time|مصممة غرافيك بدوام جزئي|400-800|monitor`,
};
