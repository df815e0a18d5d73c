/** With a calling code, or as people of the country write them: "03 123 456", "71 12 34 56". Years and mileages stay. */
const PHONE_NUMBER =
  /(?<!\d)(?:(?:\+|00)\d(?:[\s.-]?\d){7,14}|(?:0[1-9]|7\d|81)[\s.-]?(?:\d{3}[\s.-]?\d{3}|\d{2}(?:[\s.-]?\d{2}){2}))(?!\d)/g;

const withLatinDigits = (text: string) =>
  text.replace(/[٠-٩]/g, (digit) => String(digit.charCodeAt(0) & 0xf));

/** Numbers stay out of descriptions: buyers ask for them by pressing the mark. */
export function withoutPhoneNumbers(text: string): string {
  let result = "";
  let end = 0;
  for (const { 0: number, index } of withLatinDigits(text).matchAll(PHONE_NUMBER)) {
    result += `${text.slice(end, index)}[redacted phone number]`;
    end = index + number.length;
  }
  return result + text.slice(end);
}
