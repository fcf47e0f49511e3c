import { Suspense } from 'react';
import { ToastContainer } from '~/ui/notices/ToastContainer';
import { useAppState } from '~/ui/state/application/store';
import { Theme } from '~/ui/state/application/theme';
import { useProject } from '~/ui/state/project/store';
import styles from './App.module.css';
import { AppFooter } from './AppFooter';
import { AppHeader } from './AppHeader';
import { AppSideBar } from './AppSideBar';
import { DIALOGS } from './dialogs';
import { ErrorBoundary } from './ErrorBoundary';
import { PAGES } from './pages';

/** The whole page of the window. */
export function App() {
  const { preferences } = useAppState();
  return (
    <div className={styles.app}>
      <ErrorBoundary feature="the header">
        <AppHeader />
      </ErrorBoundary>
      <AppSideBar>
        <ErrorBoundary feature="notices">
          <ToastContainer theme={Theme.fromId(preferences.theme).id} />
        </ErrorBoundary>
        <ShownPage />
        <AppFooter />
      </AppSideBar>
      {DIALOGS.map((Dialog, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the list never changes
        <ErrorBoundary key={index} feature="a dialog">
          <Dialog />
        </ErrorBoundary>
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
          <Suspense>
            <page.component />
          </Suspense>
        </ErrorBoundary>
      )}
    </main>
  );
}
