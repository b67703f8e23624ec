/*
 * Draws one chosen field as a draggable card with a remove button, previewing the field's options
 * with a dash in place of each count. The card is the sortable element, but only the inner handle
 * starts a drag. The remove icon is the handle's sibling rather than its child, so pressing it
 * does not begin one.
 */
import { useSortable } from '@dnd-kit/react/sortable'
import { faXmark } from '@fortawesome/free-solid-svg-icons/faXmark'
import { Icon } from 'kits/icons/iconIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { useTranslate } from '~/_translate/useTranslate'
import { StyledLabel } from '~/_views/RoomViews/DashbboardPages/Pages/shared/dashboardPagesSharedIndex'
import { StaticList } from '~/_views/RoomViews/DashbboardPages/Pages/shared/StaticList/staticListIndex'
import type { CountedField } from '~/graphql/hooks/dashboards/query/useHelpDeskDashboardCustomMapsSettings'

/**
 * The first-of-type selector hits the handle, the card's first div. The remove icon is faded out
 * only on devices that can hover, and shows again on hover or focus. It is hidden by opacity,
 * which keeps it reachable by keyboard, while touch screens see it at all times. Its after element
 * widens the pressable area by 0.375rem on each side.
 */
const Card = styled('div')(({ theme: { color, shadow } }) => ({
  position: 'relative',
  minWidth: 0,
  '&[data-dnd-placeholder]': { opacity: 0.3 },
  '& > .icon': {
    position: 'absolute',
    top: '-0.5rem',
    right: '-0.5rem',
    borderRadius: '100%',
    background: color.neutral[100],
    color: color.neutral[700],
    boxShadow: shadow.light,
    transition: 'opacity 0.25s',
  },
  // big enough for a thumb
  '& > .icon::after': { content: '""', position: 'absolute', inset: '-0.375rem' },
  '@media (hover: hover)': {
    '&:hover > :first-of-type': { borderStyle: 'solid', background: color.neutral[50] },
    '&:not(:hover, :focus-within) > .icon': { opacity: 0 },
  },
}))
/**
 * With touchAction at manipulation the page can still be panned and zoomed by a touch that starts
 * here, and userSelect stops a drag from marking the text.
 */
const Handle = styled('div')(({ theme: { color } }) => ({
  boxSizing: 'border-box',
  display: 'flex',
  flexDirection: 'column',
  gap: '0.5rem',
  height: '100%',
  padding: '0.5rem',
  border: `2px dashed ${color.neutral[300]}`,
  borderRadius: '0.375rem',
  background: color.white,
  color: color.neutral[600],
  overflowWrap: 'anywhere',
  cursor: 'grab',
  touchAction: 'manipulation',
  userSelect: 'none',
  '&:focus-visible': { outline: `2px solid ${color.neutral[600]}`, outlineOffset: '2px' },
}))

interface TicketCountMapPlaceholderProps extends CountedField {
  id: string
  /**
   * The card's current place among the tiles, which useSortable needs to work out moves; it has to
   * follow the list's order.
   */
  index: number
  onRemove: () => void
}

/** Stands for the counts of one field while they are chosen. */
export function TicketCountMapPlaceholder({ id, label, options, index, onRemove }: TicketCountMapPlaceholderProps) {
  const { ref, handleRef } = useSortable({ id, index, data: { name: label }, transition: { duration: 200 } })
  return (
    <Card ref={ref}>
      <Handle ref={handleRef}>
        <StyledLabel label={label} />
        {/* no part of the handle's name */}
        <div aria-hidden>
          <StaticList options={options.map((option) => ({ id: option, name: option, count: '-' }))} />
        </div>
      </Handle>
      <Icon
        icon={faXmark}
        size={1.75}
        label={useTranslate({ id: 'remove_name', defaultText: 'Remove %{name}', extraProps: { name: label } })}
        onClick={onRemove}
      />
    </Card>
  )
}
