/** The hero in a fight, and all that they meet there. */
export default import.meta.glob<string>(
  "../files/{hero,enemies,strangers,bosses,fallen,opportunities}/*.svg",
  {
    query: "?raw",
    import: "default",
    eager: true,
  },
);
