import {
  autoDetectRenderer,
  CanvasSource,
  type Renderer,
  RendererType,
  type RenderGroup,
  Texture as PixiTexture,
  type WebGLRenderer,
} from 'pixi.js';
import 'pixi.js/filters';
import { unlockAudio } from './audio/Sound';
import type { Node, Rect } from './display/Node';
import { Stage } from './display/Stage';
import { takeFreed, Texture } from './display/Texture';
import { TextureMemory } from './display/TextureMemory';
import { BaseEvent } from './events/BaseEvent';
import { EventDispatcher } from './events/EventDispatcher';
import { stayAboveKeyboard } from './keyboard';
import { clock, timeOf } from './time/clock';
import { ticker } from './time/Ticker';
import type { Component } from './ui/Component';

export const APP_PAUSE = 'pause';
export const APP_RESUME = 'resume';

/** Tells when the app goes to the background and when it comes back. */
export const lifecycle = new EventDispatcher();

/** A phone or a tablet, where the system itself stops apps in the background. iPads call themselves Macs, which have no touch. */
export const isMobile = (): boolean =>
  typeof navigator !== 'undefined' &&
  (/Android|iPhone|iPad|iPod|HarmonyOS|Mobile/i.test(navigator.userAgent) ||
    (navigator.userAgent.includes('Macintosh') && navigator.maxTouchPoints > 1));

/** More pixels a unit than this cost time and show nothing. */
const MAX_DENSITY = 2;

interface Running {
  stage: Stage;
  renderer: Renderer;
  /** Absent where the browser draws without a graphics card. */
  memory: TextureMemory | undefined;
  holder: HTMLElement;
  overlay: HTMLElement;
}

let running: Running | undefined;

/** Screen pixels per pixel of the page. */
export const pixelDensity = (): number =>
  typeof window === 'undefined' ? 1 : Math.min(window.devicePixelRatio || 1, MAX_DENSITY);

/** Puts a stage into an element of the page, as large as it, and starts the loop: frame callbacks, layout, drawing. */
export async function startEngine(holder: HTMLElement, background = '#17100d'): Promise<Stage> {
  const renderer = await autoDetectRenderer({
    preference: 'webgl',
    width: holder.clientWidth,
    height: holder.clientHeight,
    resolution: pixelDensity(),
    autoDensity: true,
    antialias: false,
    background,
    powerPreference: 'high-performance',
    // Those would search the whole picture at every move of a finger, for touches that the stage finds itself.
    skipExtensionImports: true,
  });
  const canvas = renderer.canvas as HTMLCanvasElement;
  Object.assign(canvas.style, { display: 'block', touchAction: 'none', userSelect: 'none', webkitUserSelect: 'none' });
  const overlay = document.createElement('div');
  Object.assign(overlay.style, { position: 'absolute', top: '0', width: '100%', overflow: 'hidden', pointerEvents: 'none' });
  holder.append(canvas, overlay);

  const stage = new Stage();
  stage.view.enableRenderGroup();
  const group = stage.view.renderGroup!;
  const memory = renderer.type === RendererType.WEBGL ? new TextureMemory(renderer as WebGLRenderer, drawAnyway) : undefined;
  running = { stage, renderer, memory, holder, overlay };
  followSize(holder, renderer, stage);
  stayAboveKeyboard(overlay, canvas);
  followPointer(canvas, stage);
  document.addEventListener('visibilitychange', () => {
    lifecycle.dispatchEvent(new BaseEvent(document.hidden ? APP_PAUSE : APP_RESUME));
  });
  ticker.afterFrame = () => {
    stage.validateNow();
    const rest = hasChanged(group) ? pictures.rest : LONGEST_REST;
    if (document.hidden || isStanding()) return;
    if (clock() < drawnAt + rest) {
      // Whoever wants few pictures knows what the next one will show.
      if (pictures.rest) stage.wasDrawn();
      return;
    }
    if (memory && !memory.isReady(group)) return;
    if (takeFreed()) listAnew(group);
    renderer.render(stage.view);
    memory?.tidy();
    drawnAt = clock();
    stage.wasDrawn();
  };
  ticker.start();
  return stage;
}

/** Nobody looks at the screen before for longer than this. */
const LONGEST_STAND = 3000;
let next = { isThere: () => true, until: 0 };

/** The last frame stands until the next screen has something to show. */
export function standUntil(isThere: () => boolean): void {
  next = { isThere, until: clock() + LONGEST_STAND };
}

const isStanding = () => clock() < next.until && !next.isThere();

/** A picture that doesn't change is drawn this often: the renderer frees what it hasn't drawn for long. */
const LONGEST_REST = 1000;
let drawnAt = -LONGEST_REST;

/** Milliseconds between two pictures: development tools want few of them where they are drawn in software. */
export const pictures = { rest: 0 };

function drawAnyway(): void {
  running!.stage.view.renderGroup!.structureDidChange = true;
}

/** The renderer keeps lists of the pictures that it draws, and a changed label or picture leaves its old one in them. */
function listAnew(group: RenderGroup): void {
  group.structureDidChange = true;
  group.renderGroupChildren.forEach(listAnew);
}

/** Whether anything that is drawn has changed since it was drawn last: a quiet screen spares the phone's battery. */
function hasChanged(group: RenderGroup): boolean {
  return (
    group.structureDidChange ||
    group.childrenRenderablesToUpdate.index > 0 ||
    Object.values(group.childrenToUpdate).some(({ index }) => index > 0) ||
    group.renderGroupChildren.some(hasChanged)
  );
}

/** After this long a keyboard that was put away has left the window, in milliseconds. */
const KEYBOARD_LEAVES = 600;

function followSize(holder: HTMLElement, renderer: Renderer, stage: Stage): void {
  const { overlay } = running!;
  const isSharp = () => renderer.resolution === pixelDensity();
  const fit = () => {
    const { clientWidth: width, clientHeight: height } = holder;
    // A phone's or a tablet's keyboard takes half the window away: the game stays as it is below it.
    const fits = width === stage.width && (overlayHasFocus() ? height <= stage.height : height === stage.height);
    if (!width || !height || (fits && isSharp())) return;
    // The field on the page doesn't move with the game's.
    endWriting();
    renderer.resolution = pixelDensity();
    renderer.resize(width, height);
    // It keeps its height, as the canvas does, while the keyboard takes half the window away.
    overlay.style.height = `${height}px`;
    stage.resize(width, height);
    drawAnyway();
    // The canvas has lost its picture, and the browser shows it before the next frame.
    ticker.afterFrame?.();
  };
  new ResizeObserver(fit).observe(holder);
  // It may have been no keyboard.
  overlay.addEventListener('blur', () => setTimeout(fit, KEYBOARD_LEAVES), true);
  // A window that is moved to a denser monitor keeps its size.
  ticker.add(() => {
    if (!isSharp()) fit();
  });
  fit();
}

const overlayHasFocus = () => running !== undefined && running.overlay.contains(document.activeElement);

function endWriting(): void {
  if (!overlayHasFocus()) return;
  const field = document.activeElement as HTMLElement;
  field.blur();
  // Browsers don't tell the field while the player is elsewhere: in another window, or in the address bar.
  field.dispatchEvent(new Event('blur'));
}

function followPointer(canvas: HTMLCanvasElement, stage: Stage): void {
  const { touch } = stage;
  const pointOf = (event: MouseEvent): [number, number] => {
    const box = canvas.getBoundingClientRect();
    return [event.clientX - box.left, event.clientY - box.top];
  };
  const place = (event: PointerEvent): [number, number, number] => [event.pointerId, ...pointOf(event)];
  canvas.addEventListener('pointerdown', (event) => {
    if (event.button > 0) return;
    endWriting();
    canvas.setPointerCapture(event.pointerId);
    // No other finger is down.
    if (event.isPrimary) touch.cancel();
    touch.begin(...place(event), timeOf(event));
  });
  canvas.addEventListener('pointermove', (event) => touch.move(...place(event)));
  canvas.addEventListener('pointerup', (event) => {
    unlockAudio();
    touch.end(...place(event));
  });
  // Not every browser lets the end of a touch start the sound.
  canvas.addEventListener('click', unlockAudio);
  canvas.addEventListener('pointercancel', (event) => touch.cancel(event.pointerId));
  // Not every browser tells of the finger that has swiped the game away.
  document.addEventListener('visibilitychange', () => touch.cancel());
  const turn = (event: WheelEvent) => {
    // The browser's own zoom.
    if (event.ctrlKey) return;
    event.preventDefault();
    touch.wheel(...pointOf(event), event.deltaX, event.deltaY);
  };
  canvas.addEventListener('wheel', turn, { passive: false });
  canvas.addEventListener('contextmenu', (event) => event.preventDefault());
}

/** Where fields of the page lie over the game. */
export const pageOverlay = (): HTMLElement | undefined => running?.overlay;

/** A component's area on the page, from the holder's corner. */
export function pageRectOf(component: Component): Rect {
  const from = component.localToGlobal(0, 0);
  const to = component.localToGlobal(component.width, component.height);
  const [x, y] = [Math.min(from.x, to.x), Math.min(from.y, to.y)];
  return { x, y, width: Math.abs(to.x - from.x), height: Math.abs(to.y - from.y) };
}

/** Brings what will soon be seen to the graphics card, so that no frame waits for it. */
export const drawSoon = (node: Node): void => void running?.memory?.prepare(node.view);

/** Shows a node in the place of another one, without a moment in which nothing moves. */
export function drawInPlaceOf(before: Node, node: Node): void {
  // Lists get their rows, and with them their pictures, when they are laid out.
  node.stage?.validateNow();
  void running?.memory?.replace(before, node);
}

/** Draws a node once into a picture of its own, which the caller releases. It outlasts a lost graphics context. */
export async function snapshot(node: Node): Promise<Texture | undefined> {
  if (!running) return undefined;
  const { renderer, memory } = running;
  await memory?.prepare(node.view);
  if (node.destroyed) return undefined;
  node.validateNow();
  const resource = renderer.extract.canvas({ target: node.view, resolution: renderer.resolution }) as HTMLCanvasElement;
  return new Texture(new PixiTexture({ source: new CanvasSource({ resource, resolution: renderer.resolution }) }), 'snapshot');
}

/** Starts the whole client anew, as a reload of its page does. */
export const restart = (): void => window.location.reload();

/** For tests of a lost graphics context, and for development tools. */
export const rendererOf = (): Renderer | undefined => running?.renderer;

/** For tests: bytes of all textures. */
export const textureBytes = (): number => running?.memory?.bytes ?? 0;
