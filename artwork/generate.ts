import { type ChildProcess, fork } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, readdirSync, renameSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { dirname, join, relative, resolve } from 'node:path';
import { fileURLToPath } from 'node:url';
import { fontFiles } from './kit/fonts';
import { indexFiles } from './indexFiles';
import type { Job } from './job';
import { putOnShelf, takeFromShelf, tidyShelf } from './shelf';
import { SUBJECTS } from './subjects';

const HERE = dirname(fileURLToPath(import.meta.url));
export const TARGET = resolve(HERE, '../resource');
/** What was made from what, so that a later run makes only what has changed. */
const LEDGER = join(TARGET, '.made.json');

const JOBS_BETWEEN_NOTES = 20;
/** Sources that hold rows rather than code: what a job takes from them is its `input`. */
const ROWS = /^\.\.\/settings\.ts$|^\.\.\/sandbox\/world\/|^puppet\/heroOutfits\.ts$/;

type Ledger = Record<string, { key: string; files: string[] }>;

export interface Progress {
  done: number;
  total: number;
  name: string;
}

/**
 * Fills `resource/`: makes what is missing or out of date, removes what nothing makes any more. `missing` names the
 * keys in resource groups for which there is no file.
 */
export async function generate(
  onProgress: (progress: Progress) => void = () => {},
): Promise<{ files: string[]; missing: string[] }> {
  const before: Ledger = existsSync(LEDGER) ? JSON.parse(readFileSync(LEDGER, 'utf8')) : {};
  const after: Ledger = {};
  const waiting: { subject: string; job: Job; key: string }[] = [];

  for (const [subject, load] of Object.entries(SUBJECTS)) {
    const digests = sourceDigests(subject);
    for (const job of (await load()).jobs()) {
      if (after[job.name] || waiting.some((entry) => entry.job.name === job.name))
        throw new Error(`two jobs are called ${job.name}`);
      const key = job.input === undefined ? digests.all : digest([digests.code, JSON.stringify(job.input)]);
      const made = before[job.name];
      const isThere = made?.key === key && made.files.every((file) => existsSync(join(TARGET, file)));
      const files = isThere ? made.files : takeFromShelf(shelfId(job.name, key), TARGET);
      if (files) after[job.name] = { key, files };
      else waiting.push({ subject, job, key });
    }
  }

  if (waiting.length) await fontFiles();
  const total = waiting.length;
  const failures: string[] = [];
  let done = 0;
  const work = async () => {
    const worker = fork(join(HERE, 'worker.ts'), { execArgv: ['--import', 'tsx'] });
    const isAlive = () => worker.exitCode === null && worker.signalCode === null;
    const { error: fault } = await answerOf(worker);
    if (fault) failures.push(fault);
    while (isAlive() && waiting.length) {
      const { subject, job, key } = waiting.shift()!;
      worker.send({ subject, name: job.name, target: TARGET });
      const { files, error } = await answerOf(worker);
      if (files) {
        after[job.name] = { key, files };
        putOnShelf(shelfId(job.name, key), TARGET, files);
      } else failures.push(`${job.name}: ${error}`);
      onProgress({ done: ++done, total, name: job.name });
      // Whoever interrupts the first run doesn't start again from nothing.
      if (done % JOBS_BETWEEN_NOTES === 0) note({ ...before, ...after });
    }
    if (isAlive()) worker.disconnect();
  };
  await Promise.all(Array.from({ length: Math.min(availableParallelism(), total) }, work));

  const makers = new Map<string, string>();
  for (const [name, { files }] of Object.entries(after)) {
    for (const file of files) {
      if (makers.has(file)) failures.push(`${name} and ${makers.get(file)} both make ${file}`);
      makers.set(file, name);
    }
  }
  for (const { files } of Object.values(before)) {
    for (const file of files) if (!makers.has(file)) rmSync(join(TARGET, file), { force: true });
  }
  note(after);
  tidyShelf(new Set(Object.entries(after).map(([name, { key }]) => shelfId(name, key))));
  if (failures.length) throw new Error(`${failures.length} of ${total} jobs failed\n${failures.join('\n')}`);
  const files = [...makers.keys()].sort();
  return { files, missing: await indexFiles(TARGET, files) };
}

interface Answer {
  files?: string[];
  error?: string;
}

/** The next thing that a worker says: that it is ready, what it has made, or what went wrong. */
const answerOf = (worker: ChildProcess) =>
  new Promise<Answer>((settle) => {
    const finish = (answer: Answer) => {
      worker.off('message', finish).off('exit', died);
      settle(answer);
    };
    const died = (code: number | null, signal: string | null) => finish({ error: `the worker ended with ${signal ?? code}` });
    worker.on('message', finish).on('exit', died);
  });

/** Written aside and moved, so that a ledger is never half there. */
function note(ledger: Ledger): void {
  mkdirSync(TARGET, { recursive: true });
  writeFileSync(`${LEDGER}.new`, JSON.stringify(ledger));
  renameSync(`${LEDGER}.new`, LEDGER);
}

const digest = (texts: string[]) => createHash('sha1').update(texts.join('\0')).digest('hex');
const shelfId = (job: string, key: string) => digest([key, job]);

/** All packages, by their folders. */
const { packages } = JSON.parse(readFileSync(resolve(HERE, '../package-lock.json'), 'utf8')) as {
  packages: Record<string, { version: string }>;
};
/** The versions of the packages that a source names, to import them or to take a typeface: others may draw otherwise. */
const versionsIn = (source: string): string =>
  [...source.matchAll(/'((?:@[\w-]+\/)?[\w.-]+)/g)].flatMap(([, name]) => packages[`node_modules/${name}`]?.version ?? []).join();

/**
 * Change with the subject's module, with every source file that it imports, however far away, and with the packages that
 * these name; `code` without rows.
 */
function sourceDigests(subject: string): { all: string; code: string } {
  const seen = new Set<string>();
  const visit = (file: string) => {
    const path = [file, `${file}.ts`, join(file, 'index.ts')].find(
      (candidate) => existsSync(candidate) && statSync(candidate).isFile(),
    );
    if (!path || seen.has(path)) return;
    seen.add(path);
    for (const [, from] of readFileSync(path, 'utf8').matchAll(/(?:from|import)\s*\(?['"](\.[^'"]+)['"]/g))
      visit(resolve(dirname(path), from));
  };
  visit(resolve(HERE, subject));
  if (!seen.size) throw new Error(`no module artwork/${subject}: ${readdirSync(HERE).join(' ')}`);
  const files = [...seen].sort().map((path) => relative(HERE, path).replaceAll('\\', '/'));
  const contentOf = (path: string) => readFileSync(join(HERE, path), 'utf8');
  const digestOf = (paths: string[]) => digest(paths.map((path) => path + contentOf(path) + versionsIn(contentOf(path))));
  return { all: digestOf(files), code: digestOf(files.filter((path) => !ROWS.test(path))) };
}
