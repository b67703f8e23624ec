import { getCookie } from './keyStore'
import { legacyGlobal } from './legacyGlobal'

/** Called once before the first drawing. A script of the page may have replaced the global since the kit loaded. */
export function initSharedKit() {
  legacyGlobal().getCookie = getCookie
}
