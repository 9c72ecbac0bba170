import { describe, expect, it } from 'vitest';
import { collectErrors } from '../../../test/errors';
import { BaseEvent } from './BaseEvent';
import { EventDispatcher } from './EventDispatcher';

const errors = collectErrors();

class Ear {
  constructor(
    readonly name: string,
    private readonly heard: string[],
  ) {}

  hear(): void {
    this.heard.push(this.name);
  }
}

describe('EventDispatcher', () => {
  it('calls by priority, then in the order of adding, each function and target once', () => {
    const heard: string[] = [];
    const [a, b, c] = ['a', 'b', 'c'].map((name) => new Ear(name, heard));
    const bell = new EventDispatcher();
    for (const ear of [a, b, a]) bell.addEventListener('ring', ear.hear, ear);
    bell.addEventListener('ring', c.hear, c, 5);
    bell.dispatchEvent(new BaseEvent('ring'));
    expect(heard).toEqual(['c', 'a', 'b']);
    bell.removeEventListener('ring', a.hear, a);
    bell.dispatchEvent(new BaseEvent('ring'));
    expect(heard).toEqual(['c', 'a', 'b', 'c', 'b']);
  });

  it('skips what is removed meanwhile, leaves what is added for the next time, and survives errors', () => {
    const heard: string[] = [];
    const [late, gone, last] = ['late', 'gone', 'last'].map((name) => new Ear(name, heard));
    const bell = new EventDispatcher();
    bell.addEventListener('ring', () => {
      bell.removeEventListener('ring', gone.hear, gone);
      bell.addEventListener('ring', late.hear, late);
      throw new Error('deaf');
    });
    bell.addEventListener('ring', gone.hear, gone);
    bell.addOnceListener('ring', last.hear, last);
    bell.dispatchEvent(new BaseEvent('ring'));
    expect(heard).toEqual(['last']);
    expect(errors).toEqual(['a listener of "ring": deaf']);
    bell.dispatchEvent(new BaseEvent('ring'));
    expect(heard).toEqual(['last', 'late']);
  });
});
