import type { Feature } from '../../core/features';
import { ShopCtrl } from './ShopCtrl';
import { shopMessages } from './shopMessages';

export const feature: Feature = { controllers: { ShopCtrl }, messages: [shopMessages] };
