import { Divider } from '~/ui/common/layout';
import { AppUpdatePanel } from './AppUpdatePanel';
import { FirmwareUpdatePanel } from './FirmwareUpdatePanel';
import { Section } from './Section';

export function LatestUpdatesPanel() {
  return (
    <Section title="Updates">
      <AppUpdatePanel />
      <Divider />
      <FirmwareUpdatePanel />
    </Section>
  );
}
