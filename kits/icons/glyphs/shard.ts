/** The part of the glyph table that holds a name; the build and the page must agree on it. */
export const shardOf = (name: string, shards: number) =>
  [...name].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) >>> 0, 0) % shards
