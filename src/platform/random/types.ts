export interface Random {
  randomBytes: (count: number) => Uint8Array;
  uuid: () => string;
}
