import { beforeEach, describe, expect, it, vi } from 'vitest';
import { useDownloads } from '../../../test/downloads';
import { collectErrors } from '../../../test/errors';
import { lateTexture } from '../../../test/texture';
import { useTime } from '../../../test/time';
import { tap } from '../../../test/views';
import { Node } from '../../engine/display/Node';
import { BaseEvent } from '../../engine/events/BaseEvent';
import { NetMgr } from '../../net/NetMgr';
import { NNetConst } from '../../net/NNetConst';
import type { Texture } from '../../engine/display/Texture';
import { Stage } from '../../engine/display/Stage';
import { Touch } from '../../engine/events/TouchEvent';
import { tweenCount } from '../../engine/time/Tween';
import { Group } from '../../engine/ui/Group';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { List, type RendererClass } from '../../engine/ui/List';
import { Picture } from '../../engine/ui/Picture';
import { type ClientTables, clientTables, setClientTables } from '../clientTables';
import { GameWorld } from '../GameWorld';
import { ResMgr } from '../resources/ResMgr';
import { ViewConst } from './ViewConst';
import { ViewLoadUi } from './ViewLoadUi';
import { anywhere, ViewMgr } from './ViewMgr';
import { ViewNode } from './ViewNode';
import type { GuideStep } from './GuideStep';
import { type ViewClass, ViewUiBase } from './ViewUiBase';

const { asked, released, arrive, fail } = useDownloads();
const errors = collectErrors();
const pass = useTime();

const LIST = ['hero.json', 'hero/a.jpg'];
const arriveAll = () => {
  arrive('hero_json');
  arrive('assets/ui/hero/a.jpg');
};

/** What the views did and what was done to them. */
const log: string[] = [];

class Plain extends ViewUiBase {
  constructor() {
    super();
    log.push(`new ${this.constructor.name}`);
  }

  override skinLoadComplete(): void {
    super.skinLoadComplete();
    log.push('sized');
  }

  override onShow(): void {
    super.onShow();
    log.push('shown');
  }

  override onDestroy(): void {
    super.onDestroy();
    log.push('destroyed');
  }

  override closeBackFunc(): void {
    log.push('closes itself');
  }

  override guideProgress({ guideId }: GuideStep): void {
    log.push(`step ${guideId}`);
  }
}

class Animated extends Plain {
  readonly content = this.addChild(new Node());

  constructor() {
    super();
    this.showMask();
    this.setTweenObject(this.content);
  }

  get maskAlpha(): number {
    return this.m_maskImage!.alpha;
  }
}

class OnTop extends Plain {
  constructor() {
    super();
    this.isMainDown = false;
  }
}

class Question extends OnTop {
  override readonly waitsForAnswer = true;
}

let mgr: ViewMgr;
let views: Map<string, ViewClass>;
let layers: readonly Node[];

beforeEach(() => {
  log.length = 0;
  Object.assign(GameWorld, { winWidth: 720, winHeight: 1280 });
  views = new Map<string, ViewClass>([
    ['viewLoadUi', ViewLoadUi],
    ['plain', Plain],
    ['other', Plain],
    ['animated', Animated],
    ['mainUpUi', OnTop],
    ['onTop', OnTop],
    ['question', Question],
  ]);
  const tables: Partial<ClientTables> = {
    views,
    releaseDelays: { plain: 1000 },
    afterOpen: { plain: () => log.push('after open') },
    tips: { create: () => new Node(), showText: (text) => log.push(text), showItem: () => {} },
  };
  setClientTables(tables as ClientTables);
  mgr = Reflect.construct(ViewMgr, []) as ViewMgr;
  vi.spyOn(ViewMgr, 'getInstance').mockReturnValue(mgr);
  vi.spyOn(ResMgr, 'getInstance').mockReturnValue(Reflect.construct(ResMgr, []) as ResMgr);
  const node = new Stage().addChild(new ViewNode());
  node.initView();
  layers = node.children;
  log.length = 0;
});

describe('a window whose code comes later', () => {
  let come = () => {};
  let fail = () => {};
  const opened = ['new Plain', 'sized', 'shown', 'filled'];
  const nextStep = () => new Promise((done) => setTimeout(done));

  beforeEach(() => {
    const coming = () =>
      new Promise<void>((done, failed) => {
        come = () => {
          views.set('late', Plain);
          done();
        };
        fail = () => failed(new Error('lost'));
      });
    let request: Promise<void> | undefined;
    const findView = (id: string) => (views.has(id) ? undefined : (request ??= coming().finally(() => (request = undefined))));
    setClientTables({ ...clientTables(), findView });
  });

  it('turns the wheel until it is there with its pictures, and shows what it was opened with', async () => {
    mgr.showView('late', LIST, () => log.push('filled'));
    arriveAll();
    await nextStep();
    expect([log, mgr.isUpViewVisible('viewLoadUi')]).toEqual([[], true]);
    come();
    await nextStep();
    expect([log, mgr.isUpViewVisible('viewLoadUi')]).toEqual([opened, false]);
  });

  it('comes above all others, too', async () => {
    mgr.showUpView('late', () => log.push('filled'));
    expect(log).toEqual([]);
    come();
    await nextStep();
    expect([log.at(-1), mgr.isUpViewVisible('late')]).toEqual(['filled', true]);
  });

  it('keeps nothing when the code is lost, and asks for it again', async () => {
    mgr.showView('late', LIST, () => log.push('never'));
    arriveAll();
    fail();
    await nextStep();
    expect([log, mgr.isUpViewVisible('viewLoadUi'), ResMgr.getInstance().holds.ui]).toEqual([
      ['资源加载失败，请检查网络后重试'],
      false,
      {},
    ]);
    log.length = 0;
    mgr.showView('late', [], () => log.push('filled'));
    come();
    await nextStep();
    expect(log).toEqual(opened);
  });
});

it('a window is seen with all of its pictures, while the wheel turns before', async () => {
  const picture = lateTexture();
  class Row extends ItemRenderer<Texture> {
    readonly image = this.addChild(new Picture());
    protected override dataChanged(): void {
      this.image.source = this.data;
    }
  }
  views.set(
    'late',
    class extends Plain {
      protected override childrenCreated(): void {
        super.childrenCreated();
        const list = this.addChild(new List());
        list.itemRenderer = Row as RendererClass<unknown>;
        list.show([picture.late]);
        this.addChild(Object.assign(new Group(), { width: 100, height: 100 }));
      }
    },
  );
  const window = mgr.showView('late')!;
  // Nobody taps what he doesn't see.
  const seen = () => [window.view.renderable, window.findTouched(50, 50) !== undefined, mgr.isUpViewVisible('viewLoadUi')];
  expect(seen()).toEqual([false, false, true]);
  picture.arrive();
  await vi.waitFor(() => expect(seen()).toEqual([true, true, false]));
});

describe('a window that loads', () => {
  it('opens once, however often it is asked for, and gives its pictures back after its delay', () => {
    mgr.showView('plain', LIST);
    mgr.showView('plain', LIST);
    expect([mgr.getViewByName('plain'), mgr.isUpViewVisible('viewLoadUi')]).toEqual([undefined, true]);
    arriveAll();
    expect(log).toEqual(['new Plain', 'sized', 'shown', 'after open']);
    expect([layers[0].numChildren, layers[2].numChildren]).toEqual([1, 0]);
    mgr.closeView('plain');
    pass(990);
    expect(released).toEqual([]);
    pass(11);
    expect([released.length, ResMgr.getInstance().holds.ui, layers[0].numChildren]).toEqual([2, {}, 0]);
  });

  it('stays the one that was opened without its list meanwhile', () => {
    mgr.showView('plain', LIST);
    const open = mgr.showView('plain');
    arriveAll();
    expect([mgr.getViewByName('plain') === open, layers[0].numChildren]).toEqual([true, 1]);
    mgr.closeView('plain');
    pass(1001);
    expect(ResMgr.getInstance().holds.ui).toEqual({});
  });

  it('is told what to show once it stands, by whoever asked last; an open one at once', () => {
    const fill = (content: string) => () => log.push(content);
    mgr.showView('plain', LIST, fill('first'));
    mgr.showView('plain', LIST, fill('last'));
    expect(log).toEqual([]);
    arriveAll();
    expect(log.slice(-2)).toEqual(['after open', 'last']);
    mgr.showView('plain', LIST, fill('again'));
    expect(log.at(-1)).toBe('again');
    mgr.closeView('plain');
    mgr.showView('other', ['late.json'], fill('dropped'));
    mgr.closeView('other');
    mgr.showView('other');
    expect(log).not.toContain('dropped');
    mgr.closeAllView();
    pass(180_001);
  });

  it.each<[string, () => void]>([
    ['it is closed', () => mgr.closeView('plain')],
    ['everything is closed', () => mgr.closeAllView()],
  ])('is dropped with its spinner when %s', (_, close) => {
    mgr.showView('plain', LIST);
    arrive('hero_json');
    close();
    expect(layers[2].numChildren).toBe(0);
    arrive('assets/ui/hero/a.jpg');
    pass(1001);
    expect([mgr.openViews.size, ResMgr.getInstance().holds.ui, released.length]).toEqual([0, {}, 2]);
    expect(log).not.toContain('after open');
  });

  it('doesn’t come up over what the player has opened since', () => {
    const { touch } = layers[0].stage!;
    const tapped = (id: string, list: string[]) => {
      pass(600);
      touch.begin(1, 0, 0);
      touch.end(1, 0, 0);
      mgr.showView(id, list);
    };
    tapped('plain', LIST);
    mgr.showView('onTop');
    expect(mgr.viewIsLoading('plain')).toBe(true);
    tapped('other', ['other.json']);
    expect([mgr.viewIsLoading('plain'), mgr.isUpViewVisible('viewLoadUi')]).toEqual([false, true]);
    arriveAll();
    arrive('other_json');
    expect([...mgr.openViews.keys()]).toEqual(['onTop', 'other']);
  });

  it('gives way to nothing that comes unasked, nor does that to anything', () => {
    const { touch } = layers[0].stage!;
    const tap = () => {
      pass(600);
      touch.begin(1, 0, 0);
      touch.end(1, 0, 0);
    };
    tap();
    mgr.showView('plain', LIST);
    tap();
    mgr.turns.show(() => mgr.showView('onTop', ['late.json']));
    expect([mgr.viewIsLoading('plain'), mgr.viewIsLoading('onTop')]).toEqual([true, true]);
    tap();
    mgr.showView('other');
    expect([mgr.viewIsLoading('plain'), mgr.viewIsLoading('onTop')]).toEqual([false, true]);
  });

  it('turns a wheel that takes no taps, and stands in front of no question', () => {
    const isTurning = () => mgr.isUpViewVisible('viewLoadUi');
    const below = mgr.showView('other');
    mgr.showView('plain', LIST);
    expect([isTurning(), layers[0].stage!.findTouched(360, 640)]).toEqual([true, below]);
    mgr.showView('question');
    expect(isTurning()).toBe(false);
    mgr.closeView('question');
    expect(isTurning()).toBe(true);
    arriveAll();
    expect(isTurning()).toBe(false);
  });

  it('turns the same wheel while the server keeps the player waiting', () => {
    const turns = [true, false].map((isLate) => {
      NetMgr.getInstance().isLate = isLate;
      NetMgr.getInstance().dispatchEvent(new BaseEvent(NNetConst.waitingEvent));
      return mgr.isUpViewVisible('viewLoadUi');
    });
    expect(turns).toEqual([true, false]);
  });

  it('comes although all others are closed', () => {
    mgr.showView('plain', LIST);
    mgr.showView('other');
    mgr.closeExceptMainView();
    arriveAll();
    expect([...mgr.openViews.keys()]).toEqual(['plain']);
  });

  it('says so when a picture is missing, and can be opened again', () => {
    mgr.showView('plain', LIST);
    arrive('hero_json');
    fail('assets/ui/hero/a.jpg');
    expect([mgr.openViews.size, log.at(-1)]).toEqual([0, '资源加载失败，请检查网络后重试']);
    mgr.showView('plain', LIST);
    expect(asked).toHaveLength(4);
    arriveAll();
    expect(mgr.viewIsVisible('plain')).toBe(true);
  });
});

it('the mask of a window that still opens takes no taps: they are meant for the button that opened it', () => {
  const view = mgr.showView('animated') as Animated;
  const tapMask = () => tap(view.getChildByName('mask')!);
  view.setMaskClickFunc(() => log.push('beside'));
  tapMask();
  pass(500);
  expect(log).not.toContain('beside');
  tapMask();
  expect(log).toContain('beside');
});

it('a dialog grows out of its middle, in its place', () => {
  class Dialog extends Animated {
    override readonly content = this.addChild(new Group());

    constructor() {
      super();
      Object.assign(this.content, { x: 100, width: 400, height: 200, verticalCenter: 0 });
      this.setTweenObject(this.content);
    }
  }
  views.set('dialog', Dialog);
  const { content } = mgr.showView('dialog') as Dialog;
  for (const time of [100, 100, 300]) {
    pass(time);
    content.stage!.validateNow();
    expect(content.localToGlobal(200, 100)).toEqual({ x: 300, y: 640 });
  }
  expect(content.scaleX).toBe(1);
});

it('open windows ask anew for what they show, and so do their visible pages; nothing moves', () => {
  const view = mgr.showView('animated') as Animated;
  const [page, hidden] = [view.content.addChild(new OnTop()), view.content.addChild(new Plain())];
  hidden.visible = false;
  mgr.showView('other')!.visible = false;
  pass(500);
  log.length = 0;
  mgr.showAllAnew();
  expect([log, view.content.scaleX, page.stage !== undefined]).toEqual([['shown', 'shown'], 1, true]);
});

describe('a way', () => {
  const open = () => [...mgr.openViews.keys()];
  beforeEach(() => {
    for (const id of ['mainUpUi', 'plain', 'other', 'onTop', 'question']) mgr.showView(id);
  });

  it('leads to a window that is seen, however late it comes; what comes with it stays over it', async () => {
    mgr.followWay(() => mgr.showView('animated', LIST, () => mgr.showView('late')));
    views.set('late', OnTop);
    expect(open()).toContain('onTop');
    arriveAll();
    expect(open()).toEqual(['mainUpUi', 'plain', 'other', 'question', 'animated', 'late']);
  });

  it('leads to one that was open, on the page that is asked for now', () => {
    const before = mgr.getViewByName('plain')!;
    mgr.followWay(() => mgr.showView('plain', [], () => log.push('filled')));
    expect([open(), before.destroyed, log.at(-1)]).toEqual([['mainUpUi', 'question', 'plain'], true, 'filled']);
  });

  it('leads on when the server has answered, and nobody is moved by what comes unasked', () => {
    let place = anywhere;
    mgr.followWay(() => (place = mgr.fromHere()));
    mgr.showView('animated');
    expect(open()).toContain('onTop');
    place(() => mgr.showView('animated'));
    expect(open()).not.toContain('onTop');
  });
});

it('a window that lies open below another comes before the player who taps for it, but not by itself', () => {
  const stage = layers[0].stage!;
  for (const id of ['mainUpUi', 'plain', 'other', 'plain']) mgr.showView(id);
  expect(mgr.isCovered('plain')).toBe(true);
  stage.addOnceListener(Touch.tap, () => mgr.showView('plain'));
  stage.touch.begin(1, 0, 0);
  stage.touch.end(1, 0, 0);
  expect(mgr.isCovered('plain')).toBe(false);
  // The answer to a tap has come.
  mgr.fromHere()(() => mgr.showView('other'));
  expect(mgr.isCovered('other')).toBe(false);
});

describe('the place where the player is', () => {
  const leave: [string, boolean, () => void][] = [
    ['his window is open', true, () => mgr.showView('onTop')],
    ['his window is closed', false, () => mgr.closeView('other')],
    ['his window is on its way out', false, () => mgr.getViewByName('other')!.onHide()],
  ];
  it.each(leave)('is the same while %s: %s', async (_, isSame, act) => {
    mgr.showView('mainUpUi');
    mgr.showView('other');
    mgr.showView('animated');
    const place = mgr.fromHere();
    const isThere = () => place(() => {});
    // The tap that asked closes its own popup.
    mgr.getViewByName('animated')!.onHide();
    await Promise.resolve();
    pass(600);
    expect(isThere()).toBe(true);
    act();
    expect(isThere()).toBe(isSame);
  });

  it('is not what takes no touches, like a number that floats by', async () => {
    mgr.showView('other');
    const floating = mgr.showView('onTop')!;
    floating.touchEnabled = floating.touchChildren = false;
    const place = mgr.fromHere();
    await Promise.resolve();
    mgr.closeView('onTop');
    expect(place(() => log.push('shown there'))).toBe(true);
    expect(log.at(-1)).toBe('shown there');
  });
});

describe('a closing window', () => {
  it('takes its time, its mask goes first, and it closes once', () => {
    const view = mgr.showView('animated') as Animated;
    pass(250, 250);
    expect([view.content.scaleX, view.content.alpha, view.maskAlpha]).toEqual([1, 1, 1]);
    view.onHide();
    pass(400);
    view.onHide();
    expect([view.maskAlpha, mgr.viewIsVisible('animated')]).toEqual([0, true]);
    pass(100);
    expect([mgr.viewIsVisible('animated'), log.slice(-2), tweenCount()]).toEqual([false, ['closes itself', 'destroyed'], 0]);
  });

  it('takes no more taps, and lets none through', () => {
    const view = mgr.showView('animated') as Animated;
    pass(500);
    const button = view.content.addChild(new Group());
    Object.assign(button, { width: 10, height: 10, touchEnabled: true });
    const touched = () => view.findTouched(1, 1);
    expect(touched()).toBe(button);
    view.onHide();
    expect(touched()).toBe(view);
    pass(500);
  });

  it('makes room at once for the same window opened anew', () => {
    const old = mgr.showView('animated') as Animated;
    old.onHide();
    pass(100);
    const view = mgr.showView('animated');
    expect([view === old, old.destroyed, layers[0].numChildren]).toEqual([false, true, 1]);
    pass(1000);
    expect(mgr.getViewByName('animated')).toBe(view);
    // Something that was still on its way for the old one.
    old.onHide();
    pass(1000);
    expect(mgr.getViewByName('animated')).toBe(view);
  });

  it('may open itself anew as its last act', () => {
    let rewards = 2;
    views.set(
      'reward',
      class extends Plain {
        override closeBackFunc(): void {
          if (--rewards) mgr.showView('reward');
        }
      },
    );
    const first = mgr.showView('reward')!;
    first.onHide();
    const second = mgr.getViewByName('reward')!;
    expect([first.destroyed, second.destroyed, layers[0].numChildren]).toEqual([true, false, 1]);
    second.onHide();
    expect(mgr.openViews.size).toBe(0);
  });
});

it('a view’s timers end with it, and with nobody else', () => {
  const called: string[] = [];
  class Clock extends ViewUiBase {
    constructor(name: string) {
      super();
      this.every(100, () => called.push(`${name} ticks`));
      this.after(150, () => called.push(`${name} rings`));
      this.stop(this.after(50, () => called.push(`${name} was stopped`)));
    }
  }
  const [gone, other] = [new Clock('gone'), new Clock('other')];
  pass(100);
  expect(called.splice(0)).toEqual(['other ticks', 'gone ticks']);
  gone.onDestroy();
  pass(100, 100);
  expect(called).toEqual(['other rings', 'other ticks', 'other ticks']);
  other.onDestroy();
});

it('a view that the table lacks is complained about', () => {
  mgr.showView('unbuilt');
  expect(errors).toEqual(['opening unbuilt: the view table has no class for it']);
});

describe.each<[string, (act: () => void) => ViewClass]>([
  [
    'constructor',
    (act) =>
      class extends Plain {
        constructor() {
          super();
          act();
        }
      },
  ],
  [
    'first children',
    (act) =>
      class extends Plain {
        protected override childrenCreated = act;
      },
  ],
  [
    'first show',
    (act) =>
      class extends Plain {
        override onShow = act;
      },
  ],
])('a window that goes in its %s', (_, typeFor) => {
  it.each<[string, () => void, string[]]>([
    ['closed itself', () => mgr.closeView('bad'), []],
    [
      'failed',
      () => {
        throw new Error('broken');
      },
      ['opening bad: broken'],
    ],
  ])('leaves nothing when it %s', (_, act, expected) => {
    views.set('bad', typeFor(act));
    mgr.showView('bad', LIST);
    arriveAll();
    expect([mgr.openViews.size, layers[0].numChildren, errors]).toEqual([0, 0, expected]);
    pass(180_001);
    expect(ResMgr.getInstance().holds.ui).toEqual({});
    log.length = 0;
    mgr.showView('plain');
    expect(log).toEqual(['new Plain', 'sized', 'shown', 'after open']);
  });
});

it('a window whose constructor asks for it again opens once', () => {
  views.set(
    'eager',
    class Eager extends Plain {
      constructor() {
        super();
        mgr.showView('eager');
      }
    },
  );
  expect(mgr.showView('eager')).toBe(mgr.getViewByName('eager'));
  expect([layers[0].numChildren, log]).toEqual([1, ['new Eager', 'sized', 'shown']]);
});

describe('open windows', () => {
  it('lie below or above the top bar, in the order of their opening, and all below a question', () => {
    for (const id of ['plain', 'other', ViewConst.mainUpUi, 'question', 'animated', 'onTop']) mgr.showView(id);
    expect(layers[0].children.map(({ name }) => name)).toEqual(['other', 'plain', 'animated', 'mainUpUi', 'onTop', 'question']);
  });

  it('close but for the top bar, those to keep and questions', () => {
    for (const id of ['plain', 'other', ViewConst.mainUpUi, 'onTop', 'question']) mgr.showView(id);
    mgr.closeExceptPointView({ other: true });
    expect([...mgr.openViews.keys()]).toEqual(['other', 'mainUpUi', 'question']);
    mgr.closeAllView();
    expect(mgr.openViews.size).toBe(0);
  });

  it('get the last step of the tutorial that waited for them, before they are filled', () => {
    mgr.showViewGuideByName('plain', { guideId: 1 } as GuideStep);
    mgr.showViewGuideByName('plain', { guideId: 2 } as GuideStep);
    mgr.showView('plain');
    expect(log.slice(-3)).toEqual(['shown', 'step 2', 'after open']);
    mgr.showViewGuideByName('other', { guideId: 3 } as GuideStep);
    mgr.closeAllView();
    mgr.showView('other');
    expect(log).not.toContain('step 3');
  });

  it('are shown again when they were hidden, and follow the window', () => {
    const view = mgr.showView('plain')!;
    view.visible = false;
    log.length = 0;
    expect([mgr.showView('plain') === view, mgr.showView('plain') === view, log]).toEqual([true, true, ['shown']]);
    mgr.resizeAllShowUi(800, 1000);
    expect([view.width, view.height, view.localToGlobal(0, 0)]).toEqual([800, 1000, { x: 0, y: 0 }]);
  });
});
