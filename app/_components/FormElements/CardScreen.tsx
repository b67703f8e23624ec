import { Row, styled, T3 } from 'kits/settings-theme/themeIndex'
import type { CSSProperties, ReactNode } from 'react'
import { CardColumn } from './CardColumn'

const Scroller = styled('div')({ height: '100%', overflowY: 'auto' })

/** As high as a button: titles stand at the same height with and without one. */
const Top = styled(Row)({ minHeight: '2.5rem' })
const Title = styled(T3)({
  display: 'flex',
  alignItems: 'center',
  gap: '0.5rem',
  minWidth: 0,
  overflowWrap: 'anywhere',
})

interface CardScreenProps {
  title: ReactNode
  /** Makes what the cards are about, where no filter stands above them. */
  button?: ReactNode
  style?: CSSProperties
  children: ReactNode
}

/** A whole screen on which administrators go through cards. */
export const CardScreen = ({ title, button, style, children }: CardScreenProps) => (
  <Scroller>
    <CardColumn style={style}>
      <Top justify="space-between">
        <Title as="h1">{title}</Title>
        {button}
      </Top>
      {children}
    </CardColumn>
  </Scroller>
)

/** Stands above the cards: a field that filters them, and the button that makes a new one. */
export const FilterRow = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  gap: '0.5rem',
  marginBottom: '0.5rem',
  '& > .input-wrapper': { flex: '1 1 9rem', minWidth: 0 },
})
