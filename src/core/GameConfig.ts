import { loader } from '../engine/resources/Loader';

/** How the 720 x 1280 design meets the screen. */
export enum EGameFixType {
  auto = 0,
  fixHeight = 1,
  fixAll = 2,
}

/** The start-up configuration table, as far as the client reads it; channels may add a list of server names each. */
export interface DynamicConfig {
  resPath: string;
  platformEx: string;
  bigItemCount: number;
  bigNameCount: number;
  serverNameGroup: string[];
  /** Fight speeds from VIP level 1 and 5 on. */
  scale1: number;
  scale5: number;
  guide: number;
}

/** Fixed settings, and the start-up configuration. */
export class GameConfig {
  private static gGameConfig: GameConfig | undefined;

  static getInstance(): GameConfig {
    return (this.gGameConfig ??= new GameConfig());
  }

  /** Milliseconds between two steps of game logic. */
  static readonly frameTime = 1000 / 60;
  /** How much faster than drawn fights are shown; the player's choice replaces it. */
  static globalSpeed = 1.2;
  static readonly forceVer = '1.00.38';
  static readonly gameFixType: EGameFixType = EGameFixType.fixHeight;

  private m_dynamicConfig: (DynamicConfig & Record<string, unknown>) | undefined;

  getDynamicValue<K extends keyof DynamicConfig>(key: K): DynamicConfig[K] | undefined;
  getDynamicValue(key: string): unknown;
  getDynamicValue(key: string): unknown {
    this.m_dynamicConfig ??= loader.getRes('DynamicConfig_json') as typeof this.m_dynamicConfig;
    return this.m_dynamicConfig && Object.hasOwn(this.m_dynamicConfig, key) ? this.m_dynamicConfig[key] : undefined;
  }

  getResRoot(): string | undefined {
    return this.getDynamicValue('resPath');
  }
}
