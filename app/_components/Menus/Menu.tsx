import { styled } from 'kits/settings-theme/themeIndex'
import { PopoverFrame, type PopoverFrameProps } from './PopoverFrame'

const Frame = styled(PopoverFrame)(({ theme: { color, shadow } }) => ({
  '& > .MuiPopover-paper': {
    borderRadius: '0.375rem',
    background: color.neutral[600],
    boxShadow: shadow.big,
    color: color.white,
    '--focus-color': 'currentColor',
  },
}))

/** What reaches the edge of the window after it was placed, since its rows came later, is placed again. */
function keepInView(content: HTMLElement | null) {
  if (!content) return
  const sensor = new IntersectionObserver(
    ([entry]) => {
      if (entry && entry.intersectionRatio < 1) window.dispatchEvent(new Event('resize'))
    },
    { threshold: 1, rootMargin: '-15px' },
  )
  sensor.observe(content)
  return () => sensor.disconnect()
}

/** With a name the menu is a dialog, for all that holds more than rows to choose from. */
export type MenuProps = PopoverFrameProps

/** The dark menu that all but `DropDownMenu` are built on. */
export function Menu({ 'aria-label': label, 'aria-labelledby': labelledBy, children, ...popover }: MenuProps) {
  const dialog = { role: 'dialog', 'aria-label': label, 'aria-labelledby': labelledBy }
  return (
    <Frame slotProps={label || labelledBy ? { paper: dialog } : undefined} {...popover}>
      <div ref={keepInView}>{children}</div>
    </Frame>
  )
}
