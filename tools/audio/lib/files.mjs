import { execFile } from "node:child_process";
import { readFile, writeFile } from "node:fs/promises";
import { promisify } from "node:util";
import { RATE } from "./dsp.mjs";

export const run = promisify(execFile);

/** Reads a WAV file of 16-bit or floating-point samples into one array a channel. */
export async function readWav(path) {
  const bytes = await readFile(path);
  let [format, count, bits] = [1, 1, 16];
  for (let at = 12; at + 8 <= bytes.length; ) {
    const [name, size] = [bytes.toString("latin1", at, at + 4), bytes.readUInt32LE(at + 4)];
    if (name === "fmt ") {
      format = bytes.readUInt16LE(at + 8);
      count = bytes.readUInt16LE(at + 10);
      bits = bytes.readUInt16LE(at + 22);
    }
    if (name === "data") {
      const width = bits / 8;
      const frames = Math.floor(Math.min(size, bytes.length - at - 8) / width / count);
      const read =
        bits === 32 && format !== 1
          ? (place) => bytes.readFloatLE(place)
          : (place) => bytes.readInt16LE(place) / 32768;
      return Array.from({ length: count }, (_, channel) =>
        Float32Array.from({ length: frames }, (_, i) => read(at + 8 + (i * count + channel) * width)),
      );
    }
    at += 8 + size + (size % 2);
  }
  throw new Error(`${path} holds no samples`);
}

export async function writeWav(path, channels) {
  const count = channels.length;
  const length = channels[0].length;
  const bytes = Buffer.alloc(44 + length * count * 2);
  bytes.write("RIFF", 0, "latin1");
  bytes.writeUInt32LE(bytes.length - 8, 4);
  bytes.write("WAVEfmt ", 8, "latin1");
  bytes.writeUInt32LE(16, 16);
  bytes.writeUInt16LE(1, 20);
  bytes.writeUInt16LE(count, 22);
  bytes.writeUInt32LE(RATE, 24);
  bytes.writeUInt32LE(RATE * count * 2, 28);
  bytes.writeUInt16LE(count * 2, 32);
  bytes.writeUInt16LE(16, 34);
  bytes.write("data", 36, "latin1");
  bytes.writeUInt32LE(length * count * 2, 40);
  for (let i = 0; i < length; i++) {
    for (let c = 0; c < count; c++) {
      const sample = Math.max(-1, Math.min(1, channels[c][i]));
      bytes.writeInt16LE(Math.round(sample * 32767), 44 + (i * count + c) * 2);
    }
  }
  await writeFile(path, bytes);
}

/** Encodes a WAV file. The header it writes tells players the exact length, so that loops join. */
export async function encode(wav, mp3, quality) {
  await run("lame", ["--quiet", "-q", "0", "--noreplaygain", "-V", String(quality), wav, mp3]);
}
