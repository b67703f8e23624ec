/** Obeys the pages that the client shows in frames. */
export function VFrameNavigator() {
  return null
}
