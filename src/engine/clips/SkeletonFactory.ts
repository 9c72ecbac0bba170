import type { Texture as PixiTexture } from 'pixi.js';
import { cutTexture, type Texture } from '../display/Texture';
import type { SheetData } from '../formats/sheet';
import type { SkeletonData } from '../formats/skeleton';
import { Armature } from './Armature';
import { type Model, prepare } from './skeletonModel';

interface Entry {
  data: SkeletonData;
  models: Map<string, Model>;
  pictures: Map<string, PixiTexture>;
  texture?: Texture;
}

/** Keeps skeletons under the names they were parsed with and builds armatures from them. */
export class SkeletonFactory {
  private readonly entries = new Map<string, Entry>();

  private entry(name: string): Entry {
    let entry = this.entries.get(name);
    if (!entry) this.entries.set(name, (entry = { data: { armatures: {} }, models: new Map(), pictures: new Map() }));
    return entry;
  }

  parseSkeleton(data: SkeletonData, name: string): void {
    if (!data?.armatures) throw new Error('not a skeleton document');
    this.entry(name).data = data;
  }

  parseAtlas(atlas: SheetData, texture: Texture, name: string): void {
    const entry = this.entry(name);
    const { pictures } = entry;
    const { source } = texture.pixi;
    entry.texture = texture;
    if (atlas.resolution) source.resolution = atlas.resolution;
    for (const [picture, frame] of Object.entries(atlas.frames)) pictures.set(picture, cutTexture(source, frame));
  }

  remove(name: string): void {
    const entry = this.entries.get(name);
    if (!entry) return;
    this.entries.delete(name);
    for (const picture of entry.pictures.values()) picture.destroy(false);
  }

  /** Several skeletons call their armature the same: it is looked for under the skeleton's name. */
  build(armature: string, name: string): Armature | undefined {
    const entry = this.entries.get(name);
    const data = entry?.data.armatures[armature];
    if (!entry || !data) return undefined;
    let model = entry.models.get(armature);
    if (!model) entry.models.set(armature, (model = prepare(data)));
    return new Armature(model, entry.pictures, entry.texture);
  }
}
