/**
 * Supplies the goods for furniture, household, clothing and beauty categories as text, keyed by
 * category slug, which `read` in index.ts turns into objects when that module loads. A line
 * starting at the margin opens a new item and an indented line continues it, so losing the indent
 * would turn a description into a separate item. Fields are split on "|" by position: "Solid
 * walnut coffee table|…|90-220|coffee-table" gives price [90, 220] and picture "coffee-table", so
 * no text may contain that character. Slugs must differ from those in LEISURE and BUSINESS, which
 * are spread later and would replace the whole list.
 */
export const HOME: Record<string, string> = {
  "living-room": `
Corner sofa in grey linen, seven seats|كنبة زاوية من الكتان الرمادي، سبعة مقاعد|350-750|corner-sofa
  L-shaped couch for the living room or salon. The sofa set comes with a three seater. Opens into a sofa bed.|صوفا حرف L لغرفة الجلوس أو الصالون. طقم كنبات كامل مع ركنة، قعدة للعائلة. كنبة بسبعة مقاعد، بتفتح تخت، صوفا بيد.
Solid walnut coffee table|طاولة وسط من خشب الجوز|90-220|coffee-table
  Low centre table for the salon. Also fits as a side table. Wooden, with a shelf for magazines.|طاولة قهوة منخفضة للصالون. تصلح أيضًا طاولة جانبية. طاولة خشب للوسط مع رف.
Pair of armchairs with footstool|كرسيان مع مسند للقدمين|160-320|armchairs
  Comfortable chairs for reading or for the salon. Accent chairs, one is a recliner.|كراسي صالون مريحة بذراعين. فوتوي هزاز مع أخيه.
TV unit with drawers, 180 cm|خزانة تلفاز مع جوارير 180 سم|110-260|tv-unit
  TV stand with a place for the receiver. Also a good cabinet or table for a big TV. TV bench or media console for your entertainment.|طاولة أو مكتبة تلفزيون مع مكان للريسيفر. وحدة تلفاز مع رفوف.
Handmade wool carpet 2 x 3 m|سجادة صوف يدوية 2 × 3 م|180-600|carpet
  Oriental rug, hand knotted. Persian rug style, for a large room.|سجاد عجمي شغل يد، عجمية أصلية للصالون. تصلح لغرفة كبيرة، بدل الموكيت.`,
  "bedroom-furniture": `
Double bed with storage and mattress|سرير مزدوج مع تخزين وفرشة|260-520|bed
  King size, part of a bedroom set. Also fits a queen size mattress, wooden bed frame. Bed with headboard.|تخت مجوز كينغ سايز مع مرتبة، من غرفة نوم كاملة. ماستر مع كومودينة، تخت عريض. تخت خشب مع فرشة طبية. سرير كبير لشخصين.
Wardrobe with sliding doors and mirror|خزانة ثياب مع أبواب جرارة ومرآة|280-560|wardrobe
  Big closet for clothes, easy to take apart. Also called an armoire, with shelves and drawers. Cupboard with three doors.|دولاب ملابس كبير، سهل الفك والتركيب. خزانة حيط مع رفوف وجوارير. خزانة خشب بثلاث درف. مع مرآة كبيرة على الباب.
Chest of drawers in oak|شوفونييرة جوارير من السنديان|120-240|drawers
  Dresser for a bedroom or hall. A commode with deep drawers.|خزانة أدراج أو شيفونيرة لغرفة النوم. كومود للثياب.`,
  "dining-kitchen": `
Dining table for eight with chairs|طاولة سفرة لثمانية أشخاص مع كراسٍ|320-780|dining-table
  Dining room set, the table can be made longer. Kitchen and dining furniture in solid wood. Wooden table and eight chairs.|غرفة سفرة كاملة، طاولة طعام قابلة للتوسيع. طاولة أكل للمطبخ أو الصالون. طاولة خشب مع 8 كراسي.
Set of copper pots from Tripoli|طقم طناجر نحاس من طرابلس|80-210|pots
  Cookware: pots and pans with lids. With a frying pan and a saucepan. Cooking pots for a big family.|أواني طبخ: طناجر ومقالي. مقلاية مع طنجرة كبيرة. عدة طبخ للمطبخ.
Dinner service of 48 pieces|طقم مائدة من 48 قطعة|70-180|dishes
  Dinner set: porcelain plates, bowls and cups. Dishes and cutlery, all crockery for guests. Tableware, dinnerware for twelve.|طقم صحون بورسلان: أطباق وزبادي وفناجين. صحون وكبايات وملاعق وشوك للضيوف. عدة سفرة لاثني عشر شخصًا.
Bar stools, set of four|أربعة كراسي بار|100-220|stools
  High seats for a bar or kitchen counter.|كراسي عالية أو طابوريات للبار والمطبخ.`,
  "office-furniture": `
Standing desk 160 cm with motor|مكتب كهربائي قابل للرفع 160 سم|210-360|desk
  Office table, also for a computer or for studying. Good work desk or study table. Electric, height adjustable.|طاولة مكتب للكمبيوتر أو الدرس، ترتفع على الكهرباء. طاولة دراسة أو شغل. مكتب عمل يعلو ويهبط.
Ergonomic office chair|كرسي مكتب مريح للظهر|90-240|office-chair
  Desk chair on wheels that turns and tilts. Computer chair, swivel, with armrests.|كرسي دوار على دواليب لطاولة المكتب. كرسي كمبيوتر للشغل.
Metal archive cabinet with lock|خزانة أرشيف معدنية مع قفل|80-160|filing-cabinet
  Steel filing cabinet for office papers.|خزانة ملفات من حديد للمكتب.`,
  "garden-outdoor": `
Rattan garden set with cushions|طقم حديقة راتان مع وسائد|240-520|garden-set
  Garden furniture: table and chairs for balcony or terrace. Outdoor patio set. Garden and balcony chairs, a lounge for summer evenings.|كراسي جنينة وطاولة للبلكون أو التراس. طقم بلكون أو تراس. أثاث خارجي للجنينة. جلسة حديقة كاملة.
Olive tree in a large pot|شجرة زيتون في حوض كبير|60-180|olive-tree
  Old plant that can go into your garden.|زيتونة معمرة، من أشجار الزيتون البلدي.
Gas barbecue with four burners|منقل غاز بأربعة رؤوس|150-340|barbecue
  BBQ grill, works with charcoal, too. Outdoor grill.|شواية باربكيو، تعمل أيضًا على الفحم. منقل شوي ومشاوي. مشواة للحديقة.
Wooden swing seat for the terrace|مرجوحة خشبية للتراس|130-290|swing
  Hanging bench for two people. Porch or garden swing.|أرجوحة أو هزازة لشخصين. مرجوحة جنينة. كرسي مرجوحة للحديقة.`,
  "decoration-lighting": `
Crystal chandelier with 12 arms|ثريا كريستال باثنتي عشرة ذراعًا|150-480|chandelier
  Ceiling lamp with new bulbs. Lamp and lighting for a hall. Hanging lamp.|لوستر للصالون، إضاءة سقف مع لمبات جديدة. لمبادير وثريا سقف، إنارة للبيت. لمبة معلقة.
Framed oil painting of Byblos harbour|لوحة زيتية مؤطرة لميناء جبيل|90-380|painting
  Original art, signed by the artist. Wall art, a picture for the salon. Artwork, painting on canvas.|من لوحات فنية أصلية، رسمة بالزيت موقعة من الرسام. تابلو أو صورة للصالون. لوحة على قماش. لوحة للحائط.
Large round mirror with brass frame|مرآة دائرية كبيرة بإطار نحاسي|60-140|mirror
  Wall mirror for the entrance.|مراية حائط للمدخل.
Set of scented candles|مجموعة شموع معطرة|12-35|candles
  Made by hand, a nice gift.|شمع شغل يد، هدية حلوة.`,
  "women-clothing": `
Evening dress in emerald green, size 38|فستان سهرة أخضر زمردي، قياس 38|60-220|evening-dress
  Long party gown, worn once. Prom dress for a party or engagement. Ball gown, also for a bridesmaid.|روب سهرة طويل للأعراس والحفلات. فستان خطبة أو تخرج. فستان حفلة طويل.
Wool winter coat, worn twice|معطف صوف شتوي، لُبس مرتين|50-140|coat
  Long ladies' coat, very warm. Jacket for women. Woollen overcoat.|كبوت نسائي طويل ودافئ. جاكيت نسائي للبرد. معطف صوف للشتاء.
Wedding dress with veil|فستان زفاف مع طرحة|250-900|wedding-dress
  Bridal gown, worn once.|فستان عروس أبيض، لُبس مرة واحدة.
Linen summer set, size M|طقم صيفي من الكتان، قياس M|25-60|summer-set
  Summer clothes for ladies: blouse and skirt.|بلوزة وتنورة للصيف. ثياب صيفية نسائية.`,
  "men-clothing": `
Navy suit, slim fit, size 50|بدلة كحلية ضيقة، قياس 50|90-220|suit
  Men's formal jacket and trousers, worn at one wedding. Also worn as a tuxedo. Blazer and trousers.|طقم رجالي رسمي، يصلح بدلة عرس للعريس. بدلة رسمية أو سموكينغ. جاكيت رسمي وبنطلون.
Leather jacket, size L|جاكيت جلد، قياس L|70-180|leather-jacket
  Men's jacket, real leather. Biker jacket in black.|سترة جلدية رجالية، جلد طبيعي. جاكيت جلد أسود للموتسيك.
Levi's 501 jeans, W32 L32|جينز ليفايز 501 قياس 32|25-55|jeans
  Blue denim trousers for men.|بنطلون جينز رجالي أزرق.
Pack of five cotton shirts|خمسة قمصان قطنية|30-70|shirts
  Men's shirts with long sleeves. Dress shirts.|شميزات رجالية بكم طويل. قمصان للشغل.`,
  "shoes-bags": `
Adidas Samba, size 42|حذاء أديداس سامبا، قياس 42|55-95|sneakers
  Sports shoes, sneakers for men and women. Running shoes, trainers.|سبادرين رياضة رجالي ونسائي. بوط رياضة للركض.
Leather handbag, hand stitched|حقيبة يد جلدية مخيطة يدويًا|60-240|handbag
  Ladies' bag with a long strap. Purse and wallet from the same leather.|شنطة نسائية مع زنار طويل للكتف. محفظة من الجلد نفسه.
High heels in red suede, size 37|كعب عالٍ شمواه أحمر، قياس 37|35-90|heels
  Elegant women's shoes for a party. Stilettos, ten centimetres. Ladies' shoes.|سكربينة نسائية للسهرات، كعب عالي. كندرة كعب عشرة سنتم. حذاء نسائي أحمر.
Cabin suitcase with four wheels|حقيبة سفر صغيرة بأربع عجلات|40-85|suitcase
  Travel bag, goes as hand luggage. Trolley bag, light luggage. Carry-on cabin bag.|شنطة سفر للطائرة، ترولي خفيف. حقيبة بدواليب للسفر. شنطة يد للطائرة.`,
  "jewellery-watches": `
18 karat gold necklace|عقد ذهب عيار 18|350-1200|necklace
  Gold chain with a pendant. Jewelry with its certificate.|سنسال دهب مع تعليقة. سلسلة مع شهادة.
Engagement ring with certified diamond|خاتم خطوبة بألماسة موثقة|900-3200|ring
  White gold with one stone, never worn. Also beautiful as a wedding ring.|خاتم ألماس سوليتير من الذهب الأبيض. محبس زواج، سوليتير.
Seiko 5 automatic watch|ساعة سايكو 5 أوتوماتيك|140-260|round-watch
  Men's wrist watch in steel.|ساعة يد رجالية ستانلس.
Silver bracelet with turquoise|سوار فضة مع فيروز|40-120|bracelet
  Bangle made by hand, pure silver.|إسوارة فضة شغل يد.`,
  "beauty-care": `
Dyson Airwrap with all brushes|دايسون إيرراب مع كل الفرش|340-460|hair-styler
  Hair dryer, curler and straightener in one. Hair styling tool. Hairdryer and curling iron.|للشعر: سيشوار وتمليس وتجعيد بجهاز واحد. مجفف شعر، فير وسيراميك للتصفيف.
Original perfume 100 ml, sealed|عطر أصلي 100 مل، مختوم|55-160|perfume
  Fragrance for men and women, not a copy. Cologne and eau de toilette, too. Parfum with a fresh scent.|ريحة أصلية رجالية ونسائية، بارفان غير مقلد. كولونيا وعطور فرنسية. عطر رجالي ونسائي.
Make-up set in a travel case|طقم مكياج في حقيبة سفر|35-90|make-up
  Cosmetics: lipstick, mascara and powder. Beauty products, foundation and eye shadow. Makeup kit with palette.|مستحضرات تجميل: أحمر شفاه وماسكارا وبودرة. ميك أب كامل، حمرة شفايف. علبة مكياج. أدوات تجميل كاملة.`,
};
