import { LocalStorageKey } from 'kits/session-native/LocalStorageKey'
import { styled, useTheme } from 'kits/settings-theme/themeIndex'
import { Resizable } from 're-resizable'
import { type ReactNode, useLayoutEffect, useRef, useState } from 'react'
import { handleStyles, RightDrawerHandle } from '~/_components/ScrollAdjustableTabHeader'
import { useTranslate } from '~/_translate/useTranslate'
import { useBlurContext } from './BlurContext'
import { useDrawerContext } from './DrawerContext'
import { edgeProps } from './edgeProps'
import { RightDrawerContents } from './RightDrawerContents'
import { RightDrawerType } from './RightDrawerType'
import { useStoredWidth } from './useStoredWidth'

export { RightDrawerType } from './RightDrawerType'

export const RIGHT_DRAWER_ID = 'right-drawer'

/** A clear strip on the left, which holds the handle and the panel's shadow. All widths of the drawer include it. */
const DEFAULT_OVERLAP_WIDTH = 50
const MIN_RIGHT_DRAWER_WIDTH = 300
const MAX_RIGHT_DRAWER_WIDTH = 900
const panelLimits = [
  MIN_RIGHT_DRAWER_WIDTH - DEFAULT_OVERLAP_WIDTH,
  MAX_RIGHT_DRAWER_WIDTH - DEFAULT_OVERLAP_WIDTH,
] as const

const Frame = styled('div')({
  position: 'absolute',
  top: 0,
  right: 0,
  zIndex: 1200,
  height: '100%',
  // Not hidden: the focus would scroll the panel while it slides in.
  overflow: ['hidden', 'clip'],
  transition: 'width 0.2s ease-in-out, opacity 0.2s ease',
})

const Panel = styled('div')(({ theme: { color, shadows } }) => ({
  position: 'relative',
  height: '100%',
  background: color.neutral[50],
  color: color.neutral[600],
  boxShadow: shadows[1],
}))

/** The widest that a drawer can be in the element around it, in px. */
function useWidestDrawer() {
  const [widest, setWidest] = useState(MAX_RIGHT_DRAWER_WIDTH)
  const frame = useRef<HTMLDivElement>(null)
  useLayoutEffect(() => {
    const room = frame.current!.parentElement!
    const watch = new ResizeObserver(() => setWidest(Math.min(room.clientWidth, MAX_RIGHT_DRAWER_WIDTH)))
    watch.observe(room)
    return () => watch.disconnect()
  }, [])
  return { widest, frame }
}

/** Slides in and out, and lets members choose its width. Its own changes of width don't redraw what stands in it. */
function ResizableDrawer({ children }: { children: ReactNode }) {
  const { rightDrawerPost, rightDrawerUser } = useTheme().dimensions
  const { isMobile, isRightDrawerOpen, rightDrawerType } = useDrawerContext()!
  const { isRightDrawerBlurred, setIsRightDrawerBlurred } = useBlurContext()!
  const { widest, frame } = useWidestDrawer()
  const [panelWidth, setPanelWidth] = useStoredWidth(
    LocalStorageKey.rightDrawerWidthAddPost,
    rightDrawerPost,
    panelLimits,
  )
  const [draggedWidth, setDraggedWidth] = useState<number>()

  const isInviting = rightDrawerType === RightDrawerType.addUser
  const overlap = isMobile ? 0 : DEFAULT_OVERLAP_WIDTH
  const chosenWidth = draggedWidth ?? (isInviting ? rightDrawerUser : panelWidth) + overlap
  const width = isMobile ? widest : Math.min(chosenWidth, widest)
  const edge = edgeProps({
    name: useTranslate({ id: 'panel_width', defaultText: 'Width of the panel' }),
    side: 'left',
    width: width - overlap,
    limits: [panelLimits[0], widest - overlap],
    setWidth: setPanelWidth,
  })
  const show = () => setIsRightDrawerBlurred(false)

  return (
    <Frame
      id={RIGHT_DRAWER_ID}
      ref={frame}
      style={{
        width: isRightDrawerOpen ? width : 0,
        opacity: isRightDrawerBlurred ? 0.2 : 1,
        transition: draggedWidth ? 'none' : undefined,
      }}
      // Whoever writes in it sees it, wherever the pointer rests.
      onFocus={show}
      onKeyDown={show}
    >
      <Resizable
        size={{ width, height: '100%' }}
        minWidth={Math.min(MIN_RIGHT_DRAWER_WIDTH, widest)}
        maxWidth={widest}
        enable={isRightDrawerOpen && !isMobile && !isInviting && { left: true }}
        handleStyles={handleStyles}
        handleComponent={{ left: <RightDrawerHandle overlapWidth={overlap} {...edge} /> }}
        onResize={(_event, _direction, { offsetWidth }) => setDraggedWidth(offsetWidth)}
        onResizeStop={() => {
          if (draggedWidth) setPanelWidth(draggedWidth - overlap)
          setDraggedWidth(undefined)
        }}
        // At the right edge of a frame that is still wider, at the left one of a frame that is still opening.
        style={{ marginLeft: 'auto' }}
      >
        <Panel style={{ marginLeft: overlap }}>{children}</Panel>
      </Resizable>
    </Frame>
  )
}

/** A panel over the right side of the screen, for what members do beside reading. One for all routes. */
export function RightDrawer() {
  const { isRightDrawerOpen, rightDrawerType } = useDrawerContext()!
  return <ResizableDrawer>{isRightDrawerOpen && <RightDrawerContents key={rightDrawerType} />}</ResizableDrawer>
}
