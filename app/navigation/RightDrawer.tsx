import { edgeProps } from 'kits/resizing/edgeProps'
import { useStoredWidth } from 'kits/resizing/useStoredWidth'
import { LocalStorageKey } from 'kits/session-native/LocalStorageKey'
import { peek } from 'kits/session-native/luggage'
import { styled, useTheme } from 'kits/settings-theme/themeIndex'
import { Resizable } from 're-resizable'
import { type ComponentProps, type ReactNode, useEffect, useEffectEvent, useState } from 'react'
import { useLocation } from 'react-router'
import { findLeftPosts, type LeftPost } from '~/_components/Post/PostContext/unsentPost'
import { PostType } from '~/_components/Post/PostType'
import { RightDrawerHandle, type RightHandle } from '~/_components/ScrollAdjustableTabHeader'
import { useTranslate } from '~/_translate/useTranslate'
import { INVITATIONS } from '~/_views/InviteUsers/unsentInvitations'
import { useBlurContext } from './BlurContext'
import { useDrawerContext } from './DrawerContext'
import { RightDrawerContents } from './RightDrawerContents'
import { RightDrawerType } from './RightDrawerType'
import { useWidthAround } from './useWidthAround'

export { RightDrawerType } from './RightDrawerType'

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
  // The clear strip leaves the screen below it within reach.
  pointerEvents: 'none',
  '& > * > *': { pointerEvents: 'auto' },
  transition: 'width 0.2s ease-in-out, opacity 0.2s ease',
})

const Panel = styled('div')(({ theme: { color, shadows } }) => ({
  position: 'relative',
  height: '100%',
  background: color.neutral[50],
  color: color.neutral[600],
  boxShadow: shadows[1],
}))

const Handle = (edge: ComponentProps<typeof RightHandle>) => (
  <RightDrawerHandle overlapWidth={DEFAULT_OVERLAP_WIDTH} {...edge} />
)

/** Slides in and out, and lets members choose its width. Its own changes of width don't redraw what stands in it. */
function ResizableDrawer({ children }: { children: ReactNode }) {
  const { rightDrawerPost, rightDrawerUser } = useTheme().dimensions
  const { isMobile, isRightDrawerOpen, rightDrawerType } = useDrawerContext()!
  const { isRightDrawerBlurred, setIsRightDrawerBlurred } = useBlurContext()!
  const { ref, width: widest } = useWidthAround(MAX_RIGHT_DRAWER_WIDTH)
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
    side: 'left',
    name: useTranslate({ id: 'panel_width', defaultText: 'Width of the panel' }),
    Handle,
    width,
    limits: [MIN_RIGHT_DRAWER_WIDTH, widest],
    setWidth: (chosen) => setPanelWidth(chosen - overlap),
  })
  const show = () => setIsRightDrawerBlurred(false)

  return (
    <Frame
      id="right-drawer"
      data-fills-window={isMobile || undefined}
      inert={!isRightDrawerOpen}
      ref={ref}
      style={{
        width: isRightDrawerOpen ? width : 0,
        // A fast pointer is over the screen beside it for a moment.
        opacity: isRightDrawerBlurred && !draggedWidth ? 0.2 : 1,
        transition: draggedWidth ? 'none' : undefined,
      }}
      // Whoever writes in it sees it, wherever the pointer rests.
      onFocus={show}
      onKeyDown={show}
    >
      <Resizable
        size={{ width, height: '100%' }}
        enable={false}
        {...(isRightDrawerOpen && !isMobile && !isInviting && edge)}
        onResize={(_event, _direction, { offsetWidth }) => setDraggedWidth(offsetWidth)}
        onResizeStop={(...stop) => {
          edge.onResizeStop(...stop)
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

/**
 * Opens the post, or the invitations, that a member was writing when the session ended. Of several posts it is the last one;
 * a notice leads to the others.
 */
function UnsentWork() {
  const { toggleRightDrawer } = useDrawerContext()!
  const open = (type: RightDrawerType, drawerProps?: object) => toggleRightDrawer({ open: true, type, drawerProps })()
  const openPost = ({ name, unsent: { postId, isPrivate } }: LeftPost) => {
    const type = isPrivate ? PostType.Private : PostType.Regular
    if (postId) open(RightDrawerType.draftPost, { postId })
    else open(RightDrawerType.addPost, { type, leftName: name })
  }
  const openLast = useEffectEvent(() => {
    const last = findLeftPosts().at(-1)
    if (peek(INVITATIONS)) open(RightDrawerType.addUser)
    else if (last) openPost(last)
  })
  const openNamed = useEffectEvent((hash: string) => {
    const named = findLeftPosts().find(({ name }) => hash === `#${name}`)
    if (named) openPost(named)
  })
  useEffect(() => openLast(), [])
  const { hash, key } = useLocation()
  // biome-ignore lint/correctness/useExhaustiveDependencies: the notice may lead to the same address again
  useEffect(() => openNamed(hash), [hash, key])
  return null
}

/** A panel over the right side of the screen, for what members do beside reading. One for all routes. */
export function RightDrawer() {
  const { isRightDrawerOpen, rightDrawerScreen } = useDrawerContext()!
  return (
    <>
      <UnsentWork />
      <ResizableDrawer>{isRightDrawerOpen && <RightDrawerContents key={rightDrawerScreen} />}</ResizableDrawer>
    </>
  )
}
