import { withProvider } from 'kits/react-tools/withProvider'
import { LOW_WINDOW } from 'kits/settings-theme/lowWindow'
import { useMedia } from 'kits/settings-theme/useMedia'
import {
  createContext,
  type ReactNode,
  type RefObject,
  type UIEvent,
  useCallback,
  useContext,
  useMemo,
  useRef,
  useState,
} from 'react'
import { getPosition, ScrollStateType } from './getPosition'

type Reload = () => PromiseLike<unknown>

interface ScrollPanel {
  setScrollState: (state: ScrollStateType) => void
  /** Takes the scroll events of the panel. */
  setIsScrolling: (event: UIEvent<HTMLElement>) => void
  /** The element that scrolls. */
  panel: RefObject<HTMLDivElement | null>
  /** Also takes the focus there: who asks for it wants to read on from the top. */
  scrollToTop: () => void
  isScrollAtTop: boolean
  /** Else the header makes way: once what it gives up is scrolled away, so that no gap opens, until the panel is at its top. */
  isHeaderOpen: boolean
  isScrollAtFetchMore: boolean
  isScrollInTransit: boolean
  isScrollAtBottom: boolean
  scrollStateTypes: typeof ScrollStateType
  /** What pulling the panel down runs. */
  reload?: Reload
  /** A newly selected tab clears it after the effects of its content, which therefore register theirs by a timer. */
  setReload: (reload?: Reload) => void
}

export const WARN_MESSAGE = 'You need ScrollContextProvider around your components'
const warn = () => console.warn(WARN_MESSAGE)
const log = () => console.log(WARN_MESSAGE)

/** In px, the most that a header gives up. */
const MOST_FOLDED = 48

const flags = (state: ScrollStateType, isUnfolded = true) => ({
  isScrollAtTop: state === ScrollStateType.top,
  isHeaderOpen: state === ScrollStateType.top || isUnfolded,
  isScrollAtFetchMore: state === ScrollStateType.fetchMore,
  isScrollInTransit: state === ScrollStateType.inTransit,
  isScrollAtBottom: state === ScrollStateType.bottom,
  scrollStateTypes: ScrollStateType,
})

const ScrollContext = createContext<ScrollPanel>({
  ...flags(ScrollStateType.top),
  setScrollState: warn,
  setIsScrolling: warn,
  panel: { current: null },
  scrollToTop: warn,
  setReload: log,
  reload: () => {
    log()
    return new Promise(() => {})
  },
})

export const useScrollContext = () => useContext(ScrollContext)

export function ScrollContextProvider({ children }: { children: ReactNode }) {
  const [state, setScrollState] = useState<ScrollStateType>(ScrollStateType.top)
  const [isUnfolded, setIsUnfolded] = useState(true)
  const scrollsAway = useMedia([LOW_WINDOW], [true], false) // and then has no room to give up
  const [reload, storeReload] = useState<Reload>()
  const setReload = useCallback((next?: Reload) => storeReload(() => next), [])
  const panel = useRef<HTMLDivElement>(null)
  const scrollToTop = useCallback(() => {
    panel.current?.scrollTo({ top: 0 })
    panel.current?.focus({ preventScroll: true })
  }, [])
  const value = useMemo(
    () => ({
      ...flags(state, isUnfolded || scrollsAway),
      setScrollState,
      panel,
      scrollToTop,
      setIsScrolling({ target }: UIEvent<HTMLElement>) {
        const panel = target as HTMLElement
        // a tab that was just selected starts at its top, and the panel scrolls there: that doesn't collapse the header
        setScrollState((before) => (before === 'top' && panel.scrollTop <= 0 ? before : getPosition(panel)))
        setIsUnfolded((before) => panel.scrollTop <= 0 || (before && panel.scrollTop < MOST_FOLDED))
      },
      reload,
      setReload,
    }),
    [state, isUnfolded, scrollsAway, scrollToTop, reload, setReload],
  )
  return <ScrollContext value={value}>{children}</ScrollContext>
}

export const withScrollContextProvider = withProvider(ScrollContextProvider)
