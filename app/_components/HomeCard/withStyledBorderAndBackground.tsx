import { cardShadow, describeColor, styled } from 'kits/settings-theme/themeIndex'
import type { ComponentType } from 'react'

/** As high as its pane, and higher where the content needs it. */
const Pane = styled('div')({ position: 'relative', display: 'flex', minHeight: '100%' })
const Column = styled('div')(({ theme }) => ({
  display: 'flex',
  flexDirection: 'column',
  alignItems: 'center',
  width: '100%',
  color: theme.color.neutral[600],
}))
const Card = styled('div')(({ theme }) => ({
  flexGrow: 1,
  boxSizing: 'border-box',
  width: '100%',
  maxWidth: '50rem',
  marginBottom: '0.5rem',
  padding: '3rem 0.5rem 0.5rem',
  borderRadius: '0.375rem',
  backgroundColor: theme.color.white,
  boxShadow: cardShadow(theme),
}))

/** Puts an element on the card that every home page stands on; `color` is the card's, white without one. */
export const withStyledBorderAndBackground = <Props extends object>(Content: ComponentType<Props>) =>
  function HomeCard(props: Props & { color?: string }) {
    return (
      <Pane>
        <Column>
          <Card
            style={
              props.color ? { backgroundColor: props.color, color: describeColor(props.color).contrast } : undefined
            }
          >
            <Content {...props} />
          </Card>
        </Column>
      </Pane>
    )
  }
