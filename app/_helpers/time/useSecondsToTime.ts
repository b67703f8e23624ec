export const convertToTwoDigits = (value: number) => (value < 10 ? `0${value}` : `${value}`)

const getTime = ({ seconds }: { seconds: number | string }) => {
  const total = Number.parseInt(`${seconds}`, 10) || 0 // a video tells its length only once it has loaded
  return [Math.floor(total / 3600) % 24, Math.floor(total / 60) % 60, total % 60].map(convertToTwoDigits).join(':')
}

/** Positions in a video as "01:02:05". */
export const useSecondsToTime = ({ seconds }: { seconds: number | string }) => ({ time: getTime({ seconds }), getTime })
