/**
 * Builds a PDF by hand: it cuts the lines into pages, writes the numbered objects one after
 * another and notes where each begins. The table of those places must match the text exactly,
 * since readers use it to find the objects. No lines still give one empty page.
 */
const LINES_PER_PAGE = 56;

/** A plain document of text lines in one typewriter face, as many pages long as it takes. */
export function writePdf(lines: readonly string[]): Buffer {
  const pageCount = Math.max(1, Math.ceil(lines.length / LINES_PER_PAGE));
  const pages = Array.from({ length: pageCount }, (_, index) =>
    lines.slice(index * LINES_PER_PAGE, (index + 1) * LINES_PER_PAGE),
  );
  // Objects 1 to 3 are the catalog, the page list and the font. Each page then takes two, itself
  // and its drawing: index 1 gives 6 and 7.
  const pageNumber = (index: number) => 4 + index * 2;
  const kids = pages.map((_, index) => `${pageNumber(index)} 0 R`).join(' ');
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    `<< /Type /Pages /Kids [${kids}] /Count ${pageCount} >>`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Courier /Encoding /WinAnsiEncoding >>',
    ...pages.flatMap((page, index) => {
      // Backslashes and brackets would end or garble a PDF string, so they are escaped.
      const text = page.map((line) => `(${line.replace(/[\\()]/g, '\\$&')}) '`).join('\n');
      // The quote operator steps down 13 points before it writes, so the 56th line stands at 800 -
      // 56 * 13 = 72, above the page's lower edge.
      const drawing = `BT /F1 10 Tf 13 TL 50 800 Td\n${text}\nET`;
      return [
        `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents ${pageNumber(index) + 1} 0 R /Resources << /Font << /F1 3 0 R >> >> >>`,
        `<< /Length ${drawing.length} >>\nstream\n${drawing}\nendstream`,
      ];
    }),
  ];

  let file = '%PDF-1.4\n';
  const places = objects.map((object, index) => {
    // Characters count as bytes here because the file is written as Latin-1, one byte for each.
    const place = file.length;
    file += `${index + 1} 0 obj\n${object}\nendobj\n`;
    // An entry must be exactly 20 bytes long, the space before the line break included.
    return `${String(place).padStart(10, '0')} 00000 n \n`;
  });
  const table = file.length;
  const size = objects.length + 1;
  file += `xref\n0 ${size}\n0000000000 65535 f \n${places.join('')}`;
  file += `trailer\n<< /Size ${size} /Root 1 0 R >>\nstartxref\n${table}\n%%EOF\n`;
  return Buffer.from(file, 'latin1');
}
