import { initSharedKit } from 'kits/session-native/initSharedKit'
import { isSessionStorageAvailable } from 'kits/session-native/stores'
import { BrevantoApp } from './BrevantoApp'

/** Starts the client once its host, browser or phone shell, is ready. */
export function ready() {
  try {
    // Each start builds the session headers anew from the stored keys.
    if (isSessionStorageAvailable()) sessionStorage.removeItem('_HEADERS')
    initSharedKit()
    void BrevantoApp.init()
  } catch (error) {
    console.error('Bootstrap error', error)
  }
}
