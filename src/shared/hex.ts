/** As people write register values: "0x1F". Shorter numbers get zeros in front. */
export function hex(value: number, digits = 0): string {
  return `0x${value.toString(16).toUpperCase().padStart(digits, '0')}`;
}
