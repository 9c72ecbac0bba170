/** A file's content by its path below `resource/`, for example "assets/ui/common/common.png". */
export type Files = Map<string, Uint8Array | string>;

/**
 * One piece of work of the generator: a sheet, a hero's skeleton, a piece of music. Jobs run in parallel, each in
 * a worker of its own that loads the subject's module again, so a job holds no state and depends on nothing but
 * its `input` and the source code.
 */
export interface Job {
  /** Unique over all subjects and stable; shown while it runs. */
  name: string;
  /**
   * All that the result takes from the sample world, from the heroes' wardrobe and from modules that the subject finds
   * by itself, so that a change there makes only what it changes; null for nothing. A job without it is made again
   * whenever one of those files changes that its module imports.
   */
  input?: unknown;
  make(): Promise<Files>;
}

/** What each subject module exports as `jobs`. */
export type Jobs = () => Job[];
