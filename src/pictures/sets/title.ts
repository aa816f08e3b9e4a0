/** What stands behind the title. */
export default import.meta.glob<string>("../files/title/*.svg", {
  query: "?raw",
  import: "default",
  eager: true,
});
