const units = ['B', 'kB', 'MB', 'GB', 'TB', 'PB', 'EB', 'ZB', 'YB']

/** A size in bytes for people, to three significant digits. */
export function formatFileSize(size: number) {
  if (size < 1) return `${size} B`
  const power = Math.min(Math.floor(Math.log10(size) / 3), units.length - 1)
  return `${Number((size / 1000 ** power).toPrecision(3))} ${units[power]}`
}
