export { data } from "./data";
export { story } from "./story";
export { ui } from "./ui";
