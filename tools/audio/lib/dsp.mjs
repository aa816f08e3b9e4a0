// Plain signal tools. A sound is a Float32Array of one channel at RATE samples a second.

export const RATE = 44100;

export const seconds = (count) => Math.round(count * RATE);
export const fromDb = (db) => 10 ** (db / 20);
export const toDb = (gain) => 20 * Math.log10(Math.max(gain, 1e-9));

/** The same dice for every build, so that a score always makes the same file. */
export function dice(seed) {
  let state = seed >>> 0 || 1;
  return () => {
    state = (state + 0x6d2b79f5) >>> 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 4294967296;
  };
}

export function peak(sound) {
  let highest = 0;
  for (const sample of sound) highest = Math.max(highest, Math.abs(sample));
  return highest;
}

export function gain(sound, factor) {
  return sound.map((sample) => sample * factor);
}

/** Lets the last seconds of a sound sink into silence. */
export function fadeOut(sound, length) {
  const fade = Math.min(sound.length, seconds(length));
  const out = sound.slice();
  for (let i = 0; i < fade; i++) out[out.length - 1 - i] *= Math.sin((Math.PI / 2) * (i / fade)) ** 2;
  return out;
}

/** Adds `sound` to `target` from sample `at` on; what reaches past the end is dropped, or wrapped round. */
export function addTo(target, sound, at = 0, factor = 1, wrap = false) {
  for (let i = 0; i < sound.length; i++) {
    let place = at + i;
    if (wrap) place = ((place % target.length) + target.length) % target.length;
    else if (place >= target.length) return;
    target[place] += sound[i] * factor;
  }
}

/** The second-order filters of the well-known audio cookbook. */
function filterShape(kind, frequency, q = Math.SQRT1_2, db = 0) {
  const w = (2 * Math.PI * frequency) / RATE;
  const cos = Math.cos(w);
  const alpha = Math.sin(w) / (2 * q);
  const a = 10 ** (db / 40);
  const root = 2 * Math.sqrt(a) * alpha;
  const shapes = {
    lowpass: [(1 - cos) / 2, 1 - cos, (1 - cos) / 2, 1 + alpha, -2 * cos, 1 - alpha],
    highpass: [(1 + cos) / 2, -(1 + cos), (1 + cos) / 2, 1 + alpha, -2 * cos, 1 - alpha],
    bandpass: [alpha, 0, -alpha, 1 + alpha, -2 * cos, 1 - alpha],
    peak: [1 + alpha * a, -2 * cos, 1 - alpha * a, 1 + alpha / a, -2 * cos, 1 - alpha / a],
    lowshelf: [
      a * (a + 1 - (a - 1) * cos + root),
      2 * a * (a - 1 - (a + 1) * cos),
      a * (a + 1 - (a - 1) * cos - root),
      a + 1 + (a - 1) * cos + root,
      -2 * (a - 1 + (a + 1) * cos),
      a + 1 + (a - 1) * cos - root,
    ],
    highshelf: [
      a * (a + 1 + (a - 1) * cos + root),
      -2 * a * (a - 1 + (a + 1) * cos),
      a * (a + 1 + (a - 1) * cos - root),
      a + 1 - (a - 1) * cos + root,
      2 * (a - 1 - (a + 1) * cos),
      a + 1 - (a - 1) * cos - root,
    ],
  };
  const [b0, b1, b2, a0, a1, a2] = shapes[kind];
  return [b0 / a0, b1 / a0, b2 / a0, a1 / a0, a2 / a0];
}

/** Filters a sound. With `loop`, the filter first hears the end, so that the loop's seam stays smooth. */
export function filter(sound, kind, frequency, { q, db, loop = false } = {}) {
  const [b0, b1, b2, a1, a2] = Array.isArray(kind) ? kind : filterShape(kind, frequency, q, db);
  const out = new Float32Array(sound.length);
  let [x1, x2, y1, y2] = [0, 0, 0, 0];
  for (let i = loop ? -Math.min(RATE, sound.length) : 0; i < sound.length; i++) {
    const x = sound[i < 0 ? i + sound.length : i];
    const y = b0 * x + b1 * x1 + b2 * x2 - a1 * y1 - a2 * y2;
    [x2, x1, y2, y1] = [x1, x, y1, y];
    if (i >= 0) out[i] = y;
  }
  return out;
}

function fft(re, im, inverse) {
  const n = re.length;
  for (let i = 1, j = 0; i < n; i++) {
    let bit = n >> 1;
    for (; j & bit; bit >>= 1) j ^= bit;
    j ^= bit;
    if (i < j) {
      [re[i], re[j]] = [re[j], re[i]];
      [im[i], im[j]] = [im[j], im[i]];
    }
  }
  for (let size = 2; size <= n; size <<= 1) {
    const half = size >> 1;
    const step = ((inverse ? 2 : -2) * Math.PI) / size;
    for (let k = 0; k < half; k++) {
      const [wr, wi] = [Math.cos(step * k), Math.sin(step * k)];
      for (let i = k; i < n; i += size) {
        const j = i + half;
        const tr = re[j] * wr - im[j] * wi;
        const ti = re[j] * wi + im[j] * wr;
        re[j] = re[i] - tr;
        im[j] = im[i] - ti;
        re[i] += tr;
        im[i] += ti;
      }
    }
  }
}

/** Lets a sound ring in a room given by its impulse response. With `loop`, the tail rings on into the start. */
export function convolve(sound, response, loop = false) {
  const size = 2 ** Math.ceil(Math.log2(response.length * 2));
  const step = size - response.length + 1;
  const [roomRe, roomIm] = [new Float64Array(size), new Float64Array(size)];
  roomRe.set(response);
  fft(roomRe, roomIm, false);
  const out = new Float32Array(loop ? sound.length : sound.length + response.length);
  for (let start = 0; start < sound.length; start += step) {
    const [re, im] = [new Float64Array(size), new Float64Array(size)];
    re.set(sound.subarray(start, start + step));
    fft(re, im, false);
    for (let i = 0; i < size; i++) {
      const real = re[i] * roomRe[i] - im[i] * roomIm[i];
      im[i] = re[i] * roomIm[i] + im[i] * roomRe[i];
      re[i] = real;
    }
    fft(re, im, true);
    const used = Math.min(size, sound.length - start + response.length);
    addTo(out, re.subarray(0, used), start, 1 / size, loop);
  }
  return out;
}

/** A hall of its own: early reflections, then noise whose treble dies before its bass. */
export function hall(length, { seed = 1, bright = 5000, delay = 0.018 } = {}) {
  const random = dice(seed);
  const bands = [
    ["lowpass", 400, 1],
    ["bandpass", 1100, 0.85],
    ["highpass", 2200, 0.45],
  ];
  const out = new Float32Array(seconds(length + delay));
  for (const [kind, frequency, ratio] of bands) {
    const noise = Float32Array.from({ length: seconds(length) }, (_, i) => {
      const t = i / RATE;
      return (random() * 2 - 1) * Math.min(1, t / 0.03) * 10 ** ((-3 * t) / (length * ratio));
    });
    addTo(out, filter(noise, kind, frequency, { q: 0.5 }), seconds(delay));
  }
  for (let i = 0; i < 9; i++) out[seconds(delay * 0.4 + random() * 0.05)] += (random() - 0.5) * 2.5;
  const shaped = filter(filter(out, "lowpass", bright), "highpass", 180);
  const energy = Math.sqrt(shaped.reduce((sum, x) => sum + x * x, 0));
  return gain(shaped, 1 / energy);
}

/** Holds peaks below a ceiling with a gain that moves smoothly, also across the seam of a loop. */
export function limit(channels, ceilingDb, loop = false) {
  const ceiling = fromDb(ceilingDb);
  const length = channels[0].length;
  const reach = seconds(0.004);
  const need = new Float32Array(length).fill(1);
  let busy = false;
  for (let i = 0; i < length; i++) {
    let highest = 0;
    for (const channel of channels) highest = Math.max(highest, Math.abs(channel[i]));
    if (highest <= ceiling) continue;
    busy = true;
    for (let j = i - reach; j <= i + reach; j++) {
      const place = loop ? (j + length) % length : j;
      if (place >= 0 && place < length) need[place] = Math.min(need[place], ceiling / highest);
    }
  }
  if (!busy) return channels;
  const smooth = new Float32Array(length);
  const at = (i) => (loop ? need[(i + length) % length] : need[Math.min(length - 1, Math.max(0, i))]);
  let sum = 0;
  for (let i = -reach; i <= reach; i++) sum += at(i);
  for (let i = 0; i < length; i++) {
    smooth[i] = sum / (2 * reach + 1);
    sum += at(i + reach + 1) - at(i - reach);
  }
  return channels.map((channel) => channel.map((sample, i) => sample * smooth[i]));
}
