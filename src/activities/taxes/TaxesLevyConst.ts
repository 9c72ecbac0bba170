export const TaxesLevyConst = {
  /** What is left to levy has changed. */
  SCMD_30701_HANDLER: 'SCMD_30701_HANDLER',
} as const;
