declare module '*.png' {
  import type { ImageSourcePropType } from 'react-native';

  const picture: ImageSourcePropType;
  export default picture;
}

declare module '*.jpg' {
  import type { ImageSourcePropType } from 'react-native';

  const picture: ImageSourcePropType;
  export default picture;
}

declare module '*.html' {
  /** Where the browser finds the file. */
  const address: string;
  export default address;
}

declare module '*.woff2' {
  /** Where the browser finds the file. */
  const address: string;
  export default address;
}
