import './common/global.css';
import { createRoot } from 'react-dom/client';
import { App } from './frame/App';
import { startWindow } from './frame/start';

// The window opens in the user's theme already. The preferences come when the first picture has been drawn.
document.documentElement.className = matchMedia('(prefers-color-scheme: dark)').matches ? 'dark' : 'light';
createRoot(document.getElementById('app')!).render(<App />);
// Not by the components: what can't be drawn must not end what the analyzer and the project need.
startWindow();
