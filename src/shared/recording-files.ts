import { PortAudioFileType } from './enums';

/** Recordings are written in the form that their name asks for. */
export function fileTypeOf(path: string): PortAudioFileType {
  const extension = path.slice(path.lastIndexOf('.') + 1).toLowerCase();
  if (extension === 'wav') return PortAudioFileType.WAV;
  return extension === 'csv' || extension === 'dat' ? PortAudioFileType.CSV : PortAudioFileType.RAW;
}
