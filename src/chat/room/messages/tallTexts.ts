/** Some screens full; a message may hold thousands of line breaks. */
const MOST_LINES = 60;

/** The beginning of a text that is too tall; any other text as it is. */
export function cutTallText(text: string): string {
  const lines = text.split("\n", MOST_LINES + 1);
  return lines.length > MOST_LINES ? lines.slice(0, MOST_LINES).join("\n") : text;
}
