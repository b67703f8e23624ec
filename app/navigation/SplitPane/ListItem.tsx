import { cardShadow, styled } from 'kits/settings-theme/themeIndex'
import { type ComponentProps, type MouseEvent, useId } from 'react'
import { SkipToDetails } from './SkipToDetails'
import { useSplitPaneOperations } from './SplitPaneContext'

interface CardLook {
  border?: boolean
  boxShadow?: boolean
  selected?: boolean
  clickable?: boolean
}

const own = new Set<PropertyKey>(['border', 'boxShadow', 'selected', 'clickable'] satisfies (keyof CardLook)[])
const Card = styled('div', { shouldForwardProp: (name) => !own.has(name) })<CardLook>(
  ({ theme, border, boxShadow, selected, clickable }) => ({
    position: 'relative',
    display: 'flex',
    flexDirection: 'column',
    boxSizing: 'border-box',
    overflow: 'hidden',
    marginBottom: '0.5rem',
    border: border ? `0.125rem solid ${theme.color.neutral[200]}` : 0,
    borderRadius: '0.375rem',
    boxShadow: boxShadow ? cardShadow(theme) : 'none',
    backgroundColor: selected ? theme.color.derivedSecondary : theme.color.white,
    ...(selected && { color: theme.color.derivedSecondaryText, '--focus-color': 'currentColor' }),
    cursor: clickable ? 'pointer' : undefined,
  }),
)

/**
 * Presses a card by keyboard: its click rises to the card's handlers like the pointer's. The card itself can't be a
 * button, since it holds others.
 */
export const CardButton = styled('button')({
  position: 'absolute',
  inset: 0,
  padding: 0,
  border: 0,
  borderRadius: 'inherit',
  background: 'none',
  color: 'inherit',
  pointerEvents: 'none',
  '&:focus-visible': { outlineOffset: -2 },
})

const Text = styled('div')({ display: 'contents' })

export interface ListItemProps extends CardLook, ComponentProps<typeof Card> {
  /** False where the children hold a `CardButton` with a name of its own; otherwise all of the card's text is its name. */
  hasButton?: boolean
}

/**
 * The card of a list's row. On a phone, a click on a clickable one brings the details in, unless `onClick` prevents the
 * event's default.
 */
export function ListItem({
  clickable = false,
  hasButton = clickable,
  boxShadow = true,
  selected,
  onClick,
  children,
  ...rest
}: ListItemProps) {
  const panes = useSplitPaneOperations()
  const textId = useId()
  const handleClick = (event: MouseEvent<HTMLDivElement>) => {
    onClick?.(event)
    if (!event.defaultPrevented) panes?.setShowDetails(true)
  }
  return (
    <Card {...rest} {...{ clickable, boxShadow, selected }} onClick={clickable ? handleClick : undefined}>
      {hasButton && <CardButton type="button" aria-labelledby={textId} aria-current={selected} />}
      {hasButton ? <Text id={textId}>{children}</Text> : children}
      {selected && <SkipToDetails />}
    </Card>
  )
}
