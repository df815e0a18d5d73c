/** A page with these lines, as the smallest possible PDF. */
export function createSheet(lines: readonly string[]): Buffer {
  // One printable ASCII character per glyph keeps string lengths equal to byte counts, which the
  // stream length and offsets below rely on. Brackets and backslashes would otherwise end or alter
  // the PDF string.
  const escaped = lines.map((line) => line.replace(/[^\x20-\x7e]/g, "?").replace(/[()\\]/g, "\\$&"));
  const text = escaped
    .map((line, index) => `${index === 0 ? "/F1 20 Tf" : "/F1 12 Tf"} (${line}) Tj T*`)
    .join("\n");
  const content = `BT 28 TL 60 760 Td\n${text}\nET`;
  // The order matters: each object is numbered by its place here, and references such as "4 0 R"
  // use those numbers.
  const objects = [
    "<< /Type /Catalog /Pages 2 0 R >>",
    "<< /Type /Pages /Kids [3 0 R] /Count 1 >>",
    "<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents 4 0 R /Resources << /Font << /F1 5 0 R >> >> >>",
    `<< /Length ${content.length} >>\nstream\n${content}\nendstream`,
    "<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica >>",
  ];
  let file = "%PDF-1.4\n";
  const offsets = objects.map((object, index) => {
    const offset = file.length;
    file += `${index + 1} 0 obj\n${object}\nendobj\n`;
    return String(offset).padStart(10, "0");
  });
  const table = file.length;
  // Entries must be exactly 20 bytes, hence the space before each line break.
  file += `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n${offsets.map((offset) => `${offset} 00000 n \n`).join("")}`;
  file += `trailer << /Size ${objects.length + 1} /Root 1 0 R >>\nstartxref\n${table}\n%%EOF\n`;
  return Buffer.from(file, "latin1");
}
