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

/**
 * Encodes a loop. An encoder that meets silence at both ends blurs the seam, so it's given a bit of the loop's end
 * before the beginning and of its beginning after the end, and the header tells players to leave both out.
 */
export async function encodeLoop(sound, wav, mp3, quality) {
  const extra = 1152;
  const longer = new Float32Array(sound.length + 2 * extra);
  longer.set(sound.subarray(-extra));
  longer.set(sound, extra);
  longer.set(sound.subarray(0, extra), extra + sound.length);
  await writeWav(wav, [longer]);
  await encode(wav, mp3, quality);
  await writeWav(wav, [sound]);

  const bytes = await readFile(mp3);
  const tag = bytes.indexOf("LAME", 0, "latin1");
  const [lengths, check] = [tag + 21, tag + 34];
  if (tag < 0 || tag > 400 || checksum(bytes.subarray(0, check)) !== bytes.readUInt16BE(check)) {
    throw new Error(`${mp3} has no header that tells its length`);
  }
  const silence = bytes.readUIntBE(lengths, 3);
  const [before, after] = [(silence >> 12) + extra, (silence & 4095) + extra];
  bytes.writeUIntBE((before << 12) | after, lengths, 3);
  bytes.writeUInt16BE(checksum(bytes.subarray(0, check)), check);
  await writeFile(mp3, bytes);
}

/** The 16-bit checksum that guards the header. */
function checksum(bytes) {
  let sum = 0;
  for (const byte of bytes) {
    sum ^= byte;
    for (let bit = 0; bit < 8; bit++) sum = sum & 1 ? (sum >> 1) ^ 0xa001 : sum >> 1;
  }
  return sum;
}
