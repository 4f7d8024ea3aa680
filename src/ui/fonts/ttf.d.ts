declare module '*.ttf' {
  /** In browsers. */
  const address: string;
  export default address;
}
