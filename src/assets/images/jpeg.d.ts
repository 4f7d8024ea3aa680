declare module '*.jpeg' {
  const picture: import('react-native').ImageRequireSource;
  export default picture;
}
