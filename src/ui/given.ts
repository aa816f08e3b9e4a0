/** The options that a caller has really given, so that an explicit `undefined` doesn't hide a default. */
export const given = <Options extends object>(options: Options): Options =>
  Object.fromEntries(Object.entries(options).filter(([, value]) => value !== undefined)) as Options;
