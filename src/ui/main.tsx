import './common/global.css';
import { createRoot } from 'react-dom/client';
import { App } from './frame/App';
import { startWindow } from './frame/start';

createRoot(document.getElementById('app')!).render(<App />);
// Not by the components: what can't be drawn must not end what the analyzer and the project need.
startWindow();
