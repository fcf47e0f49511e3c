import { useEffect } from 'react';
import { ToastContainer } from '../notices/ToastContainer';
import { useAppState } from '../state/application/store';
import { Theme } from '../state/application/theme';
import { useProject } from '../state/project/store';
import styles from './App.module.css';
import { AppFooter } from './AppFooter';
import { AppHeader } from './AppHeader';
import { AppSideBar } from './AppSideBar';
import { DIALOGS } from './dialogs';
import { ErrorBoundary } from './ErrorBoundary';
import { PAGES } from './pages';
import { startWindow } from './start';

/** The whole page of the window. */
export function App() {
  const { preferences } = useAppState();
  useEffect(startWindow, []);
  return (
    <div className={styles.app}>
      <AppHeader />
      <AppSideBar>
        <ToastContainer theme={Theme.fromId(preferences.theme).id} />
        <ShownPage />
        <AppFooter />
      </AppSideBar>
      {DIALOGS.map((Dialog, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the list never changes
        <Dialog key={index} />
      ))}
    </div>
  );
}

function ShownPage() {
  const { activePage } = useProject().projectState;
  const page = PAGES[activePage];
  return (
    <main className={styles.main}>
      {page && (
        <ErrorBoundary key={activePage} feature={page.feature}>
          <page.component />
        </ErrorBoundary>
      )}
    </main>
  );
}
