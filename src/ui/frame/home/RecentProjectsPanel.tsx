import { PROJECT_EXT } from '~/shared/constants';
import { path } from '~/ui/bridge/bridge';
import { EllipsisText, ResourceEntry } from '~/ui/common/layout';
import { CvnButton2 } from '~/ui/kit/react';
import { newProject, openProject, openRecentProject } from '~/ui/state/project/requests';
import { useProject } from '~/ui/state/project/store';
import styles from './home.module.css';
import { Section } from './Section';

const LONGEST_TEXT = 32;

/** Where work begins: a new project, a file, or one of the last projects. */
export function RecentProjectsPanel() {
  const { recentProjects } = useProject();
  return (
    <Section title="Projects">
      <p>Create a new project or open an existing one.</p>
      <div className={styles.buttons}>
        <CvnButton2 size="sm" kind="primary" title="Create Project" onClick={newProject}>
          Create Project
        </CvnButton2>
        <CvnButton2 size="sm" kind="secondary" title="Open Project" onClick={() => openProject()}>
          Open Project
        </CvnButton2>
      </div>
      {recentProjects.length > 0 && (
        <div className={styles.recent}>
          <p>Recent Projects:</p>
          {recentProjects.map(({ path: file }, index) => (
            <div key={file} title={file} className={styles.recentProject}>
              <ResourceEntry
                label={`recent-projects-link-${index}`}
                text={shorten(path.basename(file, `.${PROJECT_EXT}`))}
                icon="document-m"
                action={() => openRecentProject(file)}
              />
              <EllipsisText>- {shorten(path.dirname(file))}</EllipsisText>
            </div>
          ))}
        </div>
      )}
    </Section>
  );
}

function shorten(text: string) {
  return text.length > LONGEST_TEXT ? `${text.slice(0, LONGEST_TEXT)}...` : text;
}
