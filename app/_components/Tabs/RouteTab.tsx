import { useHistory } from 'kits/router/AppRouter'
import { matchPatterns } from 'kits/router/Switch'
import { styled } from 'kits/settings-theme/themeIndex'
import type { SyntheticEvent } from 'react'
import { parsePath } from 'react-router'
import { ShowHideWrapper } from '~/_components/ShowHide/ShowHideWrapper'
import { Tab, type TabProps } from './Tab'

export interface RouteTabProps extends Omit<TabProps, 'id' | 'onClick'> {
  id: string
  /** Shown instead of selecting the tab: the new screen selects it. */
  route?: string
  /** Keeps the tab from being selected by returning something false; nothing counts as true. */
  onClick?: (event: SyntheticEvent) => unknown
  onTabChange?: (id: string) => void
}

const fill = { display: 'flex', justifyContent: 'center', flex: '1 0 0', minWidth: 'max-content' } as const
/** Stands in the bar from the start, so that a tab whose rule comes late moves nothing below the bar. */
const Box = styled('div')({
  ...fill,
  minHeight: '2.5rem',
  '&:empty': { flex: 'none' },
  '.show-hide-wrapper': fill,
})

/** A tab that may lead to another screen or refuse to be selected, and that administrators can hide. */
export function RouteTab({ id, route, onClick, onTabChange, onChange, ...tab }: RouteTabProps) {
  const history = useHistory()
  const follow = (to: string) => {
    history.push(to)
    onTabChange?.(id)
  }
  // The bar reports no press on the selected tab, beside which a post may be open, or the archive.
  const leadBack = (to: string) => {
    const isOpen = matchPatterns(parsePath(to).pathname, true, history.location.pathname)
    if (!isOpen) follow(to) // else a step back would seem to do nothing
  }
  const handleChange = (event: SyntheticEvent, index: number) => {
    if (route) return follow(route)
    if (!(onClick?.(event) ?? true)) return
    onTabChange?.(id)
    onChange?.(event, index)
  }
  return (
    <Box>
      <ShowHideWrapper id={`tab-${id}`} variant="inner">
        <Tab {...tab} onChange={handleChange} onClick={route && tab.selected ? () => leadBack(route) : undefined} />
      </ShowHideWrapper>
    </Box>
  )
}
