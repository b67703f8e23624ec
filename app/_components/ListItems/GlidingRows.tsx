import { ErrorBoundary } from 'kits/error-boundary/ErrorBoundary'
import { useIsDue } from 'kits/react-tools/useIsDue'
import { styled } from 'kits/settings-theme/themeIndex'
import { Children, Component, createRef, type KeyboardEvent, type ReactNode } from 'react'
import { glide } from '~/_helpers/glide'

/** About that of a row with the gap below it, in rem. */
const ROW_HEIGHT = 6.5

const Rows = styled('div')({
  '& > *': {
    transition: '200ms',
    transitionProperty: 'translate, opacity',
    // Rows out of sight cost no layout; once seen they keep their height.
    contentVisibility: 'auto',
    containIntrinsicHeight: 'auto 6rem',
    overflowClipMargin: '0.25rem', // for the edges of the cards
  },
  '& > * > [role=alert]': { marginBottom: '0.5rem' }, // in place of a row
})

interface GlidingRowsProps {
  /** In the order of the children, each of which draws one element. */
  ids: readonly (number | string)[]
  children: ReactNode
}
/** By the id of the row, in px from the top of the window. */
type Places = Map<number | string, number>

/** Which control of which row has the focus. */
function findFocus(rows: HTMLCollection) {
  const control = document.activeElement
  const row = [...rows].findIndex((each) => each.contains(control))
  return row < 0
    ? undefined
    : { control, row, place: [...rows[row]!.querySelectorAll('button')].indexOf(control as never) }
}
type Focus = ReturnType<typeof findFocus>

/** Who removes one row after the other by keyboard finds the next one under the same key. */
function passFocusOn(rows: HTMLCollection, focus: Focus) {
  if (!focus || focus.control!.isConnected) return
  const next = rows[Math.min(focus.row, rows.length - 1)]
  next?.querySelectorAll('button')[focus.place]?.focus({ preventScroll: true })
}

/**
 * Whoever comes to a row by Tab from afar sees those before it for the first time: they would push it out of view by getting
 * their height only then.
 */
function stayInView({ key, currentTarget: { children }, target }: KeyboardEvent) {
  if (key !== 'Tab') return
  const rows = [...children] as HTMLElement[]
  const at = rows.findIndex((row) => row.contains(target as Element))
  for (const { style } of rows.slice(Math.max(at - 12, 0), at)) style.contentVisibility = 'visible'
  ;(target as Element).scrollIntoView({ block: 'nearest' })
}

/** On a phone, the rows in view stay drawn while all of their list is away: they would be empty while it slides back. */
function stayDrawn({ target }: Event) {
  const row = target as HTMLElement
  if (!row.closest('[inert]')) return
  const { top, bottom } = row.getBoundingClientRect()
  if (bottom > 0 && top < window.innerHeight) row.style.contentVisibility = 'visible'
}

/**
 * The rows of a list, which glide to their new places when their order changes. One that can't be drawn costs no other. Those
 * that fill the window answer a tap, and the rest comes right behind them.
 */
export function GlidingRows({ ids, children }: GlidingRowsProps) {
  const inWindow = Math.ceil(screen.height / (ROW_HEIGHT * 16)) // to ask for the window's own height forces a layout
  const isRestDue = useIsDue(ids.length > inWindow)
  const drawn = isRestDue ? ids : ids.slice(0, inWindow)
  return (
    <DrawnRows ids={drawn} missing={ids.length - drawn.length}>
      {children}
    </DrawnRows>
  )
}

interface DrawnRowsProps extends GlidingRowsProps {
  /** How many of the last children are still to come. Their room is kept. */
  missing: number
}

// A class, since only a class can look at the page right before React changes it.
class DrawnRows extends Component<DrawnRowsProps> {
  private rows = createRef<HTMLDivElement>()

  private measure = (ids: GlidingRowsProps['ids']): Places => {
    const elements = this.rows.current!.children
    return new Map(ids.map((id, index) => [id, elements[index]!.getBoundingClientRect().top]))
  }

  override componentDidMount() {
    this.rows.current!.addEventListener('contentvisibilityautostatechange', stayDrawn)
  }

  override getSnapshotBeforeUpdate({ ids }: GlidingRowsProps) {
    const { ids: next } = this.props
    // Further rows at the end move nothing.
    if (ids.every((id, index) => id === next[index])) return null
    return { before: this.measure(ids), focus: findFocus(this.rows.current!.children) }
  }

  override componentDidUpdate(_: GlidingRowsProps, __: unknown, snapshot: { before: Places; focus: Focus } | null) {
    if (!snapshot) return
    const { before, focus } = snapshot
    const { ids } = this.props
    passFocusOn(this.rows.current!.children, focus)
    const elements = [...this.rows.current!.children] as HTMLElement[]
    const added = elements.filter((_, index) => !before.has(ids[index]!))
    for (const { style } of added) style.contentVisibility = 'visible' // so that they have their height at once
    const isSeen = (top: number) => top > -window.innerHeight && top < window.innerHeight
    const moves = [...this.measure(ids)].flatMap(([id, top], index) => {
      const element = elements[index]!
      const oldTop = before.get(id)
      if (oldTop === undefined) return isSeen(top) ? { element } : []
      return oldTop !== top && (isSeen(oldTop) || isSeen(top)) ? { element, way: oldTop - top } : []
    })
    glide(moves)
    for (const { style } of added) style.contentVisibility = ''
  }

  override render() {
    const { ids, missing, children } = this.props
    return (
      <Rows
        ref={this.rows}
        data-rows=""
        onKeyUp={stayInView}
        style={missing ? { paddingBottom: `${missing * ROW_HEIGHT}rem` } : undefined}
      >
        {Children.map(children, (row, index) => index < ids.length && <ErrorBoundary>{row}</ErrorBoundary>)}
      </Rows>
    )
  }
}
