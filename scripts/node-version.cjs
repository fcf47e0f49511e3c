/** Runs before all else, in words that every version of Node knows: the other scripts are beyond the older ones. */
const [major, minor] = process.versions.node.split('.').map(Number);
const isFit = major > 22 || (major === 22 && minor >= 12) || (major === 20 && minor >= 19);
if (!isFit) {
  console.error(
    `\nNode.js 20.19 or newer is needed, and neither 21 nor 22.0 to 22.11. This is ${process.versions.node}. ` +
      'Install another one, then try again.',
  );
  process.exit(1);
}
