import { styled } from 'kits/settings-theme/themeIndex'
import type { ComponentProps } from 'react'
import { CardColumn } from './CardColumn'

const Scroller = styled('div')({ height: '100%', overflowY: 'auto' })

/** A whole screen on which administrators go through cards. */
export const CardScreen = (props: ComponentProps<typeof CardColumn>) => (
  <Scroller>
    <CardColumn {...props} />
  </Scroller>
)

/** Stands above the cards: a field that filters them, and the button that makes a new one. */
export const FilterRow = styled('div')({
  display: 'flex',
  gap: '0.5rem',
  marginBottom: '0.5rem',
  '& > button': { flex: 'none', whiteSpace: 'nowrap' },
})
