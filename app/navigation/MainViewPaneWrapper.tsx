import { styled } from 'kits/settings-theme/themeIndex'
import type { PointerEvent, ReactNode } from 'react'
import { useBlurContext } from './BlurContext'
import { useDrawerContext } from './DrawerContext'
import { RIGHT_DRAWER_ID } from './RightDrawer'

const StyledWrapper = styled('div')({ width: '100%', height: '100%' })

/** Fades the right drawer while the pointer is over the screen beside it. */
export function MainViewPaneWrapper({ children }: { children: ReactNode }) {
  const { setIsRightDrawerBlurred } = useBlurContext()!
  const { isMobile, isRightDrawerOpen } = useDrawerContext()!
  const blur = ({ target }: PointerEvent) =>
    setIsRightDrawerBlurred(!(target as Element).closest?.(`#${RIGHT_DRAWER_ID}`))
  return (
    <StyledWrapper
      inert={isMobile && isRightDrawerOpen} // the drawer covers it
      onPointerEnter={blur}
      onPointerLeave={() => setIsRightDrawerBlurred(false)}
    >
      {children}
    </StyledWrapper>
  )
}
