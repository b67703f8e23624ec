/*
 * Draws a row of plain text with a name and its count; the label steps in for a null or undefined
 * name, not for an empty one.
 */
import { formatDisplayText } from 'kits/content/formatDisplayText'
import { styled, T6 } from 'kits/settings-theme/themeIndex'
import { rowLook } from './rowLook'
import type { StaticOption } from './StaticOption'

const Row = styled('div')(({ theme }) => ({ ...rowLook(theme), overflowWrap: 'anywhere' }))

/** A count that leads nowhere. */
export const FixedListItem = ({ option: { name, label, count } }: { option: StaticOption }) => (
  <Row>
    <T6>{formatDisplayText(name ?? label)}</T6>
    <T6>{count}</T6>
  </Row>
)
