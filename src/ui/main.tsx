import './common/global.css';
import { createRoot } from 'react-dom/client';
import { App } from './frame/App';

// No StrictMode: a second mount would search for analyzers twice.
createRoot(document.getElementById('app')!).render(<App />);
