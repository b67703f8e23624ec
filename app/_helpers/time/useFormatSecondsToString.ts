const format = (seconds: number | string) => {
  const minutes = Math.floor((Number.parseInt(`${seconds}`, 10) || 0) / 60)
  const days = Math.floor(minutes / 1440)
  return `${days > 0 ? `${days}d, ` : ''}${Math.floor(minutes / 60) % 24}h, ${minutes % 60}m`
}

const formatter = { format }

/** Durations as "1d, 2h, 5m". */
export const useFormatSecondsToString = () => formatter
