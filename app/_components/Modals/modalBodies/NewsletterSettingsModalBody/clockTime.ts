const twoDigits = (count: number) => `${count}`.padStart(2, '0')

/** "21:15" of "09:15 PM", as time fields have it. */
export function readTime(stored = '') {
  const [, hour, minutes, half] = /^(\d+):(\d+) ([AP]M)$/.exec(stored) ?? []
  return hour ? `${twoDigits((Number(hour) % 12) + (half === 'PM' ? 12 : 0))}:${minutes}` : ''
}

/** "09:15 PM" of "21:15", as newsletters store it. */
export function writeTime(time: string) {
  const [hours = 0, minutes = 0] = time.split(':').map(Number)
  return `${twoDigits(hours % 12 || 12)}:${twoDigits(minutes)} ${hours < 12 ? 'AM' : 'PM'}`
}
