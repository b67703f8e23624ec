import { retry } from 'es-toolkit'
import { growingPause } from 'kits/http/growingPause'
import { HttpError, isRefusedBy } from 'kits/http/HttpError'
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

const isRefusal = (failure: unknown) => failure instanceof HttpError && isRefusedBy(failure.status)

let current: AbortController | undefined

/** For a device that is to get no more messages. */
export const endRegistration = () => current?.abort()

/** Not waited for. On a bad line it is sent again for about half an hour; after that the next start registers the device. */
export function pushRegistration(registration: Registration) {
  endRegistration()
  current = new AbortController()
  retry(() => getRestClient().post('/user_devices.json', registration), {
    signal: current.signal,
    retries: 80,
    delay: (failures) => growingPause(failures),
    shouldRetry: (failure) => !isRefusal(failure),
  }).catch(() => {})
}
