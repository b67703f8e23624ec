import { useHistory } from 'kits/router/AppRouter'
import { type NativeShell, nativeShell } from 'kits/session-native/nativeShell'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { useSnackbar } from 'kits/toasts/toastIndex'
import { getRestClient } from '~/_helpers/getRestClient'
import { handlePushNotification, handlePushNotificationError } from './push/handlePushNotification'
import { endRegistration, pushRegistration } from './push/pushRegistration'

/** By which the phone's push service knows the device. */
const tokens = new WeakMap<NonNullable<NativeShell['push']>, string>()

/** Has the server send its messages to the phone, as soon as that has a token. */
const registerDevice = () => {
  const { device, build, push } = nativeShell()
  const token = push && tokens.get(push)
  if (!token) return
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
  endRegistration()
  const { device } = nativeShell()
  if (device) await getRestClient().delete('/unregister/1/user_devices/1', { uuid: device.uuid, method: 'delete' })
}

/** The phone's push messages. */
export function useNativePushNotifications() {
  const history = useHistory()
  const { enqueueSnackbar } = useSnackbar()
  const { cdn_url: cdnUrl } = useAppSettings()

  const initializeNativePushNotifications = () => {
    const { push } = nativeShell()
    const pushNotification = push?.start({
      android: { icon: 'notif_icon' },
      ios: { alert: true, badge: true, sound: true },
    })
    if (!pushNotification) return
    pushNotification.on('registration', ({ token }) => {
      tokens.set(push!, token)
      registerDevice()
    })
    pushNotification.on('notification', (data) =>
      handlePushNotification({ data, pushNotification, history, enqueueSnackbar, cdnUrl }),
    )
    pushNotification.on('error', handlePushNotificationError)
  }

  return { initializeNativePushNotifications, registerDevice, deregisterDevice }
}
