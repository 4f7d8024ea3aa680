declare module '*.ttf' {
  /** URL of the font file. Only browsers import fonts. */
  const url: string;
  export default url;
}
