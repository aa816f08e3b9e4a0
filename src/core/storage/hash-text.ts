/** A signed 32-bit hash in hexadecimal. Checks of saves and save codes are made of it. */
export function hashText(text: string): string {
  let hash = 0;
  for (let i = 0; i < text.length; i++) hash = (Math.imul(hash, 31) + text.charCodeAt(i)) | 0;
  return Math.abs(hash).toString(16);
}
