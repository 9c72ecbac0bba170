import type { HeroTable, TalentTable } from '../../common/tables/heroTables';
import { heroData, heroTalentData } from '../../common/tables/heroTables';
import { ModelBase } from '../../core/ModelBase';
import { ResMgr } from '../../core/resources/ResMgr';

/** Tells of changes of the heroes (events of `HeroConst`), and hands out their tables; nothing until these have come. */
export class HeroModel extends ModelBase {
  private get heroes(): HeroTable | undefined {
    return ResMgr.getInstance().getTable(heroData);
  }

  private get talents(): TalentTable | undefined {
    return ResMgr.getInstance().getTable(heroTalentData);
  }

  getHeroBaseData(): HeroTable['heroBase'] | undefined {
    return this.heroes?.heroBase;
  }

  getRecommondBattleConfig(): HeroTable['13'] | undefined {
    return this.heroes?.[13];
  }

  getHeroLevData(): HeroTable['lev'] | undefined {
    return this.heroes?.lev;
  }

  getHeroStageAttrData(): HeroTable['careerstage'] | undefined {
    return this.heroes?.careerstage;
  }

  getHeroStarUpData(): HeroTable['star'] | undefined {
    return this.heroes?.star;
  }

  getHeroStarUpAttrData(): HeroTable['careerstar'] | undefined {
    return this.heroes?.careerstar;
  }

  getHeroLevLimitData(): HeroTable['lev_limit'] | undefined {
    return this.heroes?.lev_limit;
  }

  getHeroTalentData(): TalentTable['talent'] | undefined {
    return this.talents?.talent;
  }

  getHeroTanlentLevData(): TalentTable['talent_level'] | undefined {
    return this.talents?.talent_level;
  }
}
