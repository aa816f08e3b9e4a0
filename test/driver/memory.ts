import type Phaser from "phaser";

const inMegabytes = (bytes: number): number => Math.round((bytes / 1024 / 1024) * 10) / 10;

/** Megabytes of sound that lie ready to play. */
export function decodedAudio(game: Phaser.Game): number {
  let bytes = 0;
  for (const key of game.cache.audio.getKeys()) {
    const sound: unknown = game.cache.audio.get(key);
    if (sound instanceof AudioBuffer) bytes += sound.length * sound.numberOfChannels * 4;
  }
  return inMegabytes(bytes);
}

/** Megabytes of pictures that lie ready to be drawn. */
export function decodedPictures(game: Phaser.Game): number {
  const sources = Object.values(game.textures.list).flatMap(({ source }) => source);
  // Many pictures share a sheet.
  const sheets = new Map(sources.map(({ glTexture, width, height }) => [glTexture, width * height * 4]));
  return inMegabytes([...sheets.values()].reduce((sum, bytes) => sum + bytes, 0));
}
