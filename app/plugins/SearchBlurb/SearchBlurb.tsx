import { faMagnifyingGlass } from '@fortawesome/free-solid-svg-icons/faMagnifyingGlass'
import { Icon } from 'kits/icons/iconIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { MessageHTMLContent } from '~/_components/HTMLContent/MessageHTMLContent'
import { PluginType, usePlugins } from '~/graphql/hooks/plugins/pluginsHooksIndex'

const Column = styled('div')({ maxWidth: '37.5rem', margin: '0 auto', padding: '0 1rem', textWrap: 'pretty' })
/** In the middle of the card around. */
const Badge = styled('div')(({ theme: { color } }) => ({
  position: 'absolute',
  inset: 0,
  display: 'grid',
  placeItems: 'center',
  width: '5rem',
  height: '5rem',
  margin: 'auto',
  borderRadius: '50%',
  background: color.neutral[50],
  color: color.neutral[300],
  '& .icon': { fontSize: '2.5rem' },
}))

/** What an administrator has written for those who are about to search. */
export function SearchBlurb() {
  const { loading, data } = usePlugins({ type: PluginType.SearchBlurb })
  if (loading) return null
  if (data[0])
    return (
      <Column>
        <MessageHTMLContent textContent={data[0].typeSpecificProps?.html ?? ''} keepLinkStyle />
      </Column>
    )
  return (
    <Badge>
      <Icon icon={faMagnifyingGlass} />
    </Badge>
  )
}
