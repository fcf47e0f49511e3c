/** Runs before all else, in words that every version of Node knows: the other scripts are beyond the older ones. */
const [major, minor] = process.versions.node.split('.').map(Number);
const isFit = major >= 24 || (major === 22 && minor >= 14) || (major === 20 && minor >= 19);
if (!isFit) {
  console.error(
    `\nNode.js 24 or newer is needed, or else 22 from 22.14 or 20 from 20.19. This is ${process.versions.node}. ` +
      'Install another one, then try again.',
  );
  process.exit(1);
}
