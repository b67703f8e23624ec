import { styled } from 'kits/settings-theme/themeIndex'
import { type ReactNode, useRef } from 'react'
import { useBlurContext } from './BlurContext'
import { useDrawerContext } from './DrawerContext'

const StyledWrapper = styled('div')({ width: '100%', height: '100%' })

/** Fades the right drawer while the pointer or the keyboard is in the screen beside it. */
export function MainViewPaneWrapper({ children }: { children: ReactNode }) {
  const { setIsRightDrawerBlurred } = useBlurContext()!
  const { isMobile, isRightDrawerOpen } = useDrawerContext()!
  /** Where a dialog closes, the pointer is over the screen without having gone there. */
  const hasJustEntered = useRef(false)
  return (
    <StyledWrapper
      inert={isMobile && isRightDrawerOpen} // the drawer covers it
      onPointerEnter={() => {
        hasJustEntered.current = true
      }}
      onPointerMove={() => {
        // to fade a closed one would only cost time
        if (hasJustEntered.current && isRightDrawerOpen) setIsRightDrawerBlurred(true)
        hasJustEntered.current = false
      }}
      onPointerLeave={() => setIsRightDrawerBlurred(false)}
      onFocus={({ target }) => {
        // the drawer may lie over what the keyboard has come to
        if (isRightDrawerOpen && target.matches(':focus-visible')) setIsRightDrawerBlurred(true)
      }}
      onBlur={({ currentTarget, relatedTarget }) => {
        if (relatedTarget && !currentTarget.contains(relatedTarget)) setIsRightDrawerBlurred(false)
      }}
    >
      {children}
    </StyledWrapper>
  )
}
