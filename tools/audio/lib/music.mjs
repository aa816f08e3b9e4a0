export async function makeMusic() {}
