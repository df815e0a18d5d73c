/**
 * Holds sample goods as text, one template string under each category name, from dogs to antiques.
 * Each product takes two lines: the first has an English title, an Arabic title, a price range and
 * a short picture-like word, the second an English and an Arabic description. A bar separates the
 * parts, so none may contain one: "Pair of canaries" carries 35-70 and `canaries`. The two
 * adoption entries, a rescue dog and two kittens, have the range 0-0. Each string begins with a
 * line break, which whoever splits it into lines has to expect. Nothing is parsed or checked here.
 */
export const LEISURE: Record<string, string> = {
  dogs: `
Golden retriever puppies, vaccinated|جراء غولدن ريتريفر مع لقاحات|250-500|retrievers
  Small dogs of pure breed.|كلاب صغيرة من سلالة أصلية.
Siberian husky, one year old|هاسكي سيبيري عمره سنة|200-420|husky
  Male dog with blue eyes.|كلب هسكي ذكر بعيون زرقاء. جرو كبر عندنا.
Toy poodle with passport|توي بودل مع جواز سفر|350-700|poodle
  Small dog with curly hair.|كلب صغير شعره مجعد.
Friendly rescue dog looking for a home|كلب ودود يبحث عن بيت|0-0|dog
  For adoption, he likes people.|للتبني، كلب يحب الناس. كلب أليف.`,
  cats: `
Persian kittens, three months old|قطط شيرازية عمرها ثلاثة أشهر|100-260|kittens
  Fluffy little cats.|بسينات شيرازي شعرها طويل.
British shorthair with papers|قط بريطاني قصير الشعر مع أوراق|250-480|cat
  Calm tomcat of pure breed.|بسين هادئ من سلالة أصلية.
Two playful kittens for adoption|قطتان صغيرتان للتبني|0-0|kittens
  Little cats, brother and sister.|بسينات أخ وأخت.`,
  "birds-fish": `
Talking African grey parrot with cage|ببغاء رمادي إفريقي متكلم مع قفص|450-900|parrot
  A bird that speaks Arabic and whistles.|كاسكو يحكي عربي ويصفر.
Pair of canaries|زوج كناري|35-70|canaries
  Birds that sing all day. Singing birds.|كنار مغرد، عصافير تغني طول النهار. طيور زينة.
Aquarium 200 litres with tropical fish|حوض أسماك 200 لتر مع أسماك استوائية|120-300|aquarium
  Fish tank with filter, pump and light. Fishes of many colours.|أكواريوم أو حوض سمك مع فلتر ومضخة وإضاءة. أسماك زينة ملونة.`,
  "farm-animals": `
Arabian mare, five years old|فرس عربية عمرها خمس سنوات|2500-6500|horse
  Calm horse for riding. Not a pony, for grown riders.|خيل للركوب، حصان هادئ الطبع.
Dairy goats from the Bekaa|ماعز حلوب من البقاع|180-320|goats
  Healthy animals from our farm. Milk goats.|معزاية وصغارها من مزرعتنا. ماعز للحليب.
Twenty laying hens|عشرون دجاجة بيّاضة|120-200|hens
  Healthy chickens from our farm. Poultry for a small farm.|دجاج بلدي من مزرعتنا. دجاجات بلدية.`,
  "pet-supplies": `
Cat tower with three levels|بيت قطط بثلاث طبقات|40-90|cat-tower
  Cat tree and scratching post. A place to play and rest. Cat scratcher.|بيت للبسينات مع عمود للخرمشة. بيت قطط للعب والراحة. برج قطط.
Dog food 15 kg, sealed bag|طعام كلاب 15 كيلو، كيس مختوم|35-65|food-bag
  Dry pet food for adult dogs.|أكل ناشف للكلاب.
Travel box for medium dogs|صندوق سفر للكلاب المتوسطة|30-70|pet-carrier
  Pet carrier, a cage that closes well. Dog crate or kennel.|قفص لنقل الكلاب أو بيت كلب صغير. بوكس لنقل الكلب. صندوق نقل.`,
  "strollers-car-seats": `
Chicco stroller with rain cover|عربة أطفال شيكو مع غطاء مطر|90-180|stroller
  Baby carriage that folds with one hand. Buggy for a baby.|عرباية بيبي تطوى بيد واحدة. عربة بيبي خفيفة.
Car seat group 1/2/3 with Isofix|كرسي سيارة للأطفال مع إيزوفيكس|70-150|child-seat
  Baby and child seat for the car.|مقعد للطفل في السيارة، كرسي للبيبي.
Twin stroller, folds flat|عربة توأم قابلة للطي|120-260|twin-stroller
  Baby carriage for two children. Double stroller.|عرباية لولدين. عربة مزدوجة.`,
  toys: `
Lego Technic crane, complete|رافعة ليغو تكنيك كاملة|60-140|toy-crane
  Building blocks for children from ten years.|لعبة مكعبات للتركيب، للأولاد من عمر عشر سنوات.
Wooden train set with 80 pieces|قطار خشبي من 80 قطعة|30-65|toy-train
  Toy train with rails and bridges.|ترين لعبة مع سكة وجسور.
Ride-on electric jeep for children|جيب كهربائي للأطفال|110-220|toy-car
  Toy car with a battery and remote control. Kids' car.|سيارة لعبة للأولاد على البطارية مع ريموت. سيارة ولاد كهربائية.
Large soft teddy bear|دب محشو كبير|15-40|teddy-bear
  Stuffed toy, clean and soft. Plush animal, stuffed bear.|دبدوب كبير، دمية ناعمة ونظيفة. لعبة قطن.`,
  "kids-clothing": `
Bag of baby clothes, 0 to 6 months|كيس ثياب أطفال من 0 إلى 6 أشهر|20-45|baby-clothes
  Clothes for a newborn. Baby outfits for every day.|تياب بيبي للمواليد. لبس ولادي.
School uniform, age 8|زي مدرسي لعمر 8 سنوات|15-30|school-uniform
  Clothes for the new school year.|مريول مدرسة بحالة الجديد.
Winter boots for girls, size 30|جزمة شتوية للبنات، قياس 30|12-28|boots
  Warm children's shoes.|بوط ولادي دافئ. حذاء أطفال للشتاء.`,
  "nursery-furniture": `
Cot with mattress and changing table|سرير أطفال مع فرشة وطاولة تغيير|120-260|cot
  Crib, a baby bed from birth.|تخت بيبي للرضيع من الولادة.
Bunk bed in white wood|سرير طابقين من الخشب الأبيض|180-360|bunk-bed
  Two beds for two children. Toddler and kids' bed.|تخت ولد بطابقين، ينام فيه ولدان. سرير خشب للأولاد.`,
  bicycles: `
Trek Marlin 7 mountain bike, size L|دراجة جبلية تريك مارلين 7، قياس L|420-620|bicycle
  Bicycle with disc brakes. MTB for the mountains.|بسكليت جبلي مع ديسك. دراجة للجبل.
Road bike in carbon, 54 cm|دراجة طريق كربون 54 سم|650-1300|bicycle
  Light racing bicycle.|بسكليت سباق خفيف.
City bike with basket|دراجة مدينة مع سلة|90-190|city-bicycle
  Bicycle for ladies and men.|بسكليت نسائي ورجالي.
Children's bike with side wheels|دراجة أطفال مع عجلات جانبية|35-80|small-bicycle
  Small bicycle for boys and girls. Kids' bicycle.|بسكليت ولادي للصبيان والبنات.
Folding bike, 20 inch|دراجة قابلة للطي 20 إنش|120-240|small-bicycle
  Bicycle that fits into a car. Foldable bike.|بسكليت بينطوى ويدخل في السيارة.`,
  "gym-fitness": `
Treadmill with 3 HP motor|جهاز مشي بمحرك 3 أحصنة|320-620|treadmill
  Running machine for walking and jogging. Exercise machine.|مشاية كهربا، جهاز ركض ومشي. آلة مشي وركض للرياضة. جهاز جري.
Set of dumbbells up to 25 kg|مجموعة دمبلز حتى 25 كيلو|110-230|dumbbells
  Weights with their stand.|أوزان حديد مع ستاند، أثقال.
Home gym with cable tower|جهاز رياضة منزلي متعدد الاستعمال|280-640|home-gym
  Fitness machine, gym equipment for the whole body. Exercise machine for muscles. Multi gym.|ماكينة رياضة، معدات جيم لكل الجسم. جهاز حديد للعضلات. أدوات رياضية.
Yoga mat and blocks|بساط يوغا مع مكعبات|15-35|yoga-mat
  Exercise mat for yoga and pilates.|فرشة يوغا ورياضة. سجادة يوغا.`,
  "water-winter-sports": `
Ski set with boots, size 43|عدة تزلج مع حذاء قياس 43|160-380|skis
  Skis, boots and poles for the snow. Winter sports.|عدة سكي للثلج مع العصي. سكي على الثلج.
Inflatable paddle board with pump|لوح تجديف قابل للنفخ مع منفاخ|190-330|paddle-board
  SUP board for sea and lake. Stand up paddle.|بادل بورد للبحر والبحيرة. لوح للبحر مع مجذاف.
Diving gear with regulator|عدة غطس مع منظم هواء|340-720|diving-gear
  Scuba equipment with mask and fins.|عدة غوص مع قناع وزعانف.`,
  "camping-outdoor": `
Tent for six people, waterproof|خيمة لستة أشخاص مقاومة للمطر|90-210|tent
  Camping tent, up in five minutes. Family tent for 6 persons.|خيمة كامبينغ، جاهزة بخمس دقائق. خيمة عائلية لـ 6 أشخاص.
Portable fridge 12V, 35 litres|براد متنقل 12 فولت 35 لتر|170-290|cool-box
  Cool box for camping and for the car. Ice box for trips. Camping cooler.|براد كامبينغ للسيارة، ثلاجة رحلات. براد رحلات.
Telescope for stargazing|تلسكوب لمراقبة النجوم|120-340|telescope
  Shows the moon and the planets.|منظار لرؤية القمر والكواكب.`,
  "musical-instruments": `
Handmade oud from Damascus wood|عود يدوي من خشب دمشقي|220-680|oud
  Oriental lute with its bag.|عود شرقي للعزف مع شنطة.
Yamaha digital piano with 88 keys|بيانو ياماها رقمي 88 مفتاحًا|430-760|piano
  Electric piano with stand and pedal. Keyboard for learners.|بيانو كهربا مع ستاند ودواسة. أورغ للتعليم.
Fender Stratocaster electric guitar|غيتار كهربائي فندر ستراتوكاستر|480-850|guitar
  With cable and bag.|غيتار كهربا مع شنطة.
Darbuka with inlaid shell|دربكة مطعمة بالصدف|60-150|darbuka
  Oriental hand drum.|طبلة شرقية للإيقاع.`,
  books: `
Complete works of Khalil Gibran|الأعمال الكاملة لجبران خليل جبران|25-60|volumes
  Poems and stories, bound in leather. Poetry and prose.|قصائد وقصص بغلاف مجلد. شعر ونثر.
University books, engineering, second year|كتب جامعية، هندسة، سنة ثانية|20-70|books
  Textbooks for students.|كتب جامعة للطلاب.
Box of French novels|صندوق روايات فرنسية|15-40|books
  Stories and classics to read.|قصص وروايات كلاسيكية بالفرنسي.
Encyclopaedia in 24 volumes|موسوعة من 24 مجلدًا|60-150|volumes
  Encyclopedia, complete, in English.|كاملة وباللغة الإنكليزية.`,
  "antiques-collections": `
Ottoman coffee set in silver|طقم قهوة عثماني من الفضة|180-620|coffee-set
  Antique tray with six cups.|طقم قهوة قديم: صينية مع ستة فناجين.
Old Lebanese banknotes, full series|أوراق نقدية لبنانية قديمة، مجموعة كاملة|90-340|banknotes
  Old money for collectors. Also some old coins and currency. Lebanese lira notes.|مصاري وعملات قديمة لهواة الجمع. ليرات وقطع نقدية قديمة. ليرة لبنانية قديمة.
Wall clock from the 1920s|ساعة حائط من عشرينيات القرن الماضي|120-380|clock
  Antique clock that still runs. Vintage clock.|ساعة قديمة ما زالت تعمل. أنتيك.
Stamp album 1945 to 1975|ألبوم طوابع من 1945 إلى 1975|70-260|stamp-album
  Collection of old postage stamps. Post stamps from many countries.|مجموعة طوابع بريدية قديمة.`,
};
