/** Follows how the text written so far ends: blocks begin on lines of their own, and blanks are never doubled. */
export class Flow {
  private gap = 0;
  private isStart = true;
  private endsBlank = true;

  /** Asks for line breaks before whatever comes next. */
  breakLines(count: number): void {
    this.gap = Math.max(this.gap, count);
  }

  /** A text as it stands between tags, where line ends and rows of blanks mean one blank. */
  text(raw: string): string {
    const text = raw.replace(/[ \t\r\n\f]+/g, " ");
    return this.write(this.endsBlank || this.gap > 0 ? text.trimStart() : text);
  }

  write(text: string): string {
    if (!text) {
      return "";
    }
    const breaks = this.isStart ? "" : "\n".repeat(this.gap);
    this.gap = 0;
    this.isStart = false;
    this.endsBlank = /\s$/.test(text);
    return breaks + text;
  }
}
