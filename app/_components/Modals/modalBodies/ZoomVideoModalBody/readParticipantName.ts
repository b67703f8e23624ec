/** The parts of `<display name>:<member id>`. Colons of the display name stay in it. */
export function readParticipantName(name: string) {
  const end = name.lastIndexOf(':')
  return end < 0 ? { displayName: name, userId: '' } : { displayName: name.slice(0, end), userId: name.slice(end + 1) }
}
