/** "default.res.json": every resource that can be asked for by a key, and the groups that load together. */
export interface ResourceConfig {
  groups: Record<string, string[]>;
  resources: Record<string, Resource>;
}

export interface Resource {
  type: ResourceType;
  url: string;
  /** The size of its picture, which follows the groups: nothing on the first screen shows it. */
  later?: PictureSize;
}

/** In pixels. */
export type PictureSize = [width: number, height: number];

export type ResourceType = 'json' | 'text' | 'image' | 'sheet' | 'font' | 'sound' | 'bin';
