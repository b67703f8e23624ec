import { lazyPart } from 'kits/loaders/lazyPart'
import { ContentLoader } from 'kits/loaders/loaderIndex'
import { useMemo } from 'react'
import { placeAmongUnseen } from '~/_components/Sorting/placeAmongUnseen'
import { useAllMenuLinks } from '~/graphql/hooks/menu'
import { type AppLinkEntry, findAppLinks, linkIdOf } from './appLinkEntries'
import { TileRowLoader } from './TileRow'

const MenuLinkAutocomplete = lazyPart(
  () => import('./MenuLinkAutocomplete'),
  ({ selectedLinks }) => (
    <div style={{ width: '100%' }}>
      <TileRowLoader count={selectedLinks.length} />
      <ContentLoader width="100%" height="4rem" />
    </div>
  ),
)

interface AppLinksSettingsProps {
  links: AppLinkEntry[]
  /** Gets the whole list, with the tiles that only others see. */
  onChange: (links: AppLinkEntry[]) => void
  /** The list is a member's own: what an administrator has locked stays in it. Else it is the administrator's, who locks. */
  lockLinks?: boolean
  /** How the tiles are spread in their row. */
  position?: string
  /** Gets the id of the menu's link. */
  onToggleAdminLock?: (id: string) => void
}

/** Chooses and sorts the apps of a list. */
export function AppLinksSettings({
  links,
  onChange,
  lockLinks = true,
  position = 'space-around',
  onToggleAdminLock,
}: AppLinksSettingsProps) {
  const { menuLinks, menuLinksMap } = useAllMenuLinks().data
  const selectedLinks = useMemo(
    () =>
      findAppLinks(links, menuLinksMap).map(({ entry: { locked = false, adminLocked = true }, link }) => ({
        ...link,
        ...(lockLinks ? { locked } : { adminLocked }),
      })),
    [links, menuLinksMap, lockLinks],
  )
  if (!menuLinks.length) return null
  return (
    <MenuLinkAutocomplete
      links={menuLinks}
      selectedLinks={selectedLinks}
      onChange={(chosen) => {
        const arranged = chosen.map(({ typeSpecificProps: { id, locked = false } }): AppLinkEntry => {
          return { t: 'link', id, locked }
        })
        onChange(placeAmongUnseen(arranged, links, { idOf: linkIdOf, isSeen: (id) => id in menuLinksMap }))
      }}
      position={position}
      showAdminLockToggle={!lockLinks}
      onToggleAdminLock={onToggleAdminLock}
    />
  )
}
