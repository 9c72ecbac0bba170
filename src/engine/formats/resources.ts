/** "default.res.json": every resource that can be asked for by a key, and the groups that load together. */
export interface ResourceConfig {
  groups: Record<string, string[]>;
  resources: Record<string, { type: ResourceType; url: string }>;
}

export type ResourceType = 'json' | 'text' | 'image' | 'sheet' | 'font' | 'sound' | 'bin';
