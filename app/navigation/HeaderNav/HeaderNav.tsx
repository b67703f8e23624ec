import { faPenToSquare } from '@fortawesome/free-solid-svg-icons/faPenToSquare'
import { faUserPlus } from '@fortawesome/free-solid-svg-icons/faUserPlus'
import { lazyPart } from 'kits/loaders/lazyPart'
import { isRepeatedClick } from 'kits/react-tools/isRepeatedClick'
import { useNativeContext } from 'kits/session-native/NativeContext/NativeContext'
import { isNativeShell } from 'kits/session-native/nativeShell'
import { styled } from 'kits/settings-theme/themeIndex'
import { type MouseEvent, useCallback, useRef } from 'react'
import { ShowHideWrapper } from '~/_components/ShowHide/ShowHideWrapper'
import { useTranslate } from '~/_translate/useTranslate'
import { useShowHideSettings } from '~/graphql/hooks/settings/query/useShowHideSetting'
import { useHeaderLeftLogo } from '~/plugins/HeaderLeftLogo/useHeaderLeftLogo'
import { useDrawerContext } from '../DrawerContext'
import { RightDrawerType } from '../RightDrawerType'
import { DrawerButton } from './DrawerButton'
import { HeaderAppNameIcon } from './HeaderAppNameIcon'
import { HeaderProfileIcon } from './HeaderProfileIcon'
import { MobileNavMenu } from './MobileNavMenu'
import { SearchButton } from './SearchButton'
import { useHeaderUpdates } from './useHeaderUpdates'

// few tenants have one, and what sanitises its HTML is large
const RightLogo = lazyPart(async () => ({ default: (await import('./RightLogo')).RightLogo }), undefined, {
  isOptional: true,
})

// apart from the bar, which a tenant's rule may hide and style
const Place = styled('div')(({ theme }) => ({
  position: 'fixed',
  top: 0,
  left: 0,
  // above the sidebar, whose form on phones covers the page
  zIndex: theme.zIndex.drawer + 1,
  width: '100%',
}))
const Bar = styled('header')(({ theme: { color, dimensions, shadow } }) => ({
  display: 'flex',
  alignItems: 'center',
  gap: '0.5rem',
  boxSizing: 'border-box',
  height: dimensions.headerHeight,
  padding: '0 0.5rem',
  backgroundColor: color.primary,
  boxShadow: shadow.dark,
  color: color.primaryText,
  '--focus-color': 'currentColor',
}))
/** Keeps the two ends apart. */
const Middle = styled('div')({ flex: 1, minWidth: 0 })

/** A double click counts once: its second half would close again what the first has opened. */
const ignoreRepetition = (event: MouseEvent) => {
  if (!isRepeatedClick(event)) return
  event.stopPropagation()
  event.preventDefault()
}

/** The bar across the top of every signed-in screen. */
export function HeaderNav() {
  const { isMobile, isTablet } = useDrawerContext()!
  const { loading: areRulesLoading } = useShowHideSettings()
  const { isShown, rightLogo } = useHeaderUpdates()
  const { data: leftLogos } = useHeaderLeftLogo()
  const invite = useTranslate({ id: 'invite_people', defaultText: 'Invite people' })
  const write = useTranslate({ id: 'new_post', defaultText: 'New post' })

  const { updateNativeStatusBar } = useNativeContext()
  const bar = useRef<HTMLElement>(null)
  const isColorTold = useRef(false)
  /** The phone's own bar gets the same: a tenant's rule may have given this one a colour. */
  const tellColor = useCallback(() => {
    if (isColorTold.current || !bar.current) return
    isColorTold.current = true
    updateNativeStatusBar({ color: getComputedStyle(bar.current).backgroundColor })
  }, [updateNativeStatusBar])

  return (
    <Place>
      {areRulesLoading && <Bar as="div" />}
      <ShowHideWrapper id="nav-header" variant="inner" onReady={isNativeShell() ? tellColor : undefined}>
        <Bar ref={bar} onClickCapture={ignoreRepetition}>
          {(isMobile || isTablet) && <MobileNavMenu />}
          <Middle>{(!isMobile || leftLogos[0]?.typeSpecificProps?.displayOnMobile) && <HeaderAppNameIcon />}</Middle>
          <HeaderProfileIcon />
          {isShown('#invitePplButton') && (
            <DrawerButton id="invite-people" type={RightDrawerType.addUser} icon={faUserPlus} label={invite} />
          )}
          {isShown('#headerNewPost') && (
            <DrawerButton id="nav-add-post" type={RightDrawerType.addPost} icon={faPenToSquare} label={write} />
          )}
          {isShown('#searchIcon') && <SearchButton />}
          {isShown('#rightLogo') && <RightLogo html={rightLogo} />}
        </Bar>
      </ShowHideWrapper>
    </Place>
  )
}
