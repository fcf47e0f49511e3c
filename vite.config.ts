import react from '@vitejs/plugin-react';
import { defineConfig } from 'vite';

/** The application's page. The host serves it from its own loopback address. */
export default defineConfig({
  root: 'src/ui',
  base: './',
  plugins: [react()],
  resolve: { tsconfigPaths: true },
  build: {
    outDir: '../../dist/page',
    emptyOutDir: true,
    target: 'es2022',
    cssCodeSplit: false, // rules keep their order, whichever page is opened first
    chunkSizeWarningLimit: 5_000, // read from the local disk
  },
});
