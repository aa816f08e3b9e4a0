/** Every companion, and what they hatch from. */
export default import.meta.glob<string>("../files/{pets,eggs}/*.svg", {
  query: "?raw",
  import: "default",
  eager: true,
});
