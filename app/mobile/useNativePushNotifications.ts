import { useHistory } from 'kits/router/AppRouter'
import { nativeShell } from 'kits/session-native/nativeShell'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { useSnackbar } from 'kits/toasts/toastIndex'
import { getRestClient } from '~/_helpers/getRestClient'
import { handlePushNotification, handlePushNotificationError } from './push/handlePushNotification'
import { pushRegistration } from './push/pushRegistration'

const register = (token: string) => {
  const { device, build } = nativeShell()
  pushRegistration({
    uuid: device?.uuid,
    device_token: token,
    platform: device?.platform,
    os_version: device?.osVersion,
    model: device?.model,
    bundle_id: build?.bundleId,
    app_version: build?.version,
    debug: build?.debug ? 1 : 0,
  })
}

/** Rejects when the server doesn't answer; a browser has nothing to deregister. */
const deregisterDevice = async () => {
  const { device } = nativeShell()
  if (device) await getRestClient().delete('/unregister/1/user_devices/1', { uuid: device.uuid, method: 'delete' })
}

/** The phone's push messages. */
export function useNativePushNotifications() {
  const history = useHistory()
  const { enqueueSnackbar } = useSnackbar()
  const { cdn_url: cdnUrl } = useAppSettings()

  const initializeNativePushNotifications = () => {
    const pushNotification = nativeShell().push?.start({
      android: { icon: 'notif_icon' },
      ios: { alert: true, badge: true, sound: true },
    })
    if (!pushNotification) return
    pushNotification.on('registration', ({ token }) => register(token))
    pushNotification.on('notification', (data) =>
      handlePushNotification({ data, pushNotification, history, enqueueSnackbar, cdnUrl }),
    )
    pushNotification.on('error', handlePushNotificationError)
  }

  return { initializeNativePushNotifications, deregisterDevice }
}
