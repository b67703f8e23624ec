import { styled, T6 } from 'kits/settings-theme/themeIndex'

const Row = styled('div')(({ theme }) => ({
  display: 'flex',
  flexWrap: 'wrap',
  gap: '0 0.5rem',
  margin: '0 -0.25rem',
  minHeight: '2.5rem', // the calendar below stays where it is when the first events come
  maxHeight: '6.25rem', // and in sight where many rooms have some: half a row tells that there are more
  overflowY: 'auto',
  [`@media ${theme.mediaBreakpoints.mobile}`]: { minHeight: '5rem' }, // where few rooms fit beside each other
}))
const Entry = styled('button')({
  display: 'flex',
  alignItems: 'center',
  gap: '0.5rem',
  maxWidth: '100%',
  minHeight: '2.5rem',
  padding: '0 0.25rem',
  border: 0,
  background: 'none',
  color: 'inherit',
  textAlign: 'left',
  outlineOffset: '-2px',
  cursor: 'pointer',
  '&[aria-pressed=false]': { textDecoration: 'line-through' },
})
const Dot = styled('span')({ flexShrink: 0, width: '1rem', height: '1rem', borderRadius: '50%' })

interface EventRoom {
  id: number
  name: string
  color: string
}
interface CalendarLegendProps {
  eventRooms: EventRoom[]
  /** The rooms whose events are shown. */
  toggledRoomIds: number[]
  handleToggle: (roomId: number) => void
}

/** The rooms by their colours. Pressing one hides its events, or shows them again. */
export const CalendarLegend = ({ eventRooms, toggledRoomIds, handleToggle }: CalendarLegendProps) => (
  <Row>
    {eventRooms.map(({ id, name, color }) => (
      <Entry key={id} type="button" aria-pressed={toggledRoomIds.includes(id)} onClick={() => handleToggle(id)}>
        <Dot style={{ backgroundColor: color }} />
        <T6>{name}</T6>
      </Entry>
    ))}
  </Row>
)
