/*
 * Fills the open right drawer with the screen that the drawer context asks for, under a close
 * button and inside a dialog named after that screen. The type picks an entry of the map, whose
 * code is imported on demand, and the screen gets the props of the request. An error while drawing
 * stays within the boundary, so the close button remains usable.
 */
import { faXmark } from '@fortawesome/free-solid-svg-icons/faXmark'
import { ErrorBoundary } from 'kits/error-boundary/ErrorBoundary'
import { Icon } from 'kits/icons/iconIndex'
import { lazyPart } from 'kits/loaders/lazyPart'
import { FormLoader } from 'kits/loaders/loaderIndex'
import { useHistory } from 'kits/router/AppRouter'
import { styled } from 'kits/settings-theme/themeIndex'
import type { ComponentType, MouseEvent } from 'react'
import { type Phrase, useTranslate } from '~/_translate/useTranslate'
import { useDrawerContext } from './DrawerContext'
import type { RightDrawerType } from './RightDrawerType'
import { StaysOverRoutes } from './RouteLeavingGuard'
import { useSplitPaneContext } from './SplitPane'
import { useLentFocus } from './useLentFocus'

interface Content {
  name: Phrase
  // biome-ignore lint/suspicious/noExplicitAny: each takes the `drawerProps` of its own requests
  Screen: ComponentType<any>
}
const loader = <FormLoader />
/**
 * The `Record` type demands an entry for each drawer type, so a new type without a screen doesn't
 * compile.
 */
const RightDrawerTypeMap: Record<RightDrawerType, Content> = {
  addPost: {
    name: { id: 'new_post', defaultText: 'New post' },
    Screen: lazyPart(() => import('~/_views/AddPost/AddPost'), loader),
  },
  addUser: {
    name: { id: 'invite_people', defaultText: 'Invite people' },
    Screen: lazyPart(() => import('~/_views/InviteUsers'), loader),
  },
  draftPost: {
    name: { id: 'draft', defaultText: 'Draft' },
    Screen: lazyPart(() => import('~/_views/AddPost/DraftPost'), loader),
  },
}
/**
 * Stands in when there is no type or the map doesn't know it: the dialog keeps a name and a close
 * button but is empty.
 */
const nothing: Content = { name: { id: 'side_panel', defaultText: 'Side panel' }, Screen: () => null }

const Box = styled('div')({ position: 'relative', height: '100%', outline: 0 })
const Scroller = styled('div')({ height: '100%', overflow: 'auto' })
const CloseIcon = styled(Icon)({
  position: 'absolute',
  top: '0.5rem',
  right: '0.5rem',
  zIndex: 11,
  '&:focus-visible': { transform: 'none !important' }, // it may have scrolled away with the head of the screen
})

/** What the open right drawer shows. */
export function RightDrawerContents() {
  const { rightDrawerType, rightDrawerProps, toggleRightDrawer } = useDrawerContext()!
  const { setShowDetails } = useSplitPaneContext()
  const history = useHistory()
  // The "!" just quiets the compiler. The type may be missing at run time, and the lookup then
  // gives undefined.
  const { name, Screen } = RightDrawerTypeMap[rightDrawerType!] ?? nothing

  const close = (event: MouseEvent) => {
    // `toggleRightDrawer` returns a handler, which still has to be called with the event.
    toggleRightDrawer({ open: false })(event)
    // The draft that stood in the drawer is the one chosen in the list.
    const { pathname, search } = history.location
    // The whole text is compared, so "/posts?status=draft&page=2" would leave the details as they
    // are.
    if (pathname + search === '/posts?status=draft') setShowDetails(false, false)
  }
  return (
    <Box role="dialog" aria-label={useTranslate(name)} {...useLentFocus<HTMLDivElement>()}>
      <CloseIcon
        icon={faXmark}
        label={useTranslate({ id: 'close', defaultText: 'Close' })}
        onClick={close}
        data-in-head
      />
      <Scroller>
        <ErrorBoundary>
          <StaysOverRoutes value={true}>
            <Screen {...rightDrawerProps} />
          </StaysOverRoutes>
        </ErrorBoundary>
      </Scroller>
    </Box>
  )
}
