type Phrases = readonly (readonly [en: string, ar: string])[];

export const GOODS_ENDINGS: Phrases = [
  ["as new", "كالجديد"],
  ["with receipt", "مع الفاتورة"],
  ["with warranty", "مع كفالة"],
  ["hardly used", "استعمال خفيف"],
  ["still in its box", "العلبة لم تُفتح"],
  ["quick sale", "للبيع السريع"],
  ["very good price", "سعر مغرٍ"],
  ["one owner", "مالك واحد"],
];

export const CAR_ENDINGS: Phrases = [
  ["full option", "فل أوبشن"],
  ["one owner", "مالك واحد"],
  ["company source", "مصدر الشركة"],
  ["no accidents", "خالية من الحوادث"],
  ["very clean", "نظيفة جدًا"],
  ["low mileage", "كيلومترات قليلة"],
];

export const GOODS_SENTENCES: Phrases = [
  [
    "Everything works as it should, you can test it when you come.",
    "كل شيء يعمل كما يجب، ويمكنك تجربته عند الحضور.",
  ],
  ["Bought last year and kept with care.", "الشراء في العام الماضي والاستعمال بعناية."],
  ["A few light marks, visible in the photos.", "آثار بسيطة ظاهرة في الصور."],
  ["I am selling because we are moving abroad.", "سبب البيع السفر إلى الخارج."],
  ["Original parts only, nothing was repaired.", "القطع أصلية ولم يتم إصلاح أي شيء."],
  ["The price is fair, serious buyers only please.", "السعر منصف، الرجاء من الجادين فقط."],
  ["Can be seen any day after 5 pm.", "يمكن المعاينة يوميًا بعد الخامسة مساءً."],
  ["Smoke-free home, no pets.", "منزل خالٍ من التدخين والحيوانات."],
  ["Delivery can be arranged within the region.", "يمكن ترتيب التوصيل ضمن المنطقة."],
];

export const CAR_SENTENCES: Phrases = [
  [
    "All services were done at the dealer, the book is complete.",
    "كل أعمال الصيانة تمت لدى الوكالة والدفتر كامل.",
  ],
  ["New tyres and brakes since spring.", "إطارات وفرامل جديدة منذ الربيع."],
  ["Registered and inspected for this year.", "مسجلة ومعاينة لهذا العام."],
  ["Air conditioning is ice cold.", "التكييف ممتاز."],
  ["No paint work, bring your mechanic along.", "الدهان أصلي، ويمكنك إحضار الميكانيكي معك."],
  ["Economical in the city and quiet on the highway.", "اقتصادية داخل المدينة وهادئة على الطريق السريع."],
  ["Exchange for a smaller car is possible.", "المبادلة بسيارة أصغر ممكنة."],
];

export const HOME_SENTENCES: Phrases = [
  [
    "Bright rooms, quiet street, five minutes from schools and shops.",
    "غرف مضيئة وشارع هادئ، على بعد خمس دقائق من المدارس والمحلات.",
  ],
  ["The building has a generator and round-the-clock water.", "المبنى مزود بمولد ومياه على مدار الساعة."],
  ["Renovated two years ago, new kitchen and bathrooms.", "تجديد كامل قبل سنتين مع مطبخ وحمامات جديدة."],
  ["Two parking places and a storage room belong to it.", "مع موقفين للسيارات وغرفة تخزين."],
  ["Open view over the mountains.", "إطلالة مفتوحة على الجبال."],
  ["Solar panels cover the daily needs.", "ألواح الطاقة الشمسية تغطي الحاجة اليومية."],
  ["Papers are ready, the keys can be handed over at once.", "الأوراق جاهزة والتسليم فوري."],
  ["Visits by appointment, also at weekends.", "المعاينة بموعد مسبق، حتى في عطلة نهاية الأسبوع."],
];

export const ANIMAL_SENTENCES: Phrases = [
  ["Healthy, playful and used to children.", "صحة جيدة وطبع مرح ومحبة للأطفال."],
  ["Vaccinated and dewormed, the booklet comes along.", "مع كل اللقاحات ودفتر الصحة."],
  ["Only to a good home with enough space.", "فقط لبيت مناسب فيه مساحة كافية."],
  ["You are welcome to visit before you decide.", "أهلًا بكم للزيارة قبل اتخاذ القرار."],
];

export const WORK_SENTENCES: Phrases = [
  [
    "Experience is welcome, but willingness to learn counts more.",
    "الخبرة مرحب بها، لكن الرغبة في التعلم أهم.",
  ],
  ["Good English and Arabic are needed.", "إجادة العربية والإنكليزية مطلوبة."],
  ["Sundays and public holidays are free.", "الآحاد والعطل الرسمية إجازة."],
  ["Please send a short message with your previous work.", "الرجاء إرسال رسالة قصيرة عن الأعمال السابقة."],
  ["Transport is paid.", "بدل النقل مدفوع."],
];

export const SERVICE_SENTENCES: Phrases = [
  ["Ten years of experience, references on request.", "خبرة عشر سنوات، مع توفر مراجع عند الطلب."],
  ["Fixed price before the work begins.", "السعر محدد قبل بدء العمل."],
  [
    "Available seven days a week, also on short notice.",
    "متوفرون سبعة أيام في الأسبوع حتى في اللحظة الأخيرة.",
  ],
  ["Clean work with a guarantee of six months.", "عمل نظيف مع كفالة ستة أشهر."],
];

export const BECAUSE_OF_CALLS = {
  en: "Call or send a message: [redacted phone number]",
  ar: "للاتصال أو المراسلة: [redacted phone number]",
};
