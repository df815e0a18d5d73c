export const LEISURE: Record<string, string> = {
  dogs: `
Golden retriever puppies, vaccinated|جراء غولدن ريتريفر مع لقاحات|250-500|retrievers
Siberian husky, one year old|هاسكي سيبيري عمره سنة|200-420|husky
Toy poodle with passport|توي بودل مع جواز سفر|350-700|poodle
Friendly rescue dog looking for a home|كلب ودود يبحث عن بيت|0-0|dog`,
  cats: `
Persian kittens, three months old|قطط شيرازية عمرها ثلاثة أشهر|100-260|kittens
British shorthair with papers|قط بريطاني قصير الشعر مع أوراق|250-480|cat
Two playful kittens for adoption|قطتان صغيرتان للتبني|0-0|kittens`,
  "birds-fish": `
Talking African grey parrot with cage|ببغاء رمادي إفريقي متكلم مع قفص|450-900|parrot
Pair of canaries|زوج كناري|35-70|canaries
Aquarium 200 litres with tropical fish|حوض أسماك 200 لتر مع أسماك استوائية|120-300|aquarium`,
  "farm-animals": `
Arabian mare, five years old|فرس عربية عمرها خمس سنوات|2500-6500|horse
Dairy goats from the Bekaa|ماعز حلوب من البقاع|180-320|goats
Twenty laying hens|عشرون دجاجة بيّاضة|120-200|hens`,
  "pet-supplies": `
Cat tower with three levels|بيت قطط بثلاث طبقات|40-90|cat-tower
Dog food 15 kg, sealed bag|طعام كلاب 15 كيلو، كيس مختوم|35-65|food-bag
Travel box for medium dogs|صندوق سفر للكلاب المتوسطة|30-70|pet-carrier`,
  "strollers-car-seats": `
Chicco stroller with rain cover|عربة أطفال شيكو مع غطاء مطر|90-180|stroller
Car seat group 1/2/3 with Isofix|كرسي سيارة للأطفال مع إيزوفيكس|70-150|child-seat
Twin stroller, folds flat|عربة توأم قابلة للطي|120-260|twin-stroller`,
  toys: `
Lego Technic crane, complete|رافعة ليغو تكنيك كاملة|60-140|toy-crane
Wooden train set with 80 pieces|قطار خشبي من 80 قطعة|30-65|toy-train
Ride-on electric jeep for children|جيب كهربائي للأطفال|110-220|toy-car
Large soft teddy bear|دب محشو كبير|15-40|teddy-bear`,
  "kids-clothing": `
Bag of baby clothes, 0 to 6 months|كيس ثياب أطفال من 0 إلى 6 أشهر|20-45|baby-clothes
School uniform, age 8|زي مدرسي لعمر 8 سنوات|15-30|school-uniform
Winter boots for girls, size 30|جزمة شتوية للبنات، قياس 30|12-28|boots`,
  "nursery-furniture": `
Cot with mattress and changing table|سرير أطفال مع فرشة وطاولة تغيير|120-260|cot
Bunk bed in white wood|سرير طابقين من الخشب الأبيض|180-360|bunk-bed`,
  bicycles: `
Trek Marlin 7 mountain bike, size L|دراجة جبلية تريك مارلين 7، قياس L|420-620|bicycle
Road bike in carbon, 54 cm|دراجة طريق كربون 54 سم|650-1300|bicycle
City bike with basket|دراجة مدينة مع سلة|90-190|city-bicycle
Children's bike with side wheels|دراجة أطفال مع عجلات جانبية|35-80|small-bicycle
Folding bike, 20 inch|دراجة قابلة للطي 20 إنش|120-240|small-bicycle`,
  "gym-fitness": `
Treadmill with 3 HP motor|جهاز مشي بمحرك 3 أحصنة|320-620|treadmill
Set of dumbbells up to 25 kg|مجموعة دمبلز حتى 25 كيلو|110-230|dumbbells
Home gym with cable tower|جهاز رياضة منزلي متعدد الاستعمال|280-640|home-gym
Yoga mat and blocks|فرشة يوغا مع مكعبات|15-35|yoga-mat`,
  "water-winter-sports": `
Ski set with boots, size 43|عدة تزلج مع حذاء قياس 43|160-380|skis
Inflatable paddle board with pump|لوح تجديف قابل للنفخ مع منفاخ|190-330|paddle-board
Diving gear with regulator|عدة غطس مع منظم هواء|340-720|diving-gear`,
  "camping-outdoor": `
Tent for six people, waterproof|خيمة لستة أشخاص مقاومة للمطر|90-210|tent
Portable fridge 12V, 35 litres|براد متنقل 12 فولت 35 لتر|170-290|cool-box
Telescope for stargazing|تلسكوب لمراقبة النجوم|120-340|telescope`,
  "musical-instruments": `
Handmade oud from Damascus wood|عود يدوي من خشب دمشقي|220-680|oud
Yamaha digital piano with 88 keys|بيانو ياماها رقمي 88 مفتاحًا|430-760|piano
Fender Stratocaster electric guitar|غيتار كهربائي فندر ستراتوكاستر|480-850|guitar
Darbuka with inlaid shell|دربكة مطعمة بالصدف|60-150|darbuka`,
  books: `
Complete works of Khalil Gibran|الأعمال الكاملة لجبران خليل جبران|25-60|volumes
University books, engineering, second year|كتب جامعية، هندسة، سنة ثانية|20-70|books
Box of French novels|صندوق روايات فرنسية|15-40|books
Encyclopaedia in 24 volumes|موسوعة من 24 مجلدًا|60-150|volumes`,
  "antiques-collections": `
Ottoman coffee set in silver|طقم قهوة عثماني من الفضة|180-620|coffee-set
Old Lebanese banknotes, full series|أوراق نقدية لبنانية قديمة، مجموعة كاملة|90-340|banknotes
Wall clock from the 1920s|ساعة حائط من عشرينيات القرن الماضي|120-380|clock
Stamp album 1945 to 1975|ألبوم طوابع من 1945 إلى 1975|70-260|stamp-album`,
};
