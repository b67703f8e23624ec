/** When an event stops taking changes, in milliseconds since the epoch. */
export const useGetCorrectLockoutDatetime = ({ startUnixTimestamp }: { startUnixTimestamp: number }) => ({
  getLockoutDatetime: ({ unixDiffOrTimestamp }: { unixDiffOrTimestamp: number }) => {
    // Stored either as seconds before the start or as an instant; only their lengths tell them apart.
    const isSecondsBefore = `${unixDiffOrTimestamp}`.length <= 9
    return (isSecondsBefore ? startUnixTimestamp - unixDiffOrTimestamp : Number(unixDiffOrTimestamp)) * 1000
  },
})
