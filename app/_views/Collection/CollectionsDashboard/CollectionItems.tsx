import { Checkbox, FieldGroup } from 'kits/form-controls/formControlsIndex'
import { lazyPart } from 'kits/loaders/lazyPart'
import { ContentLoader } from 'kits/loaders/loaderIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { useMemo } from 'react'
import { placeAmongUnseen } from '~/_components/Sorting/placeAmongUnseen'
import { Translate } from '~/_translate/Translate'
import { useAllMenuLinks } from '~/graphql/hooks/menu'
import { useCollectionConfig } from './CollectionSettingsContext'
import type { Tile } from './collectionValues'
import { hideAllFolders, hideFolders, isOffered, toTile } from './tileChanges'

const MenuLinkAutocomplete = lazyPart(
  () => import('~/_components/AppLinks/MenuLinkAutocomplete'),
  <ContentLoader width="100%" height="11rem" />,
)
const Column = styled('div')({ display: 'flex', flexDirection: 'column', gap: '1rem' })
const idOf = ({ id }: Tile) => id

/** The tiles of a collection: which they are, in which order, and whether rooms list their folders. */
export function CollectionItems() {
  const { config, change } = useCollectionConfig()
  const { items, globalHideFolders } = config
  const { menuLinks, menuLinksMap } = useAllMenuLinks().data
  const links = useMemo(() => menuLinks.filter(isOffered), [menuLinks])
  const selectedLinks = useMemo(() => items.flatMap(({ id }) => menuLinksMap[id] ?? []), [items, menuLinksMap])
  return (
    <FieldGroup label={<Translate id="collection_items" />}>
      <Column>
        <Checkbox
          inlineLabel
          label={<Translate id="global_hide_folders" />}
          checked={globalHideFolders}
          onChange={(_, isHidden) => change((config) => hideAllFolders(config, isHidden))}
        />
        {links.length > 0 && (
          <MenuLinkAutocomplete
            links={links}
            selectedLinks={selectedLinks}
            onChange={(chosen) =>
              change((config) => ({
                items: placeAmongUnseen(
                  chosen.map(({ typeSpecificProps: { id } }) => toTile(menuLinksMap[id]!, config)),
                  config.items,
                  { idOf, isSeen: (id) => id in menuLinksMap },
                ),
              }))
            }
            renderBelow={({ id }) =>
              !id.includes('pl') && (
                <Checkbox
                  inlineLabel
                  noBorder
                  tertiary
                  label={<Translate id="hide_folders" />}
                  checked={items.find((tile) => tile.id === id)?.hideFolders === true}
                  onChange={(_, isHidden) => change((config) => hideFolders(config, id, isHidden))}
                />
              )
            }
          />
        )}
      </Column>
    </FieldGroup>
  )
}
