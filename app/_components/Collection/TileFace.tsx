/*
 * Draws a link of the menu as a large tile: the icon and its name side by side in one
 * `TargetLink`. `TileFace` takes out the text and the address and hands the remaining props to
 * `LinkIcon`, which picks the picture. `TileCard` is the surface around it, and cuts its content
 * off at the round corners.
 */
import { cardShadow, styled, T4 } from 'kits/settings-theme/themeIndex'
import { TargetLink } from '~/_components/MenuRedesign/Menu/Components/NodeTypes/TargetLink'
import type { MenuItem } from '~/graphql/hooks/menu'
import { LinkIcon } from './LinkIcon'

export const TileCard = styled('div')(({ theme }) => ({
  overflow: 'hidden',
  borderRadius: 6,
  background: theme.color.white,
  boxShadow: cardShadow(theme),
}))
/**
 * The hover colour needs an `a` element: `a&` matches nothing where `TargetLink` draws another
 * one.
 */
const Row = styled(TargetLink)(({ theme }) => ({
  display: 'flex',
  alignItems: 'center',
  gap: '1rem',
  padding: '1rem',
  color: theme.color.neutral[600],
  textDecoration: 'none',
  overflowWrap: 'anywhere',
  transition: 'background-color 150ms',
  '@media (hover: hover)': { 'a&:hover': { background: theme.color.neutral[50] } },
  '&:focus-visible': { borderRadius: 6, outlineOffset: -2 }, // the card cuts off what stands out of it
}))
const Name = styled(T4)({ minWidth: 0 })

/** A link of the menu, large. */
export const TileFace = ({
  value,
  href,
  ...icon
}: Pick<MenuItem, 'value' | 'href' | 'iconUrl' | 'svgIcon' | 'iconName'>) => (
  <Row href={href}>
    <LinkIcon {...icon} size={144} />
    <Name>{value}</Name>
  </Row>
)
