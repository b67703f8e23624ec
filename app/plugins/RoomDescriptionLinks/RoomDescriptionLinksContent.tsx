import { Column, readableInk, styled, T6 } from 'kits/settings-theme/themeIndex'
import { Link } from 'react-router'
import { getSearchPath } from '~/_helpers/location/searchValue'
import { useUser } from '~/graphql/hooks/user/query/useUser'

const Line = styled(T6)(({ theme }) => ({
  padding: '0.625rem 0',
  color: readableInk(theme.color.primary, theme),
  textDecoration: 'none',
}))

interface RoomDescriptionLinksContentProps {
  roomId: number
  formId?: number
}

export default function RoomDescriptionLinksContent({ roomId, formId }: RoomDescriptionLinksContentProps) {
  const { data: member } = useUser()
  if (!member) return null
  const name = encodeURIComponent(member.displayName ?? '')
  const form = formId ? `&form_id_i=${formId}` : ''
  // The search knows the room by its id, and servers expect these words for its name.
  const room = `adv_loops=${roomId}&txt_adv_loops=Action%20Required`
  const created = `q=${form}&adv_sort_relevance=1&adv_members=${member.id}&txt_adv_members=${name}&${room}`
  const mentioned = `q=&cc=${member.id}&txt_cc=${name}${form}&adv_sort_relevance=1&${room}`
  return (
    <Column gap={0} align="start">
      <Line as={Link} {...{ to: getSearchPath(created) }}>
        View posts you created
      </Line>
      <Line as={Link} {...{ to: getSearchPath(mentioned) }}>
        View posts where you were mentioned
      </Line>
    </Column>
  )
}
