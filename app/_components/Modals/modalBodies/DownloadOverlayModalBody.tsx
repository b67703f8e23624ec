import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { isIOS } from 'kits/session-native/device'
import { operator } from 'kits/session-native/operator'
import { fadeIn } from 'kits/settings-theme/FadeIn'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { styled, T2, T4 } from 'kits/settings-theme/themeIndex'
import { useEffect, useState } from 'react'
import type { Location } from 'react-router'
import { Translate } from '~/_translate/Translate'
import { CloseOffer } from './CloseOffer'
import { phoneAppLinks } from './phoneAppLinks'

const SHOW_CLOSE_BUTTON_TIMEOUT = 5000

const badges = `${operator.contentHost}/utils/images/store_badge/v1`
const APPLE_DOWNLOAD_IMG_SRC = `${badges}/app_store.svg`
const GOOGLE_PLAY_STORE_IMG_SRC = `${badges}/play_store.png`

const Column = styled('div')(({ theme }) => ({
  display: 'flex',
  flexDirection: 'column',
  alignItems: 'center',
  justifyContent: 'center',
  gap: '2rem',
  boxSizing: 'border-box',
  minHeight: '100%',
  // room for the close button
  padding: '1.5rem 1.5rem 5rem',
  textAlign: 'center',
  animation: `${fadeIn} 2000ms`,
  a: { borderRadius: 6, color: 'inherit', textDecoration: 'none' },
  '.launch': { padding: '1.5rem', border: `2px solid ${theme.color.neutral[300]}` },
}))
const Logo = styled('img')({ maxWidth: '12rem', maxHeight: '8rem' })
const Badge = styled('img')({ display: 'block', height: '3.5rem', minWidth: '10rem', objectFit: 'contain' })
interface DownloadOverlayModalBodyProps extends ModalBodyProps {
  /** Where the phone app is to open. */
  location: Pick<Location, 'pathname' | 'search' | 'hash'>
}

/** Offers the phone app to a member who reads the web client on a phone. */
export default function DownloadOverlayModalBody({ location, closeModal, titleId }: DownloadOverlayModalBodyProps) {
  const settings = useAppSettings()
  const { app_name, app_logo } = settings
  const [canClose, setCanClose] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => setCanClose(true), SHOW_CLOSE_BUTTON_TIMEOUT)
    return () => clearTimeout(timer)
  }, [])

  const { storeLink, appLink } = phoneAppLinks(settings)
  const [store, badge] = isIOS() ? ['App Store', APPLE_DOWNLOAD_IMG_SRC] : ['Google Play', GOOGLE_PLAY_STORE_IMG_SRC]
  return (
    <Column>
      <Logo id={titleId} src={app_logo} alt={app_name} />
      {storeLink && (
        <a href={storeLink} target="_system">
          <Badge src={badge} alt={store} />
        </a>
      )}
      {appLink && (
        <a
          className="launch"
          href={`${appLink}${location.pathname}${location.search}${location.hash}`}
          target="_system"
        >
          <T2>
            <Translate id="launch_app" />
          </T2>
          <T4>
            <Translate id="launch_subtitle" />
          </T4>
        </a>
      )}
      {canClose && <CloseOffer closeModal={closeModal} />}
    </Column>
  )
}
