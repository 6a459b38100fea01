/** The system's "reduce transparency" setting. */
export type ReducedTransparency = {
  read(): Promise<boolean>;
  subscribe(listener: (reduced: boolean) => void): () => void;
};
