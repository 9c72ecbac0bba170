import { BitmapLabel } from '../../engine/ui/BitmapLabel';
import { Button } from '../../engine/ui/Button';
import { Group } from '../../engine/ui/Group';
import { Label } from '../../engine/ui/Label';
import { List } from '../../engine/ui/List';
import { Picture } from '../../engine/ui/Picture';
import { ProgressBar } from '../../engine/ui/ProgressBar';
import { Scroller } from '../../engine/ui/Scroller';
import { Shape } from '../../engine/ui/Shape';
import { element } from '../../engine/ui/skin';
import { Slider } from '../../engine/ui/Slider';
import { TextInput } from '../../engine/ui/TextInput';
import { Toggle } from '../../engine/ui/Toggle';
import { buttonLooks } from './buttonLooks';
import { Countdown } from './Countdown';
import { RedMark } from './RedMark';
import { RemoteIcon } from './RemoteIcon';

/** What skins are written with. Places are top-left corners; what can be pressed turns and grows about its middle. */
export { element };
export const group = element(Group);
export const image = element(Picture);
/** A picture that is loaded when its `icon` is named. */
export const remoteIcon = element(RemoteIcon);
export const shape = element(Shape);
export const label = element(Label, { styleName: 'body' });
export const countdown = element(Countdown, { styleName: 'body' });
/** A text whose letters are pictures: large or moving numbers. */
export const digits = element(BitmapLabel);
export const list = element(List);
export const scroller = element(Scroller);
export const button = element(Button, { centred: true });
export const toggle = element(Toggle, { centred: true });
export const checkBox = element(Toggle, { centred: true, look: buttonLooks.check, width: 46, height: 46, touchMargin: 13 });
export const slider = element(Slider, { track: 'slider_track', fill: 'slider_fill', thumb: 'slider_thumb' });
export const progressBar = element(ProgressBar, { track: 'bar_track', fill: 'bar_green' });
export const input = element(TextInput, { source: 'input_box', textStyle: 'body', promptStyle: 'bodySmall' });

/** A sheet of paper that holds a window's content. Taps on it don't reach what lies behind. */
export const panel = element(Picture, { source: 'panel_paper', touchEnabled: true });
export const goldButton = element(Button, { centred: true, look: buttonLooks.gold, width: 200, height: 72 });
export const redButton = element(Button, { centred: true, look: buttonLooks.red, width: 200, height: 72 });
export const jadeButton = element(Button, { centred: true, look: buttonLooks.jade, width: 200, height: 72 });
export const closeButton = element(Button, { centred: true, look: { up: 'btn_close' }, width: 60, height: 60, touchMargin: 8 });
export const backButton = element(Button, { centred: true, look: { up: 'btn_back' }, width: 80, height: 60, touchMargin: 6 });
/** Tells the rules. */
export const helpButton = element(Button, { centred: true, look: { up: 'btn_help' }, width: 44, height: 46, touchMargin: 14 });
/** The marker of something new, over the corner of what it belongs to: `follows` names its place in the tree of red dots. */
export const redDot = element(RedMark, { visible: false });

/** What a title says, or the `id` under which it is told so later. */
export interface Title<Id extends string> {
  text?: string;
  id?: Id;
}

/** A title on its plaque, to be spread among a group's other children. */
export const plaque = <const Id extends string = never>({
  y = 0,
  width = 300,
  ...title
}: Title<Id> & { y?: number; width?: number }) =>
  [
    image({ source: 'plaque_title', horizontalCenter: 0, y, width }),
    label({ styleName: 'title', size: 36, letterSpacing: 2, horizontalCenter: 0, y: y + 12, ...title }),
  ] as const;
