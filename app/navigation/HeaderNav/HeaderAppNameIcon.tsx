/*
 * Draws the left end of the header from the tenant's settings and a logo plugin. The picture is
 * the first of up to three sources that has not failed; each failure is noted and the next render
 * moves on to the source after it. A right click opens the app's details, but only for app
 * support.
 */
import { useFailedPictures } from 'kits/react-tools/failedPictures'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { styled, T4 } from 'kits/settings-theme/themeIndex'
import type { MouseEvent } from 'react'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { ShowHideWrapper } from '~/_components/ShowHide/ShowHideWrapper'
import { useGetMyUserAdminLevel } from '~/_helpers/hooks/useGetMyUserAdminLevel'
import { Translate } from '~/_translate/Translate'
import { useHeaderLeftLogo } from '~/plugins/HeaderLeftLogo/useHeaderLeftLogo'
import { HomeLink } from './HomeLink'

const Block = styled('div')({
  display: 'flex',
  alignItems: 'center',
  gap: '0.5rem',
  minWidth: 0,
  // the name is cut off before the logo gets smaller
  '& > *': { flexShrink: 1000, minWidth: 0 },
  '& > :first-of-type': { flexShrink: 1 },
})
const LogoLink = styled(HomeLink)({
  display: 'flex',
  alignItems: 'center',
  minWidth: '2.8125rem', // a square logo moves nothing when it comes
  minHeight: '2.5rem',
  borderRadius: 6,
  color: 'inherit',
})
/**
 * Both bounds are upper ones, so a small logo keeps its size, and `contain` keeps the proportions
 * of a large one.
 */
const Logo = styled('img')({ maxWidth: '100%', maxHeight: '2.8125rem', objectFit: 'contain' })
const AppName = styled(T4)({ overflow: 'hidden', textOverflow: 'ellipsis', whiteSpace: 'nowrap' })

/** The tenant's logo, which leads home, and the name of its app. */
export function HeaderAppNameIcon() {
  const { app_name, app_logo, app_icon_url } = useAppSettings()
  // While the plugin loads no picture is drawn, else a fallback might flash up before the plugin's
  // own logo.
  const { isHeaderLeftLogoActive, loading, data } = useHeaderLeftLogo()
  const { isAppSupport } = useGetMyUserAdminLevel()
  const { openModal } = useModal()
  const [broken, noteBroken] = useFailedPictures()
  // an administrator may have mistyped the first
  const logos = [data[0]?.typeSpecificProps?.logoSrc, isHeaderLeftLogoActive && app_logo, app_icon_url]
  // Skips sources that are empty or switched off. If logoSrc fails, it joins `broken` and app_logo
  // is next, then app_icon_url. When all have failed src is undefined and the picture has only its
  // alt text.
  const src = logos.find((each) => each && !broken.includes(each))
  const name = `AppName: ${app_name}`

  const showAppInfo = (event: MouseEvent) => {
    // Keeps the browser's own context menu from opening over the dialog.
    event.preventDefault()
    openModal(ModalTypes.appInfo, { title: <Translate id="app_info" /> })
  }
  return (
    <Block onContextMenu={isAppSupport ? showAppInfo : undefined}>
      <ShowHideWrapper id="app-logo">
        <LogoLink aria-label={name}>
          {!loading && <Logo src={src} alt={name} onError={() => noteBroken(src)} />}
        </LogoLink>
      </ShowHideWrapper>
      <ShowHideWrapper id="app-name">
        <AppName>{app_name}</AppName>
      </ShowHideWrapper>
    </Block>
  )
}
