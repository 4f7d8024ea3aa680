declare module '*.pbf' {
  const asset: number;
  export default asset;
}
