export const HOME: Record<string, string> = {
  "living-room": `
Corner sofa in grey linen, seven seats|كنبة زاوية من الكتان الرمادي، سبعة مقاعد|350-750|corner-sofa
Solid walnut coffee table|طاولة وسط من خشب الجوز|90-220|coffee-table
Pair of armchairs with footstool|كرسيان مع مسند للقدمين|160-320|armchairs
TV unit with drawers, 180 cm|خزانة تلفاز مع جوارير 180 سم|110-260|tv-unit
Handmade wool carpet 2 x 3 m|سجادة صوف يدوية 2 × 3 م|180-600|carpet`,
  "bedroom-furniture": `
Double bed with storage and mattress|سرير مزدوج مع تخزين وفرشة|260-520|bed
Wardrobe with sliding doors and mirror|خزانة ثياب بأبواب جرارة ومرآة|280-560|wardrobe
Chest of drawers in oak|شوفونييرة من السنديان|120-240|drawers`,
  "dining-kitchen": `
Dining table for eight with chairs|طاولة سفرة لثمانية أشخاص مع كراسٍ|320-780|dining-table
Set of copper pots from Tripoli|طقم طناجر نحاس من طرابلس|80-210|pots
Dinner service of 48 pieces|طقم مائدة من 48 قطعة|70-180|dishes
Bar stools, set of four|أربعة كراسي بار|100-220|stools`,
  "office-furniture": `
Standing desk 160 cm with motor|مكتب كهربائي قابل للرفع 160 سم|210-360|desk
Ergonomic office chair|كرسي مكتب مريح للظهر|90-240|office-chair
Metal archive cabinet with lock|خزانة أرشيف معدنية مع قفل|80-160|filing-cabinet`,
  "garden-outdoor": `
Rattan garden set with cushions|طقم حديقة راتان مع وسائد|240-520|garden-set
Olive tree in a large pot|شجرة زيتون في حوض كبير|60-180|olive-tree
Gas barbecue with four burners|منقل غاز بأربعة رؤوس|150-340|barbecue
Wooden swing seat for the terrace|مرجوحة خشبية للتراس|130-290|swing`,
  "decoration-lighting": `
Crystal chandelier with 12 arms|ثريا كريستال باثنتي عشرة ذراعًا|150-480|chandelier
Framed oil painting of Byblos harbour|لوحة زيتية مؤطرة لميناء جبيل|90-380|painting
Large round mirror with brass frame|مرآة دائرية كبيرة بإطار نحاسي|60-140|mirror
Set of scented candles|مجموعة شموع معطرة|12-35|candles`,
  "women-clothing": `
Evening dress in emerald green, size 38|فستان سهرة أخضر زمردي، قياس 38|60-220|evening-dress
Wool winter coat, worn twice|معطف صوف شتوي، لُبس مرتين|50-140|coat
Wedding dress with veil|فستان زفاف مع طرحة|250-900|wedding-dress
Linen summer set, size M|طقم صيفي من الكتان، قياس M|25-60|summer-set`,
  "men-clothing": `
Navy suit, slim fit, size 50|بدلة كحلية ضيقة، قياس 50|90-220|suit
Leather jacket, size L|جاكيت جلد، قياس L|70-180|leather-jacket
Levi's 501 jeans, W32 L32|جينز ليفايز 501 قياس 32|25-55|jeans
Pack of five cotton shirts|خمسة قمصان قطنية|30-70|shirts`,
  "shoes-bags": `
Adidas Samba, size 42|حذاء أديداس سامبا، قياس 42|55-95|sneakers
Leather handbag, hand stitched|حقيبة يد جلدية مخيطة يدويًا|60-240|handbag
High heels in red suede, size 37|كعب عالٍ شمواه أحمر، قياس 37|35-90|heels
Cabin suitcase with four wheels|حقيبة سفر صغيرة بأربع عجلات|40-85|suitcase`,
  "jewellery-watches": `
18 karat gold necklace|عقد ذهب عيار 18|350-1200|necklace
Engagement ring with certified diamond|خاتم خطوبة بألماسة موثقة|900-3200|ring
Seiko 5 automatic watch|ساعة سايكو 5 أوتوماتيك|140-260|round-watch
Silver bracelet with turquoise|سوار فضة مع فيروز|40-120|bracelet`,
  "beauty-care": `
Dyson Airwrap with all brushes|دايسون إيرراب مع كل الفرش|340-460|hair-styler
Original perfume 100 ml, sealed|عطر أصلي 100 مل، مختوم|55-160|perfume
Make-up set in a travel case|طقم مكياج في حقيبة سفر|35-90|make-up`,
};
