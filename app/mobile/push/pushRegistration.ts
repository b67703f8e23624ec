import { getRestClient } from '~/_helpers/getRestClient'

export interface Registration {
  uuid?: string
  device_token: string
  platform?: string
  os_version?: string
  model?: string
  bundle_id?: string
  app_version?: string
  debug: 0 | 1
}

/** Not waited for: after a failure the next start registers again. */
export const pushRegistration = (registration: Registration) =>
  void getRestClient()
    .post('/user_devices.json', registration)
    .catch(() => {})
