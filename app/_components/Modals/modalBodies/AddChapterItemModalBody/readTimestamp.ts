/** The seconds of a position such as "1:02:05"; nothing for a text that is none. */
export const readTimestamp = (text: string) =>
  /^\s*[\d:]+\s*$/.test(text) ? text.split(':').reduce((seconds, part) => 60 * seconds + Number(part), 0) : undefined
