import type Phaser from "phaser";

/** What the compressor adds of itself is taken back behind it, so that the loudest moment stays below full scale. */
const TRIM = 0.8;

/** Holds the sum of all sounds below full scale, where it would break; what is softer passes as it is. */
export function limit(context: BaseAudioContext, sum: AudioNode): void {
  const limiter = new DynamicsCompressorNode(context, {
    threshold: -6,
    knee: 0,
    ratio: 20,
    attack: 0.001,
    release: 0.1,
  });
  sum.disconnect();
  sum
    .connect(limiter)
    .connect(new GainNode(context, { gain: TRIM }))
    .connect(context.destination);
}

export function limitGame({ sound }: Phaser.Game): void {
  if ("masterVolumeNode" in sound) limit(sound.context, sound.masterVolumeNode);
}
