import { activityIds } from '../DesenoActivityConst';
import { DesenoActivityCtrl } from '../DesenoActivityCtrl';
import { MidAutumnActivityCtrl } from './MidAutumnActivityCtrl';
import { PropitiousActivityCtrl } from './PropitiousActivityCtrl';
import { SwingGiftCtrl } from './SwingGiftCtrl';

type Ask = (activity: number) => void;

const offers = () => SwingGiftCtrl.getInstance();
const deeds = () => MidAutumnActivityCtrl.getInstance();

const market: Ask = (activity) => offers().send19031(activity);
const pack: Ask = (activity) => offers().send19035(activity);
const famousHeroes: Ask = (activity) => offers().send19036(activity);
const sums: Ask = (activity) => offers().send19040(activity);
const kits: Ask = (activity) => deeds().send19055(activity);
const days: Ask = () => deeds().send19150();
const tasks: Ask = () => deeds().send19155();

/** What asks how far the player is with a festival's activity. */
export const FESTIVAL_STATES: Readonly<Partial<Record<number, Ask>>> = {
  [activityIds.activity_id801]: market,
  [activityIds.activity_id802]: market,
  [activityIds.activity_id1001]: pack,
  [activityIds.activity_id1002]: pack,
  [activityIds.activity_id1003]: pack,
  [activityIds.activity_id1004]: pack,
  [activityIds.activity_id1010]: (activity) => offers().send19033(activity),
  [activityIds.activity_id1101]: famousHeroes,
  [activityIds.activity_id1102]: famousHeroes,
  [activityIds.activity_id1201]: sums,
  [activityIds.activity_id1202]: sums,
  [activityIds.activity_id1601]: days,
  [activityIds.activity_id1602]: days,
  [activityIds.activity_id1603]: days,
  [activityIds.activity_id1701]: () => deeds().send19140(),
  [activityIds.activity_id1801]: () => deeds().send19145(),
  [activityIds.activity_id1901]: tasks,
  [activityIds.activity_id1902]: tasks,
  [activityIds.activity_id2001]: kits,
  [activityIds.activity_id2002]: kits,
  [activityIds.activity_id2201]() {
    PropitiousActivityCtrl.getInstance().send19060();
    PropitiousActivityCtrl.getInstance().send19063();
  },
  [activityIds.activity_id2501]: () => DesenoActivityCtrl.getInstance().send19071(),
  [activityIds.activity_id2601]: (activity) => offers().send19076(activity),
  [activityIds.activity_id2701]: () => offers().send19074(),
  [activityIds.activity_id2801]: () => offers().send19078(),
  [activityIds.activity_id2901]: () => offers().send19081(),
};
