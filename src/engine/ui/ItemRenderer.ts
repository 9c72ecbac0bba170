import { Group } from './Group';

/** One row of a list. Subclasses show `data` in `dataChanged`; the list reuses them for other rows. */
export class ItemRenderer<T = unknown> extends Group {
  private record: T | undefined;
  private isSelected = false;
  itemIndex = -1;

  constructor() {
    super();
    this.touchEnabled = true;
  }

  get data(): T | undefined {
    return this.record;
  }

  /** Every setting counts, also that of the same record: it may have changed inside. */
  set data(record: T | undefined) {
    this.record = record;
    this.dataChanged();
  }

  get selected(): boolean {
    return this.isSelected;
  }

  set selected(value: boolean) {
    if (this.isSelected === value) return;
    this.isSelected = value;
    this.selectedChanged();
  }

  protected dataChanged(): void {}
  protected selectedChanged(): void {}
}
