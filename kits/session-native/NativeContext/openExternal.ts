import { isNativeShell, nativeShell } from '../nativeShell'

/** Opens the address outside the client: in the device's browser or in a new window. */
export function openExternal(address: string): false | undefined {
  if (isNativeShell()) {
    nativeShell().browser?.open(address, '_system')
    return undefined
  }
  window.open(address, '_blank', 'noopener')
  return false
}
