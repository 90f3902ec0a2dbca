export const fonts = {
  regular: 'GoogleSans-Regular',
  medium: 'GoogleSans-Medium',
  bold: 'GoogleSans-Bold',
  /** The two italic cuts stand on papers only, and are loaded with the first one. */
  italic: 'GoogleSans-Italic',
  boldItalic: 'GoogleSans-BoldItalic',
  /** The family has no black face; its bold one stands in. */
  black: 'GoogleSans-Black',
  /** Nor a light one: the regular face stands in. */
  light: 'GoogleSans-Light',
} as const;
