export const VipConst = {
  /** The VIP level or its tasks have changed. */
  SCMD_12401_HANDLER: 'SCMD_12401_HANDLER',
} as const;
