import { type AppLinkEntry, findAppLinks } from '~/_components/AppLinks/appLinkEntries'
import { TileRow } from '~/_components/AppLinks/TileRow'
import { useAllMenuLinks } from '~/graphql/hooks/menu'
import { AppLink } from './AppLink'

/** The tiles whose links the member has. */
export function AppLinks({ links }: { links: AppLinkEntry[] }) {
  const { menuLinksMap } = useAllMenuLinks().data
  return (
    <TileRow>
      {findAppLinks(links, menuLinksMap).map(({ link }) => (
        <AppLink key={link.id} link={link} />
      ))}
    </TileRow>
  )
}
