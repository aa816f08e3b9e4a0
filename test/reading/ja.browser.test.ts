/*
 * Runs the shared check of battle texts in Japanese.
 */
import { testReading } from "./read-battles";

testReading("ja");
