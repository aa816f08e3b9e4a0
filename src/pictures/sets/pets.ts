/** Every companion. */
export default import.meta.glob<string>("../files/pets/*.svg", {
  query: "?raw",
  import: "default",
  eager: true,
});
