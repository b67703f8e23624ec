import { openContentLink } from 'kits/content/links/contentAddress'
import { resolveLink } from 'kits/content/links/resolveLink'
import { Loader } from 'kits/loaders/loaderIndex'
import { useHistory } from 'kits/router/AppRouter'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { useState } from 'react'
import { PageFrame } from '~/_components/HTMLContent/PageFrame'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import type { BuilderProps } from '../HomePageLayout'
import { fillTags } from './fillTags'

/** Pages bring black text. A light home page shines through them; on a dark one they stand on a card of their own. */
const Ground = styled('div')(
  ({ theme }) =>
    theme.palette.mode === 'dark' && {
      colorScheme: 'light', // else the browser paints the whole frame white
      boxSizing: 'border-box',
      maxWidth: '42rem',
      margin: '0 auto',
      padding: '0.5rem',
      borderRadius: 6,
      background: '#ffffff',
    },
)

/** A page that was made in the hosted designer. */
export function BuilderContent({ htmlTemplate = '' }: BuilderProps) {
  const { domain_name } = useAppSettings()
  const { data: member, loading } = useUser()
  const history = useHistory()
  const [isLoading, setIsLoading] = useState(true)
  const openLink = (address: string) => {
    const own = resolveLink(address, domain_name)
    if (own) history.push(own.pathName + own.queryString)
    else openContentLink(address)
  }
  return (
    <div>
      {isLoading && <Loader size={90} isRelative />}
      {(member || !loading) && (
        <Ground style={{ visibility: isLoading ? 'hidden' : undefined }}>
          <PageFrame
            title="HomeScreen"
            html={fillTags(htmlTemplate, member)}
            openLink={openLink}
            onLoad={() => setIsLoading(false)}
          />
        </Ground>
      )}
    </div>
  )
}
