import { styled } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'
import { useBlurContext } from './BlurContext'
import { useDrawerContext } from './DrawerContext'

const StyledWrapper = styled('div')({ width: '100%', height: '100%' })

/** Fades the right drawer while the pointer is over the screen beside it. */
export function MainViewPaneWrapper({ children }: { children: ReactNode }) {
  const { setIsRightDrawerBlurred } = useBlurContext()!
  const { isMobile, isRightDrawerOpen } = useDrawerContext()!
  return (
    <StyledWrapper
      inert={isMobile && isRightDrawerOpen} // the drawer covers it
      onPointerEnter={() => setIsRightDrawerBlurred(true)}
      onPointerLeave={() => setIsRightDrawerBlurred(false)}
    >
      {children}
    </StyledWrapper>
  )
}
