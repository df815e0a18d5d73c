export const ENGLISH = `
# safety: Trade safely
Most deals on Vendoro go well. These habits keep it that way.
## Before you meet
- Ask for more photos when something is unclear.
- Be careful with prices far below the usual ones.
- Never send money or codes in advance.
## When you meet
- Choose a busy place in daylight, and tell somebody where you are.
- Try the item before you pay.
- For cars and homes, check the papers with the authorities first.

# sell-faster: Sell faster
A good ad sells by itself.
- Take photos in daylight, from all sides. Ads with five photos or more get twice as many calls.
- Write what the item is in the title: make, model, size.
- Say honestly what is worn or broken.
## Promote your ad
Featured ads stand above ordinary ones, elite ads above all others. A boost puts your ad back on top of the list.

# terms-of-use: Terms of use
By using Vendoro you agree to these terms.
## Your account
You are responsible for what happens in your account. Keep your password to yourself and tell us when somebody else has used it.
## Your ads
- You may only sell what belongs to you and what the law allows.
- One ad for each item, in the category and place where it belongs.
- Photos and texts must be your own.
## What we do
Vendoro brings buyers and sellers together. The contract is between you and the other person. We may remove ads and close accounts that break these terms.
## Payments
Packages are valid for the time and place named in the offer. Money in the wallet expires on the date shown there.

# privacy-policy: Privacy policy
We collect only what the marketplace needs.
## What we keep
- Your name, e-mail address and phone number.
- Your ads, searches and messages.
- The place you choose, and your position when you allow it.
## What others see
Buyers see your name, your picture and, if you want it, your phone number.
## Your rights
You can read, correct and delete your data. Write to us through the request form.

# delivery-terms: Delivery terms
Buyers can have many items delivered and pay cash at the door.
## For buyers
- The seller has two days to accept your order.
- You may look at the item before you pay.
- If it is not as described, the courier takes it back.
## For sellers
- Pack the item well. Parcels weigh 30 kg at most.
- You receive your money within five working days after delivery.

# delivery-prices: Delivery prices and times
| Parcel | Within a region | To other regions
| Up to 2 kg | 3 USD, 1 to 2 days | 4 USD, 2 to 4 days
| Up to 10 kg | 5 USD, 1 to 2 days | 7 USD, 2 to 4 days
| Up to 30 kg | 9 USD, 2 to 3 days | 14 USD, 3 to 5 days

# prohibited-ads: Why was my ad not published?
Every ad is checked before it appears. These are the usual reasons for a refusal.
- The photos do not show the item, or carry phone numbers and logos.
- The ad is in the wrong category or was posted twice.
- The item may not be sold: weapons, medicine, tobacco, protected animals, copies of brands.
Change the ad and post it again. It costs nothing.

# verify-your-account: Verify your account
A verified account shows others that you are who you say you are.
## What you need
- An identity card or a passport that is still valid.
- Good light for two photos of your face.
## How long it takes
We look at your photos within 24 hours. They are only used for this check.
`;
