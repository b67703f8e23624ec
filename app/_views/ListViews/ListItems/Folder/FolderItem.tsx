/*
 * Draws a folder as an icon and a name on one line; it takes a whole RoomFolder as its props but
 * uses only the name.
 */
import { faFolder } from '@fortawesome/free-solid-svg-icons/faFolder'
import { Icon } from 'kits/icons/iconIndex'
import { styled, TextBody } from 'kits/settings-theme/themeIndex'
import type { RoomFolder } from '~/graphql/hooks/rooms/query/useRoom'

const Line = styled('div')(({ theme }) => ({
  display: 'flex',
  alignItems: 'center',
  minHeight: '2.5rem',
  padding: '0.125rem 0.25rem',
  color: theme.color.neutral[600],
}))
/**
 * A long name without spaces breaks here instead of pushing the line wider than its pane.
 */
const Name = styled(TextBody)({ flex: 1, minWidth: 0, overflowWrap: 'anywhere' })

/** A folder of the open room. */
export const FolderItem = ({ name }: RoomFolder) => (
  <Line>
    <Icon icon={faFolder} />
    <Name>{name}</Name>
  </Line>
)
