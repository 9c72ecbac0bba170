import { expect, it } from 'vitest';
import { useTime } from '../../../test/time';
import { Stage } from '../../engine/display/Stage';
import { Countdown } from './Countdown';

const pass = useTime();

it('asks on as long as it is told that no time is left, but once a second', () => {
  const label = new Stage().addChild(new Countdown());
  let asked = 0;
  const ask = () => {
    asked++;
    label.run(0, ask);
  };
  label.run(2, ask);
  const wait = (seconds: number) => {
    for (let frame = 0; frame < seconds * 10; frame++) pass(100);
    return asked;
  };
  expect([wait(1.9), wait(0.2), wait(0.7), wait(3)]).toEqual([0, 1, 1, 4]);
});
