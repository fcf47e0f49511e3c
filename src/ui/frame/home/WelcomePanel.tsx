import { isPlaceholder, NO_PAGE_YET, videoPage } from '~/shared/addresses';
import { FunctionId, LogLevels } from '~/shared/enums';
import type { PageToHost } from '~/shared/host-channels';
import { ipcMessage } from '~/shared/messages';
import { hasHost, ipc } from '~/ui/bridge/bridge';
import { ResourceEntry } from '~/ui/common/layout';
import { CvnIcon2 } from '~/ui/kit/react';
import { report } from '~/ui/state/report';
import styles from './home.module.css';
import { Section } from './Section';
import thumbnail from './video-thumbnail.svg';

type HelpRequest = keyof PageToHost & `HELP_OPEN_${string}`;

const help = (label: string, text: string, request: HelpRequest, icon = '') => ({
  label,
  text,
  icon,
  action: () => ipc.send(ipcMessage[request]),
});

const resources = [
  help('release-notes', 'Release Notes', 'HELP_OPEN_RELEASE_NOTES'),
  help('welcome-open-guide-link', 'Vexa Analyzer Studio Quick Start Guide', 'HELP_OPEN_QSG'),
];
const faq = help('faq', 'FAQs', 'HELP_OPEN_FAQ');
const knownIssues = help('known-issues', 'Known issues', 'HELP_OPEN_KNOWN_ISSUES');
const moreResources = [
  help('sdk-guide', 'Vexa Analyzer Studio User Guide', 'HELP_OPEN_USER_GUIDE'),
  help('welcome-open-wiki-link', 'Wiki pages', 'HELP_OPEN_WIKI', 'library-s'),
];

/** Where to read and watch more. */
export function WelcomePanel() {
  return (
    <div className={styles.welcome}>
      <Section title="Helpful Resources">
        {resources.map((entry) => (
          <ResourceEntry key={entry.label} {...entry} />
        ))}
        <div className={styles.line}>
          <ResourceEntry {...faq} /> and <ResourceEntry {...knownIssues} />
        </div>
        {moreResources.map((entry) => (
          <ResourceEntry key={entry.label} {...entry} />
        ))}
      </Section>
      <Section title="Vexa Videos">
        <button
          type="button"
          className={styles.video}
          title="Click to watch video"
          aria-label="Watch Vexa videos"
          onClick={openVideo}
        >
          <img src={thumbnail} alt="Vexa Videos - Video Thumbnail" />
          <span>
            <CvnIcon2 name="play-m" />
          </span>
        </button>
      </Section>
    </div>
  );
}

async function openVideo() {
  if (isPlaceholder(videoPage)) {
    report(FunctionId.AllFunction, LogLevels.INFO, NO_PAGE_YET, { notice: true });
    return;
  }
  if (!hasHost()) {
    console.error('Failed to open video: IPC bridge is not available.');
    return;
  }
  try {
    const { success, error = 'Unknown error' } = await ipc.invoke(ipcMessage.SHELL_OPEN_EXTERNAL, videoPage);
    if (!success) console.error('Failed to open video:', error);
  } catch (error) {
    console.error('Failed to open video:', error);
  }
}
