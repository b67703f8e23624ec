/** In the form in which the phone shell takes the options of a browser window. */
export const toOptionsString = (options: Record<string, string>) =>
  Object.entries(options)
    .map(([key, value]) => `${key}=${value}`)
    .join(',')
