/** Of the client and its resources; patches count on from here. */
export const VERSION = '1.00.54';

/** Tells under which names the resources are stored. */
export const VERSION_TABLE = `${VERSION.replace('.', '_')}_version.json`;
