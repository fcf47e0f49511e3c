/** One line of a CSV file, without its line end. An absent value gives an empty field. */
export function csvLine(values: readonly unknown[]) {
  return values.map(escapeValue).join(',');
}

function escapeValue(value: unknown) {
  const text = String(value ?? '');
  return /[",\n\r]/.test(text) ? `"${text.replaceAll('"', '""')}"` : text;
}
