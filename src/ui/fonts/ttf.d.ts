declare module '*.ttf' {
  /** URL of the font file. Only browsers import fonts. */
  const address: string;
  export default address;
}
