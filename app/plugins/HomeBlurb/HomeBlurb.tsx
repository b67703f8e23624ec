import { styled, T4 } from 'kits/settings-theme/themeIndex'
import { MessageHTMLContent } from '~/_components/HTMLContent/MessageHTMLContent'
import { useTranslate } from '~/_translate/useTranslate'
import { PluginType, usePlugins } from '~/graphql/hooks/plugins/pluginsHooksIndex'

const Introduction = styled(T4)({ textWrap: 'pretty' })

/** The introduction on the home page: the one that an administrator has written, else the tenant's usual one. */
export function HomeBlurb() {
  const { loading, data } = usePlugins({ type: PluginType.HomeBlurb })
  const introduction = useTranslate({ id: 'home_intro_paragraph', defaultText: '' })
  if (loading) return null
  if (data[0]) return <MessageHTMLContent textContent={data[0].typeSpecificProps?.html ?? ''} keepLinkStyle />
  return (
    <Introduction as="div">
      <MessageHTMLContent textContent={introduction} />
    </Introduction>
  )
}
