/*
 * Runs the shared check of battle texts in English.
 */
import { testReading } from "./read-battles";

testReading("en");
