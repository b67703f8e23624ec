import { ContentLoader } from 'kits/loaders/ContentLoader'
import { styled } from 'kits/settings-theme/themeIndex'
import { type AppLinkEntry, findAppLinks } from '~/_components/AppLinks/appLinkEntries'
import { useAllMenuLinks } from '~/graphql/hooks/menu'
import { AppLink } from './AppLink'

const Row = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  justifyContent: 'space-evenly',
  gap: '0.5rem',
  margin: '0.5rem 0 1rem',
})

interface AppLinksProps {
  links: AppLinkEntry[]
  /** About so many tiles are on their way. */
  isLoading?: boolean
}

/** The tiles whose links the member has. */
export function AppLinks({ links, isLoading }: AppLinksProps) {
  const { menuLinksMap } = useAllMenuLinks().data
  return (
    <Row>
      {findAppLinks(links, menuLinksMap).map(({ link }) =>
        isLoading ? <ContentLoader key={link.id} width="7rem" height="7rem" /> : <AppLink key={link.id} link={link} />,
      )}
    </Row>
  )
}
