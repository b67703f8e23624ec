import { getDeviceType } from 'kits/session-native/device'
import { isNativeShell } from 'kits/session-native/nativeShell'
import { reply } from './reply'
import type { VFrameHandler } from './VFrameAction'

export const handleGetDeviceInfo: VFrameHandler<'getDeviceInfo'> = ({ e }) => {
  console.warn('Handler handleGetDeviceInfo not tested')
  const value = {
    MOBILE: 1,
    TABLET: 2,
    DESKTOP: 3,
    device: getDeviceType(),
    isNative: isNativeShell(),
    isExternal: false,
  }
  reply(e, { return: 'deviceInfo', plugin: e.data.plugin, value })
}
