interface Lockout {
  /** Of the event, in unix seconds. */
  startUnixTimestamp: number
  unixDiffOrTimestamp: number
}

/** When an event stops taking changes, in milliseconds since the epoch. */
export function getLockoutDatetime({ startUnixTimestamp, unixDiffOrTimestamp }: Lockout) {
  // Stored either as seconds before the start or as an instant; only their lengths tell them apart.
  const isSecondsBefore = `${unixDiffOrTimestamp}`.length <= 9
  return (isSecondsBefore ? startUnixTimestamp - unixDiffOrTimestamp : Number(unixDiffOrTimestamp)) * 1000
}

export const useGetCorrectLockoutDatetime = ({ startUnixTimestamp }: Pick<Lockout, 'startUnixTimestamp'>) => ({
  getLockoutDatetime: ({ unixDiffOrTimestamp }: Pick<Lockout, 'unixDiffOrTimestamp'>) =>
    getLockoutDatetime({ startUnixTimestamp, unixDiffOrTimestamp }),
})
