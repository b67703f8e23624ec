import { LocalStorageKey } from 'kits/session-native/LocalStorageKey'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { useLocalStorage } from 'kits/settings-theme/useLocalStorage'
import { useEffect, useEffectEvent, useState } from 'react'
import { useLocation } from 'react-router'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { hasReturnAddress } from '../takeReturnAddress'
import { mayOfferApp } from './mayOfferApp'

/** Offers the phone app once to each phone's browser, until the member closes the offer. */
export default function DownloadOverlay() {
  const location = useLocation()
  const { openModal } = useModal()
  const [, , readPreference] = useLocalStorage<number>(LocalStorageKey.downloadOverlayDismissed)
  const [isPassingThrough] = useState(hasReturnAddress)
  const isOffered = mayOfferApp(useAppSettings(), location.pathname) && !isPassingThrough

  const offer = useEffectEvent(() => {
    // the modal's body has written it, perhaps since this was drawn
    if (readPreference(LocalStorageKey.downloadOverlayDismissed)) return
    return openModal(ModalTypes.downloadOverlay, { fullScreen: true }, { location })
  })
  useEffect(() => {
    if (isOffered) return offer()
  }, [isOffered])
  return null
}
