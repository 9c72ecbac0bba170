import { Component } from './Component';

/**
 * A skin is a tree of plain data: which components a view is made of, and how they are set. Parts with an `id` become
 * typed members of the view that wears the skin; `id` and `name` are also the child's name on the display tree.
 */
export interface Skin<Parts extends Part = Part> {
  readonly type: new () => Component;
  readonly id: string | undefined;
  readonly settings: readonly Setting[];
  readonly children: readonly Skin[];
  /** Only for the type checker: the ids in this tree and what they are. */
  readonly parts?: Parts;
}

type Part = [id: string, type: Component];

type SameType<A, B> = (<T>() => T extends A ? 1 : 2) extends <T>() => T extends B ? 1 : 2 ? true : false;
type IsWritable<T, K extends keyof T> = SameType<{ [P in K]: T[K] }, { -readonly [P in K]: T[K] }>;
type NotAFunction<T, K extends keyof T> = T[K] extends (...args: never[]) => unknown ? false : IsWritable<T, K>;

/** Everything that can be set on a component. */
export type Props<T> = { [K in keyof T as NotAFunction<T, K> extends true ? K : never]?: T[K] };

let collected: Skin[] | undefined;

/** For tests that look through all skins as data: every part that is written from now on. */
export const collectSkins = (): readonly Skin[] => (collected = []);

/** Makes the function that puts a component into skins: `const bar = element(ProgressBar)`. */
export function element<T extends Component>(type: new () => T, preset: Props<T> = {}) {
  return function <const Id extends string = never, const Children extends readonly Skin[] = readonly []>(
    props: Props<T> & { id?: Id } = {},
    children: Children = [] as unknown as Children,
  ): Skin<[Id, T] | NonNullable<Children[number]['parts']>> {
    const { id, centred, ...others } = { ...preset, ...props } as { id?: string; centred?: boolean };
    // Centring comes last: skins place things by their top-left corner.
    const values = Object.entries(centred ? { ...others, centred } : others).filter(([, value]) => value !== undefined);
    const skin = { type, id, settings: values.map(([name, value]) => ({ name, value, setter: setterOf(type, name) })), children };
    collected?.push(skin);
    return skin;
  };
}

/** Parts without an id have the wide type string for one; they are nobody's members. */
export type PartsOf<S extends Skin> = { readonly [P in NonNullable<S['parts']> as string extends P[0] ? never : P[0]]: P[1] };

type AnyClass<T> = abstract new (...args: never[]) => T;

/** The class with the skin's parts as members. Its constructor builds them after the base class's own. */
export function skinned<Base extends AnyClass<Component>, S extends Skin>(
  base: Base,
  skin: S,
): Pick<Base, keyof Base> & (new (...args: ConstructorParameters<Base>) => InstanceType<Base> & PartsOf<S>) {
  const Extendable = base as unknown as new (...args: unknown[]) => Component;
  const Skinned = class extends Extendable {
    constructor(...args: unknown[]) {
      super(...args);
      this.touchEnabled = true;
      wear(this, skin);
    }
  };
  return Skinned as unknown as ReturnType<typeof skinned<Base, S>>;
}

/** Sets the host as the skin's root says and fills it with the skin's parts. */
export function wear(host: Component, skin: Skin): void {
  const target = host as unknown as Record<string, unknown>;
  for (const { name, value } of skin.settings) target[name] = value;
  for (const child of skin.children) host.addPart(build(child, host));
}

function build({ type, id, settings, children }: Skin, host: Component): Component {
  const component = new type();
  if (id) {
    if (id in host) throw new Error(`${host.constructor.name} already has a member "${id}"`);
    (host as unknown as Record<string, Component>)[id] = component;
    component.name = id;
  }
  const target = component as unknown as Record<string, unknown>;
  for (const { name, value, setter } of settings) {
    if (setter) setter.call(component, value);
    else target[name] = value;
  }
  for (const child of children) component.addPart(build(child, host));
  return component;
}

interface Setting {
  name: string;
  value: unknown;
  /** Screens are made of thousands of settings: where each one goes is looked up once. */
  setter: ((value: unknown) => void) | undefined;
}

function setterOf(type: new () => Component, name: string): Setting['setter'] {
  for (let from: object | null = type.prototype; from; from = Object.getPrototypeOf(from)) {
    const property = Object.getOwnPropertyDescriptor(from, name);
    if (property) return property.set;
  }
  return undefined;
}
