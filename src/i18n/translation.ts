/**
 * The shape that a base table gives its translations: the same keys and the
 * same list lengths, with any text in place of the base text.
 */
export type Translation<T> = T extends string ? string : { readonly [K in keyof T]: Translation<T[K]> };

/** Every dotted path from a table's root to one of its texts. */
export type TextPath<T> = {
  [K in keyof T & (string | number)]: T[K] extends string ? `${K}` : `${K}.${TextPath<T[K]>}`;
}[keyof T & (string | number)];
