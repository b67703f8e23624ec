const HOUR = 3600

/** The next full hour, and the one after it. */
export const fromDate = (Math.floor(Date.now() / 1000 / HOUR) + 1) * HOUR
export const toDate = fromDate + HOUR
