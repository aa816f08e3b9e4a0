/** The lobby's hill, and who waits there. */
export default import.meta.glob<string>("../files/{lobby,skins,objects,icons}/*.svg", {
  query: "?raw",
  import: "default",
  eager: true,
});
