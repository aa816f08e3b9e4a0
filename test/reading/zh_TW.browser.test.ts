/*
 * Runs the shared check of battle texts in Traditional Chinese.
 */
import { testReading } from "./read-battles";

testReading("zh_TW");
