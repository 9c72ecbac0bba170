import { BaseEvent } from '../events/BaseEvent';
import { Touch } from '../events/TouchEvent';
import { Button } from './Button';

/** Raised when the player changes a control's value; setting it from code stays silent. */
export const CHANGE = 'change';

/** A button that is on or off: a check box, a switch or, with a `radioGroup`, one of several choices. */
export class Toggle extends Button {
  private chosen = false;
  private radios: RadioGroup | undefined;
  /** What it stands for in its group. */
  value: unknown;

  constructor() {
    super();
    this.addEventListener(Touch.tap, this.tapped, this);
  }

  get selected(): boolean {
    return this.chosen;
  }

  set selected(value: boolean) {
    if (this.chosen === value) return;
    this.chosen = value;
    if (value) this.radios?.choose(this);
    this.refresh();
  }

  get radioGroup(): RadioGroup | undefined {
    return this.radios;
  }

  set radioGroup(group: RadioGroup | undefined) {
    this.radios?.members.delete(this);
    this.radios = group;
    group?.members.add(this);
  }

  protected override get isSelected(): boolean {
    return this.chosen;
  }

  private tapped(): void {
    if (this.radios && this.chosen) return;
    this.selected = !this.chosen;
    this.dispatchEvent(new BaseEvent(CHANGE));
  }

  override destroy(): void {
    this.radioGroup = undefined;
    super.destroy();
  }
}

/** Toggles of which one is on. */
export class RadioGroup {
  /** @internal */
  readonly members = new Set<Toggle>();

  get selection(): Toggle | undefined {
    return [...this.members].find(({ selected }) => selected);
  }

  /** @internal */
  choose(toggle: Toggle): void {
    for (const member of this.members) if (member !== toggle) member.selected = false;
  }
}
