/**
 * How long to wait, in ms, before asking again after so many failures. Soon after an outage everybody is back, yet not all
 * in the same moment. The longer it lasts, the less often is asked: a page may be left open overnight.
 */
export const growingPause = (failures: number, longest = 30_000) =>
  Math.min(1000 * 1.3 ** failures, longest) * (0.5 + Math.random() / 2)
