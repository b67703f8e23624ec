/*
 * Edits the tiles of the collection whose form is in the surrounding context. Each control selects
 * its own part of the config and writes through useChangeConfig, whose updaters work on the config
 * as it is at that moment. The picker knows only the links in the user's menu, so its choice is
 * merged with the stored tiles that it can't show.
 */
import { Checkbox, FieldGroup } from 'kits/form-controls/formControlsIndex'
import { lazyPart } from 'kits/loaders/lazyPart'
import { ContentLoader } from 'kits/loaders/loaderIndex'
import { Column } from 'kits/settings-theme/themeIndex'
import { memo, useMemo } from 'react'
import { placeAmongUnseen } from '~/_components/Sorting/placeAmongUnseen'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { type MenuItem, useAllMenuLinks } from '~/graphql/hooks/menu'
import { useChangeConfig, useCollectionConfig } from './CollectionSettingsContext'
import type { Tile } from './collectionValues'
import { hideAllFolders, hideFolders, isOffered, toTile } from './tileChanges'

const MenuLinkAutocomplete = lazyPart(
  () => import('~/_components/AppLinks/MenuLinkAutocomplete'),
  <ContentLoader width="100%" height="11rem" />,
)
const idOf = ({ id }: Tile) => id

function HideAllFolders() {
  const isHidden = useCollectionConfig(({ globalHideFolders }) => globalHideFolders)
  const change = useChangeConfig()
  return (
    <Checkbox
      inlineLabel
      label={<Translate id="global_hide_folders" />}
      checked={isHidden}
      onChange={(_, isHidden) => change((config) => hideAllFolders(config, isHidden))}
    />
  )
}

/**
 * The visible label is the same below each tile, so the aria-label adds the link's name. A link
 * that isn't among the tiles counts as not hidden.
 */
function HideFolders({ id, value }: MenuItem) {
  const isHidden = useCollectionConfig(({ items }) => items.some((tile) => tile.id === id && tile.hideFolders))
  const change = useChangeConfig()
  const label = useTranslate({ id: 'hide_folders' })
  return (
    <Checkbox
      inlineLabel
      noBorder
      tertiary
      label={label}
      aria-label={`${label}: ${value}`}
      checked={isHidden}
      onChange={(_, isHidden) => change((config) => hideFolders(config, id, isHidden))}
    />
  )
}

/**
 * With tiles a, b and c, where b isn't in this user's menu, the picker is given a and c. Its
 * choice goes to placeAmongUnseen together with the stored items, so that b isn't lost by an edit
 * from somebody who can't see it.
 */
function Tiles() {
  const { menuLinks, menuLinksMap } = useAllMenuLinks().data
  const ids = useCollectionConfig(({ items }) => items.map(idOf))
  const change = useChangeConfig()
  // Narrows only what can be added: the selected links come from the whole map, so a tile that is
  // no longer offered still shows as chosen.
  const links = useMemo(() => menuLinks.filter(isOffered), [menuLinks])
  const selectedLinks = useMemo(() => ids.flatMap((id) => menuLinksMap[id] ?? []), [ids, menuLinksMap])
  const label = useTranslate({ id: 'add_tiles', defaultText: 'Add rooms and links' })
  if (!links.length) return null
  return (
    <MenuLinkAutocomplete
      label={label}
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
      renderBelow={(link) => !link.id.includes('pl') && <HideFolders {...link} />}
    />
  )
}

/** The tiles of a collection: which they are, in which order, and whether rooms list their folders. */
export const CollectionItems = memo(function CollectionItems() {
  // Without props, memo spares this a redraw when the form around it is drawn. The controls inside
  // follow the config through their own subscriptions.
  return (
    <FieldGroup label={<Translate id="collection_items" />}>
      <Column gap={1}>
        <HideAllFolders />
        <Tiles />
      </Column>
    </FieldGroup>
  )
})
