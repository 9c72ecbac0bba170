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
  if (run('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error']) !== 0) process.exit(1);
  writeFileSync(stamp, lock);
}

const found = (program) => spawnSync('sh', ['-c', `command -v ${program}`]).status === 0;

/** Journeys need a browser. It is installed where that can be done without asking. */
function installBrowser() {
  if (process.env.CHROMIUM || ['chromium', 'chromium-browser', 'google-chrome'].some(found)) return;
  const canInstall = process.getuid?.() === 0 && found('apt-get');
  if (canInstall) {
    console.log('Installing Chromium for the browser tests …');
    run('apt-get', ['update', '-qq']);
    const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' };
    run('apt-get', ['install', '-y', '-qq', 'chromium'], { stdio: ['ignore', 'ignore', 'inherit'], env });
  }
  if (found('chromium')) return;
  console.error('The browser tests need Chromium: install the package "chromium", or set CHROMIUM to the path of one.');
  process.exit(1);
}

installPackages();
if (command === 'test' || command === 'bench') installBrowser();
process.exit(run(process.execPath, ['--import', 'tsx', `scripts/${command}.ts`, ...args]));
