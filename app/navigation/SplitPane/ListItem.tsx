import { styled } from 'kits/settings-theme/themeIndex'
import type { ComponentProps, MouseEvent } from 'react'
import { useSplitPaneContext } from './SplitPaneContext'

interface CardLook {
  border?: boolean
  boxShadow?: boolean
  selected?: boolean
  clickable?: boolean
}

const own = new Set<PropertyKey>(['border', 'boxShadow', 'selected', 'clickable'] satisfies (keyof CardLook)[])
const Card = styled('div', { shouldForwardProp: (name) => !own.has(name) })<CardLook>(
  ({ theme: { color, shadow }, border, boxShadow, selected, clickable }) => ({
    display: 'flex',
    flexDirection: 'column',
    boxSizing: 'border-box',
    overflow: 'hidden',
    marginBottom: '0.5rem',
    border: border ? `0.125rem solid ${color.neutral[200]}` : 0,
    borderRadius: '0.375rem',
    boxShadow: boxShadow ? shadow.light : 'none',
    backgroundColor: selected ? color.derivedSecondary : color.white,
    cursor: clickable ? 'pointer' : undefined,
  }),
)

export interface ListItemProps extends CardLook, ComponentProps<typeof Card> {}

/** The card of a list's row. On a phone, a click on a clickable one brings the details in. */
export function ListItem({ clickable = false, onClick, boxShadow = true, ...rest }: ListItemProps) {
  const { setShowDetails } = useSplitPaneContext()
  const handleClick = (event: MouseEvent<HTMLDivElement>) => {
    onClick?.(event)
    setShowDetails(true)
  }
  return <Card {...rest} clickable={clickable} boxShadow={boxShadow} onClick={clickable ? handleClick : undefined} />
}
