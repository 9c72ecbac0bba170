#!/usr/bin/env node
// Runs one of the project's commands on a machine that may be new: installs what is missing first.
import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';

const root = join(dirname(fileURLToPath(import.meta.url)), '..');
process.chdir(root);
const [command, ...args] = process.argv.slice(2);

const [major, minor] = process.versions.node.split('.').map(Number);
if (major < 20 || (major === 20 && minor < 19)) {
  console.error(`This needs Node.js 20.19 or newer, and runs on ${process.versions.node}.`);
  process.exit(1);
}

const run = (program, parameters, options = {}) => spawnSync(program, parameters, { stdio: 'inherit', ...options }).status ?? 1;

/** Packages are installed again when the lock file has changed since. */
function installPackages() {
  const stamp = 'node_modules/.installed';
  const lock = readFileSync('package-lock.json', 'utf8');
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === lock) return;
  console.log('Installing packages …');
  // A shell finds npm on Windows, too, where it is a script.
  if (run('npm ci --no-audit --no-fund --loglevel=error', [], { shell: true }) !== 0) process.exit(1);
  writeFileSync(stamp, lock);
}

const found = (program) => spawnSync('sh', ['-c', `command -v ${program}`]).status === 0;

/** The first draws with the least work. */
const BROWSERS = ['chromium-headless-shell', 'chromium', 'chromium-browser', 'google-chrome'];

/** Journeys need a browser. The best one is installed where that can be done without asking; otherwise any will do. */
function installBrowser() {
  // Elsewhere Playwright knows where browsers are.
  if (process.platform !== 'linux') return;
  const hasBrowser = () => BROWSERS.some(found);
  // Not every system has the best one: it is asked for once.
  const stamp = 'node_modules/.browser-asked';
  if (process.env.CHROMIUM || found(BROWSERS[0]) || (hasBrowser() && existsSync(stamp))) return;
  if (process.getuid?.() === 0 && found('apt-get')) {
    console.log('Installing Chromium for the browser tests …');
    const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' };
    const install = (name) => run('apt-get', ['install', '-y', '-qq', name], { stdio: ['ignore', 'ignore', 'inherit'], env });
    run('apt-get', ['update', '-qq']);
    install(BROWSERS[0]);
    if (!hasBrowser()) install('chromium');
  }
  if (!hasBrowser()) {
    console.error('The browser tests need Chromium: install the package "chromium", or set CHROMIUM to the path of one.');
    process.exit(1);
  }
  writeFileSync(stamp, '');
}

installPackages();
if (command === 'test' || command === 'bench') installBrowser();
process.exit(run(process.execPath, ['--import', 'tsx', `scripts/${command}.ts`, ...args]));
