import { createRoot } from 'react-dom/client';
import { StartPage } from './frame/StartPage';

// No StrictMode: a second mount would search for analyzers twice.
createRoot(document.getElementById('root')!).render(<StartPage />);
