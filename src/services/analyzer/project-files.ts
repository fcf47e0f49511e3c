import { isAbsolute, join } from 'node:path';

/** Projects name their files as the user typed them: relative ones begin at the project's folder. Empty stays empty. */
export function locate(location = '', { projectBasePath = '' }: { projectBasePath?: string }) {
  return location === '' || isAbsolute(location) ? location : join(projectBasePath, location);
}
