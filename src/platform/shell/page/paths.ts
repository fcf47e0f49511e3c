interface ParsedPath {
  /** A Windows drive ("C:") or share ("\\server\share"); empty elsewhere. */
  disk: string;
  isAbsolute: boolean;
  parts: string[];
}

/** Path helpers with the rules of the host's system, worked out in the page so that they answer at once. */
export function createPaths(system: 'windows' | 'mac' | 'linux', currentFolder: string) {
  const isWindows = system === 'windows';
  const sep = isWindows ? '\\' : '/';
  const separator = isWindows ? /[\\/]/ : /\//;

  function parse(path: string): ParsedPath {
    const share = isWindows && /^[\\/]{2}([^\\/]+)[\\/]+([^\\/]+)/.exec(path);
    const disk = share ? share[0] : (isWindows && /^[a-z]:/i.exec(path)?.[0]) || '';
    const rest = path.slice(disk.length);
    return {
      disk: share ? `\\\\${share[1]}\\${share[2]}` : disk,
      isAbsolute: !!share || separator.test(rest.charAt(0)),
      parts: rest.split(separator).filter(Boolean),
    };
  }

  const write = ({ disk, isAbsolute, parts }: ParsedPath) => disk + (isAbsolute ? sep : '') + parts.join(sep);

  /** Without "." and "..", as far as the path says where they lead. */
  function simplify({ disk, isAbsolute, parts }: ParsedPath): ParsedPath {
    const kept: string[] = [];
    for (const part of parts) {
      if (part === '.') continue;
      if (part !== '..') kept.push(part);
      else if (kept.length && kept.at(-1) !== '..') kept.pop();
      else if (!isAbsolute) kept.push(part);
    }
    return { disk, isAbsolute, parts: kept };
  }

  function normalize(path: string) {
    const simple = simplify(parse(path));
    if (!simple.parts.length) return simple.isAbsolute ? write(simple) : `${simple.disk}.`;
    return separator.test(path.slice(-1)) ? write(simple) + sep : write(simple);
  }

  function resolve(...paths: string[]) {
    let at = parse(currentFolder);
    for (const path of paths) {
      const next = parse(path);
      const isElsewhere = next.disk !== '' && next.disk.toLowerCase() !== at.disk.toLowerCase();
      if (isElsewhere || next.isAbsolute) at = { ...next, disk: next.disk || at.disk, isAbsolute: true };
      else at = { ...at, parts: [...at.parts, ...next.parts] };
    }
    return write(simplify(at));
  }

  function basename(path: string, ending = '') {
    const name = parse(path).parts.at(-1) ?? '';
    return ending && name.endsWith(ending) ? name.slice(0, -ending.length) : name;
  }

  return {
    sep,
    normalize,
    resolve,
    basename,
    join: (...paths: string[]) => normalize(paths.filter(Boolean).join(sep)),
    isAbsolute: (path: string) => parse(path).isAbsolute,
    dirname(path: string) {
      const parsed = parse(path);
      return write({ ...parsed, parts: parsed.parts.slice(0, -1) }) || '.';
    },
    extname(path: string) {
      const name = basename(path);
      const dot = name.lastIndexOf('.');
      return dot > 0 && name !== '..' ? name.slice(dot) : '';
    },
  };
}
