import type { VFrameMessage } from './VFrameAction'

/** Answers the page that has sent the message, and no other that may have taken its place meanwhile. */
export const reply = ({ source, origin }: VFrameMessage, answer: object) =>
  (source as Window).postMessage(answer, origin)
