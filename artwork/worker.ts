import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { SUBJECTS } from './subjects';

/** Makes the jobs that it is sent, one after another, and writes their files below the given folder. */
process.on('message', async ({ subject, name, target }: { subject: string; name: string; target: string }) => {
  try {
    const { jobs } = await SUBJECTS[subject]();
    const job = jobs().find((candidate) => candidate.name === name);
    if (!job) throw new Error('the job is gone');
    const files = await job.make();
    for (const [path, content] of files) {
      mkdirSync(dirname(join(target, path)), { recursive: true });
      writeFileSync(join(target, path), content);
    }
    process.send!({ files: [...files.keys()] });
  } catch (error) {
    process.send!({ error: error instanceof Error ? (error.stack ?? error.message) : String(error) });
  }
});
process.send!({ ready: true });
