/*
 * Draws the outline of a screen. `goOnWaiting` sits on the outermost element, because the delay it
 * sets is a custom property that the cards and bars inherit.
 */
import { styled } from 'kits/settings-theme/themeIndex'
import { goOnWaiting } from './appearLate'
import { CardLoader } from './CardLoader'
import { ContentLoader } from './ContentLoader'

const Screen = styled('div')(({ theme }) => ({
  boxSizing: 'border-box',
  height: '100%',
  overflow: 'hidden',
  padding: '1rem',
  background: theme.color.neutral[50],
}))
/**
 * The selector matches the mere presence of the attribute, even with the value "false"; hence the
 * `|| undefined` below, which removes it.
 */
const Column = styled('div')({ maxWidth: '42rem', '&[data-is-centred]': { margin: '0 auto' } })
const Cards = styled('div')({ display: 'flex', flexDirection: 'column', gap: '0.5rem', marginTop: '1rem' })

/** Stands in the frame where a screen will appear: a title, and cards below it. */
export const ScreenLoader = ({ isCentred = false }) => (
  <Screen ref={goOnWaiting}>
    <Column data-is-centred={isCentred || undefined}>
      <ContentLoader width="10rem" height="2rem" />
      <Cards>
        <CardLoader />
        <CardLoader />
        <CardLoader />
      </Cards>
    </Column>
  </Screen>
)
