/** That of the browser. */
export const guessTimezone = () => Intl.DateTimeFormat().resolvedOptions().timeZone
