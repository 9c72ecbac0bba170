/** Shops whose goods and prices are fixed. Ids of goods begin with the number of their shop. */
export enum shopType {
  Normal = 101,
  Expedition = 301,
  Arena = 401,
  Guild = 501,
  General = 601,
  Warlords = 801,
  GodAnimalLotto = 901,
}
