import { useSortable } from '@dnd-kit/react/sortable'
import { faXmark } from '@fortawesome/free-solid-svg-icons/faXmark'
import { Icon } from 'kits/icons/iconIndex'
import { styled, T5 } from 'kits/settings-theme/themeIndex'
import { useTranslate } from '~/_translate/useTranslate'
import { StaticList } from '~/_views/RoomViews/DashbboardPages/Pages/shared/StaticList/staticListIndex'
import type { CountedField } from '~/graphql/hooks/dashboards/query/useHelpDeskDashboardCustomMapsSettings'

const Card = styled('div')(({ theme: { color } }) => ({
  position: 'relative',
  boxSizing: 'border-box',
  flex: '1 1 12rem',
  minWidth: 0,
  padding: '0.5rem',
  border: `0.125rem dashed ${color.neutral[300]}`,
  borderRadius: '0.375rem',
  background: color.white,
  color: color.neutral[600],
  cursor: 'grab',
  '&[data-dnd-placeholder]': { opacity: 0.3 },
  '& > .remove': { position: 'absolute', top: '-0.75rem', right: '-0.75rem', transition: 'opacity 0.25s' },
  '@media (hover: hover)': {
    '&:hover': { borderStyle: 'solid', background: color.neutral[50] },
    '&:not(:hover, :focus-within) > .remove': { opacity: 0 },
  },
}))

interface TicketCountMapPlaceholderProps extends CountedField {
  index: number
  onRemove: () => void
}

/** Stands for the counts of one field while they are chosen. */
export function TicketCountMapPlaceholder({ name, label, options, index, onRemove }: TicketCountMapPlaceholderProps) {
  const { ref } = useSortable({ id: `value-${name}`, index, data: { name: label }, transition: { duration: 200 } })
  return (
    <Card ref={ref}>
      <T5>{label}</T5>
      <StaticList options={options.map((option) => ({ id: option, name: option, count: '-' }))} />
      <Icon
        className="remove"
        icon={faXmark}
        label={useTranslate({ id: 'remove_name', extraProps: { name: label } })}
        onClick={onRemove}
      />
    </Card>
  )
}
