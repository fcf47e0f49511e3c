import { useCallback, useState } from 'react';
import { SUPPORTED_WAV_SAMPLE_RATES } from '~/shared/constants';
import { AudioFunctionType } from '~/shared/enums';
import { ipcMessage } from '~/shared/messages';
import type { WavHeaderInfo } from '~/shared/wav-header';
import { fs, ipc } from '~/ui/bridge/bridge';
import { takeUnlessDropped, useLookAgain } from '~/ui/common/use-look-again';

/** A file with an error can't be played. With a warning it plays, at a loss. */
export interface WavValidationResult {
  errorString?: string;
  warningString?: string;
}

/**
 * Judges a file that sources are to play, and again when the user comes back to the window, perhaps from mending it. What
 * sinks record is not there yet.
 */
export function useWavValidation(
  filePath: string,
  deviceSampleRate: number,
  deviceUsbResolution: number,
  side: AudioFunctionType,
) {
  const [result, setResult] = useState<WavValidationResult>({});
  const isValidated = side === AudioFunctionType.SourceAudioData && filePath.toLowerCase().endsWith('.wav');
  const validate = useCallback(() => {
    if (isValidated) {
      return takeUnlessDropped(validateWavFile(filePath, deviceSampleRate, deviceUsbResolution), setResult);
    }
    setResult({});
    return undefined;
  }, [isValidated, filePath, deviceSampleRate, deviceUsbResolution]);
  useLookAgain(validate);
  return result;
}

export async function validateWavFile(
  filePath: string,
  deviceSampleRate: number,
  deviceUsbResolution: number,
): Promise<WavValidationResult> {
  if (!fs.exists(filePath)) return { errorString: 'File does not exist.' };
  try {
    const header = await ipc.invoke(ipcMessage.VALIDATE_WAV_FILE, filePath);
    if ('error' in header) return { errorString: header.error };
    return {
      errorString: findError(header, deviceSampleRate),
      warningString: findLoss(header, deviceUsbResolution),
    };
  } catch (error) {
    console.error('Error validating WAV file:', error);
    return { errorString: (error instanceof Error && error.message) || 'Unknown error' };
  }
}

function findError({ sampleRate, wavFormatSupported, wavSampleRateSupported }: WavHeaderInfo, deviceRate: number) {
  if (!wavFormatSupported) return 'The file is an unsupported format. Only PCM or float formats are supported.';
  if (!wavSampleRateSupported) {
    const rates = SUPPORTED_WAV_SAMPLE_RATES.map((rate) => `${rate} Hz`).join(' and ');
    return `The file's sample rate (${sampleRate} Hz) is not supported. Only ${rates} are supported.`;
  }
  if (sampleRate === deviceRate) return undefined;
  return `The file's sample rate (${sampleRate} Hz) does not match the device's (${deviceRate} Hz)`;
}

function findLoss({ bitDepth }: WavHeaderInfo, usbResolution: number) {
  if (bitDepth <= usbResolution) return undefined;
  return `${bitDepth}-bit file will be converted to ${usbResolution}-bit USB audio. This may reduce audio quality.`;
}
