import { AppUpdatePanel } from './AppUpdatePanel';
import { FirmwareUpdatePanel } from './FirmwareUpdatePanel';
import { Section } from './Section';

export function LatestUpdatesPanel() {
  return (
    <Section title="Updates">
      <AppUpdatePanel />
      <FirmwareUpdatePanel />
    </Section>
  );
}
