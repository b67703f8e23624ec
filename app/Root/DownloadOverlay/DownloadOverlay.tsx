import { LocalStorageKey } from 'kits/session-native/LocalStorageKey'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { useLocalStorage } from 'kits/settings-theme/useLocalStorage'
import { useEffect, useEffectEvent, useState } from 'react'
import { type Path, useLocation } from 'react-router'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { loginRoutesValues } from '~/_views/LoginView/loginRoutes'
import { wantedPath } from '~/_views/LoginView/wantedPath'
import { hasReturnAddress } from '../takeReturnAddress'
import { mayOfferApp } from './mayOfferApp'

interface DownloadOverlayProps {
  /** Where the page was opened. */
  firstLocation: Path
}

/** Offers the phone app once to each phone's browser, until the member closes the offer. */
export default function DownloadOverlay({ firstLocation }: DownloadOverlayProps) {
  const location = useLocation()
  const { openModal } = useModal()
  const [, , readPreference] = useLocalStorage<number>(LocalStorageKey.downloadOverlayDismissed)
  const [isPassingThrough] = useState(hasReturnAddress)
  const isOffered = mayOfferApp(useAppSettings(), location.pathname) && !isPassingThrough

  const offer = useEffectEvent(() => {
    // the modal's body has written it, perhaps since this was drawn
    if (readPreference(LocalStorageKey.downloadOverlayDismissed)) return
    // A visitor with a link to a post has already been led on to the sign-in, which the app has no use for.
    const wanted = wantedPath(loginRoutesValues.includes(location.pathname) ? firstLocation : location)
    return openModal(ModalTypes.downloadOverlay, { fullScreen: true }, { location: new URL(wanted, window.origin) })
  })
  useEffect(() => {
    if (isOffered) return offer()
  }, [isOffered])
  return null
}
