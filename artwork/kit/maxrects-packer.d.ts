/** The package's main file can't be imported by Node; its module build can, but has no types of its own. */
declare module 'maxrects-packer/dist/maxrects-packer.mjs' {
  export * from 'maxrects-packer';
}
