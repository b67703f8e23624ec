import { getSystemIcon, Icon } from 'kits/icons/iconIndex'
import { styled, T6 } from 'kits/settings-theme/themeIndex'
import { useRoomPostListContext } from '~/_components/Room/OpenRoom/RoomPostListContext'
import { Translate } from '~/_translate/Translate'

const Box = styled('ul')(({ theme }) => ({
  margin: 0,
  padding: '0.5rem 0.75rem 0.5rem 0.25rem',
  borderRadius: 6,
  background: theme.color.neutral[100],
  color: theme.color.neutral[600],
  listStyle: 'none',
  '& > li': { display: 'flex', alignItems: 'center', minHeight: '2rem' },
}))

/** What the room's owners have laid down for it. */
export function Settings() {
  const { settings } = useRoomPostListContext()
  if (!settings.length) return null
  return (
    <Box>
      {settings.map(({ key, icon, label, count }) => (
        <li key={key}>
          <Icon icon={getSystemIcon(icon)} />
          <T6>
            <Translate id={label} extraProps={count == null ? undefined : { smart_count: count }} />
          </T6>
        </li>
      ))}
    </Box>
  )
}
