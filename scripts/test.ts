import { spawn } from 'node:child_process';
import { mkdirSync, readFileSync, rmSync } from 'node:fs';
import { relative } from 'node:path';
import { makeResources } from './resources';

/** `npm test`: type check, lint, unit tests and journeys, side by side. */
interface Check {
  name: string;
  /** A package's file, which Node.js runs on every system, and its arguments. */
  command: string[];
  /** Where the runner counts its tests. */
  report?: string;
}

interface Report {
  numPassedTests: number;
  testResults: { name: string; status: string; assertionResults: { status: string; fullName: string }[] }[];
}

const vitest = (name: string, ...args: string[]): Check => {
  const report = `out/${name}.json`;
  return {
    name,
    report,
    command: ['vitest/vitest.mjs', 'run', ...args, '--reporter=default', '--reporter=json', `--outputFile=${report}`],
  };
};

const CHECKS: Check[] = [
  { name: 'types', command: ['typescript/bin/tsc', '-p', '.'] },
  { name: 'older phones', command: ['typescript/bin/tsc', '-p', 'tsconfig.phones.json'] },
  { name: 'lint', command: ['oxlint/bin/oxlint', '--deny-warnings'] },
  { name: 'format', command: ['oxfmt/bin/oxfmt', '--check'] },
  vitest('units'),
  vitest('journeys', '-c', 'vitest.browser.config.ts'),
];

/** Output comes in one piece when the check has ended, so that the checks don't talk over each other. */
const run = ({ name, command: [program, ...args] }: Check) =>
  new Promise<boolean>((done) => {
    const started = Date.now();
    const child = spawn(process.execPath, [`node_modules/${program}`, ...args], { env: { ...process.env, FORCE_COLOR: '0' } });
    let output = '';
    child.stdout.on('data', (text) => (output += text));
    child.stderr.on('data', (text) => (output += text));
    child.on('close', (code) => {
      const seconds = ((Date.now() - started) / 1000).toFixed(0);
      console.log(`\n== ${name}: ${code === 0 ? 'passed' : 'FAILED'} (${seconds} s)\n${output.trim()}`);
      done(code === 0);
    });
  });

mkdirSync('out', { recursive: true });
for (const { report } of CHECKS) if (report) rmSync(report, { force: true });
await makeResources();
const results = await Promise.all(CHECKS.map(run));

let passed = 0;
const failures: string[] = [];
CHECKS.forEach(({ name, report }, i) => {
  const before = failures.length;
  if (report) {
    try {
      const { numPassedTests, testResults } = JSON.parse(readFileSync(report, 'utf8')) as Report;
      passed += numPassedTests;
      for (const { name: file, status, assertionResults } of testResults) {
        const failed = assertionResults.filter((test) => test.status === 'failed').map(({ fullName }) => fullName);
        if (status === 'failed' && !failed.length) failed.push('does not run');
        failures.push(...failed.map((test) => `${relative('.', file)}: ${test}`));
      }
    } catch {
      failures.push(`${name}: there is no report`);
    }
  } else if (results[i]) passed++;
  if (!results[i] && failures.length === before) failures.push(name);
});
console.log(['', ...failures.map((failure) => `FAILED ${failure}`)].join('\n'));
console.log(`${passed} passed, ${failures.length} failed`);
process.exit(failures.length ? 1 : 0);
