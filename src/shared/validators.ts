/** Checks for what users type and for the layouts that projects bring along. */

import { DEFAULT_MONITOR_AUDIO_CHIPS, DEFAULT_MONITOR_EVENT_CHIPS } from './constants';
import {
  AudioTableType,
  HostnameSize,
  HostnameType,
  MAX_MONITOR_AUDIO_CHIPS,
  MAX_MONITOR_EVENT_CHIPS,
  MonitorEventChipType,
} from './ui-constants';

export function isValidIpAddress(text: string): boolean {
  const parts = text.split('.');
  return parts.length === 4 && parts.every((part) => /^(0|[1-9]\d{0,2})$/.test(part) && Number(part) <= 255);
}

export function isValidSubnetMask(text: string): boolean {
  if (!isValidIpAddress(text)) return false;
  const bits = text.split('.').map((part) => Number(part).toString(2).padStart(8, '0'));
  return /^1+0*$/.test(bits.join(''));
}

export function isValidHostname(text: string, type: HostnameType): boolean {
  const longest =
    type === HostnameType.DEVICE ? HostnameSize.VEXAA2_SDK_DEVICE_HOSTNAME_SIZE : HostnameSize.VEXAA2_SDK_HOSTNAME_SIZE;
  if (text.length > longest) return false;
  return text.split('.').every((label) => label.length <= 63 && /^[a-z\d]([a-z\d-]*[a-z\d])?$/i.test(label));
}

/** The six bytes may stand apart by ":", "-" or one blank. */
export function isValidMacAddress(text: string | null | undefined): boolean {
  return /^[\da-f]{2}([:\s-][\da-f]{2}){5}$/i.test(text?.trim() ?? '');
}

export function isValidPort(text: string): boolean {
  return /^\d+$/.test(text) && Number(text) >= 1 && Number(text) <= 65_535;
}

/** Texts that a project may hold in a list of layouts. */
interface Chips<Text extends string> {
  known: readonly Text[];
  max: number;
  /** In warnings. */
  one: string;
  many: string;
}

const audioChips: Chips<AudioTableType> = {
  known: Object.values(AudioTableType),
  max: MAX_MONITOR_AUDIO_CHIPS,
  one: 'audio table type',
  many: 'Audio chips',
};

const eventChips: Chips<MonitorEventChipType> = {
  known: Object.values(MonitorEventChipType),
  max: MAX_MONITOR_EVENT_CHIPS,
  one: 'event chip type',
  many: 'Event chips',
};

/** The layouts of an audio view that can be used; the fallback when there is none. */
export function validateAudioChipArray(
  value: unknown,
  fallback: readonly string[] = DEFAULT_MONITOR_AUDIO_CHIPS,
): string[] {
  return validate(value, fallback, audioChips);
}

/** The event tables that can be shown; the fallback when there is none. */
export function validateEventChipArray(
  value: unknown,
  fallback: readonly string[] = DEFAULT_MONITOR_EVENT_CHIPS,
): string[] {
  return validate(value, fallback, eventChips);
}

function normalize<Text extends string>(value: string, { known, one }: Chips<Text>): Text | undefined {
  if (!value) return undefined;
  const wanted = value.toLowerCase();
  const found = known.find((text) => text.toLowerCase() === wanted);
  if (!found) console.warn(`Unknown ${one} "${value}" found in project. Using fallback value.`);
  return found;
}

function validate<Text extends string>(value: unknown, fallback: readonly string[], chips: Chips<Text>): string[] {
  const texts = Array.isArray(value) ? value.filter((element) => typeof element === 'string') : [];
  const valid = texts.map((text) => normalize(text, chips)).filter((text) => text !== undefined);
  if (valid.length === 0) return [...fallback];
  if (valid.length > chips.max) {
    console.warn(
      `${chips.many} array truncated from ${valid.length} to ${chips.max} valid items (max supported). Invalid items were already removed.`,
    );
  }
  return valid.slice(0, chips.max);
}
