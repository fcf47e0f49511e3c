import { useState } from 'react';
import { CvnButton2, CvnIcon2, CvnSlider2, CvnToggletip2 } from '~/ui/kit/react';
import styles from './settings.module.css';

const LEVELS = [
  '1 - Errors',
  '2 - Warnings (recommended)',
  '3 - UI communication with the SDK (enter and exit)',
  '4 - UI communication with the SDK (return values)',
  '5 - SDK communication with the lower-level API (enter and exit)',
  '6 - SDK communication with the lower-level API (return values)',
  '7 - Details on communication between the PC and the HW',
  '8 - USB communication',
  '9 - USB timings',
];

/** How much the SDK and the window write into their traces. */
export function TraceSlider({
  minValue,
  maxValue,
  value,
  onChange,
}: {
  minValue: number;
  maxValue: number;
  value: number;
  onChange: (level: number) => void;
}) {
  const [isHelpOpen, setHelpOpen] = useState(false);
  return (
    <div>
      <div className={styles.levelLine}>
        <span>Tracing Level</span>
        <button type="button" id="tracing-level-help" aria-label="About the tracing levels">
          <CvnIcon2 name="info-s" />
        </button>
        <output>{value}</output>
      </div>
      <CvnToggletip2
        triggerId="tracing-level-help"
        toggleTitle="Tracing Level"
        placement="right"
        strategy="fixed"
        isDismissible
        isOpen={isHelpOpen}
        onCvnToggletipOpen={() => setHelpOpen(true)}
        onCvnToggletipClose={() => setHelpOpen(false)}
        style={{ '--toggletip-width': '400px' }}
      >
        They indicate the following tracing is added where higher levels include the tracing of the lower levels
        {LEVELS.map((level) => (
          <p key={level}>{level}</p>
        ))}
        <CvnButton2 slot="action" size="sm" kind="tertiary" isInverse onClick={() => setHelpOpen(false)}>
          Close
        </CvnButton2>
      </CvnToggletip2>
      <CvnSlider2
        id="tracing-level"
        aria-label="Tracing Level"
        min={minValue}
        max={maxValue}
        value={value}
        showActions={false}
        indicatorInterval={3}
        onCvnChange={({ detail }) => {
          if ('value' in detail && detail.value !== value) onChange(detail.value);
        }}
      />
    </div>
  );
}
