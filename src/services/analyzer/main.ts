import { runAnalyzerService } from './service';

void runAnalyzerService({ maxRestarts: 5, delayMs: 10_000 });
