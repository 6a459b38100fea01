/**
 * Types an import whose path ends in /sprite.webp as a string.
 */
declare module '*/sprite.webp' {
  const dataUri: string;
  export default dataUri;
}
