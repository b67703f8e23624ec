import { type AppLinkEntry, findAppLinks } from '~/_components/AppLinks/appLinkEntries'
import { TileRow } from '~/_components/AppLinks/TileRow'
import { useAllMenuLinks } from '~/graphql/hooks/menu'
import { AppLink } from './AppLink'

interface AppLinksProps {
  links: AppLinkEntry[]
  /** How the row is justified, as CSS has it. */
  position?: string
}

/** The tiles whose links the member has. */
export function AppLinks({ links, position }: AppLinksProps) {
  const { menuLinksMap } = useAllMenuLinks().data
  return (
    <TileRow style={{ justifyContent: position }}>
      {findAppLinks(links, menuLinksMap).map(({ link }) => (
        <AppLink key={link.id} link={link} />
      ))}
    </TileRow>
  )
}
