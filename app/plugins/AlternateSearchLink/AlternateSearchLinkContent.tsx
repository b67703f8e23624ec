import { readableInk, styled, T6 } from 'kits/settings-theme/themeIndex'
import type { MouseEvent } from 'react'
import { useLocation } from 'react-router'
import { downloadFile } from '~/_helpers/downloadFile'
import { parseSearchValue, queryOf } from '~/_helpers/location/searchValue'
import { parseOutsideAddress } from '~/_helpers/parseWebAddress'
import type { Plugin } from '~/graphql/hooks/plugins/pluginsHooksIndex'

const Link = styled('a')(({ theme }) => ({
  display: 'inline-block',
  padding: '0.625rem 0',
  color: readableInk(theme.color.primary, theme),
}))
/** Takes up no more room than its text and what lies around it. */
const Line = styled(T6)({ margin: '-0.5rem 0' })

interface AlternateSearchLinkContentProps {
  /** The first one counts. */
  plugins: Pick<Plugin, 'typeSpecificProps'>[]
}

/** Leads to an outside address that ends where the keyword is to start. */
export function AlternateSearchLinkContent({ plugins }: AlternateSearchLinkContentProps) {
  const { linkText, linkUrl = '' } = plugins[0]?.typeSpecificProps ?? {}
  const { q = '' } = parseSearchValue(queryOf(useLocation()))
  const address = `${linkUrl}${encodeURIComponent(q)}`
  if (!linkText || !parseOutsideAddress(address)) return null

  const open = (event: MouseEvent) => {
    event.preventDefault()
    downloadFile(address)
  }
  return (
    <Line as="p">
      <Link href={address} target="_blank" rel="noopener" onClick={open}>
        {linkText}
      </Link>
    </Line>
  )
}
export default AlternateSearchLinkContent
