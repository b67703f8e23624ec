import { pickBy } from 'es-toolkit/object'
import type { AppHistory } from 'kits/router/history'
import { isAndroid } from 'kits/session-native/device'
import { nativeShell, type PushMessage, type PushService } from 'kits/session-native/nativeShell'
import { PushNotificationToast, type ToastQueue } from 'kits/toasts/toastIndex'
import { plainPath } from '~/_helpers/location/plainPath'
import { compareVersionNumbers } from './compareVersionNumbers'
import { getParameterByName } from './getParameterByName'

/** Services deliver whatever was sent: what should be a text and isn't one counts as missing. */
function readMessage({ count, ...message }: PushMessage): PushMessage {
  const textsOf = (record: unknown) => pickBy(Object(record), (value) => typeof value === 'string')
  const { additionalData } = message
  return {
    ...textsOf(message),
    count,
    additionalData: { ...textsOf(additionalData), foreground: additionalData?.foreground },
  }
}

/** Older Android builds get the count and the route in one address. */
const fromOlderForm = (message: PushMessage): PushMessage => {
  const { id = '' } = message.additionalData ?? {}
  return {
    ...message,
    count: getParameterByName('msgcnt', id) ?? 0,
    additionalData: { ...message.additionalData, content_url: id },
  }
}

const isOlderAndroidBuild = () => isAndroid() && compareVersionNumbers(nativeShell().build?.version ?? '', '3.0.0') < 0

interface PushNotification {
  data: PushMessage
  pushNotification: Pick<PushService, 'setBadge'>
  history: AppHistory
  enqueueSnackbar: ToastQueue['enqueueSnackbar']
  cdnUrl?: string
}

/** Shows a message that arrives while the client is in front; opens the route of one that the member tapped. */
export function handlePushNotification(notification: PushNotification): void {
  const { pushNotification, history, enqueueSnackbar, cdnUrl } = notification
  const message = readMessage(notification.data)
  const data = isOlderAndroidBuild() ? fromOlderForm(message) : message
  pushNotification.setBadge(Number(data.count) || 0)

  const { content_url: route, foreground } = data.additionalData ?? {}
  if (!route) return
  if (!foreground) history.push(route)
  else if (data.message && plainPath(history.location.pathname) !== plainPath(route)) {
    enqueueSnackbar(data.message, {
      key: data['gcm.message_id'] || crypto.randomUUID(),
      content: (key) => <PushNotificationToast id={key} data={data} cdnUrl={cdnUrl} />,
    })
  }
}

export const handlePushNotificationError = (error: unknown) => console.error('push notification error', error)
