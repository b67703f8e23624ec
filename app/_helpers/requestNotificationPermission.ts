/** Resolves with true when the browser may show notifications. */
export async function requestNotificationPermission(): Promise<boolean> {
  try {
    return (await Notification.requestPermission()) === 'granted'
  } catch {
    return false
  }
}
