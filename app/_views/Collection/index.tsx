/*
 * Shows the collection named in the route as a page of tiles. A hook reads it by that name along
 * with the member's menu, `tilesOf` matches the stored tiles with the menu's links, and the
 * masonry lays out the result below the header. Until both are there, a loader, a failed read or a
 * notice takes the page's place.
 */
import { ScreenLoader } from 'kits/loaders/loaderIndex'
import { useRouteParams } from 'kits/router/Switch'
import { useScrollKept } from 'kits/router/useScrollKept'
import { styled } from 'kits/settings-theme/themeIndex'
import { useMemo, useRef } from 'react'
import { Folders } from '~/_components/Collection/Folders'
import { LinkIcon } from '~/_components/Collection/LinkIcon'
import { Masonry, TileColumns } from '~/_components/Collection/Masonry'
import { TileCard, TileFace } from '~/_components/Collection/TileFace'
import { NoItemsInList } from '~/_components/NoItemsInList/NoItemsInList'
import { FailedRead } from '~/_components/ReadFailure/ReadFailure'
import { useTryAgain } from '~/_components/ReadFailure/useTryAgain'
import { Header } from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import { useCollectionFromAddress } from '~/graphql/hooks/collections/collectionsHooksIndex'
import { type CollectionTile, tilesOf } from './collectionTiles'

const Screen = styled('div')({ boxSizing: 'border-box', height: '100%', overflowY: 'auto', padding: '1rem' })
/** The label shares the tiles' edge. */
const Top = styled('div')({ '& header': { marginInline: '-0.5rem' } })

type Read = ReturnType<typeof useCollectionFromAddress>

/**
 * `linkType` is taken out here because it only decides about the folders; the rest of the link
 * goes to the tile's face.
 */
const renderTile = ({ linkType, ...link }: CollectionTile) => (
  <TileCard>
    <TileFace {...link} />
    {linkType === 'room' && <Folders id={link.id} />}
  </TileCard>
)

function CollectionPage({ data, menu }: { data: NonNullable<Read['data']>; menu: NonNullable<Read['menu']> }) {
  // `Screen` is the element that scrolls, so the kept scroll position has to be tied to it.
  const panel = useRef<HTMLDivElement>(null)
  useScrollKept(panel)
  // `tilesOf` builds new objects at each call; the memo hands the masonry the same list until the
  // collection or the menu changes.
  const tiles = useMemo(() => tilesOf(data.config, menu.menuItems), [data, menu])
  return (
    <Screen ref={panel}>
      <Masonry items={tiles} renderItem={renderTile}>
        <Top>
          <Header
            fullScreen
            isTitle
            type="collection"
            label={data.value}
            iconShape="round"
            iconComponent={<LinkIcon {...data} size={80} />}
          />
        </Top>
      </Masonry>
      {!tiles.length && <NoItemsInList />}
    </Screen>
  )
}

function CollectionOfAddress({ name }: { name: string }) {
  const { data, menu, loading, error, refetch } = useCollectionFromAddress(name)
  const missing = useTryAgain(error, refetch)
  // Checked before loading and errors, so a page with data stays in view while the hook reads
  // again or fails. The menu is needed too, since stored tiles hold ids rather than links.
  if (data && menu) return <CollectionPage data={data} menu={menu} />
  // A failure takes precedence over the loader, so its message stays for as long as
  // `missing.failure` is set, even during another read. With neither loading nor failure, the read
  // ended without a collection, and the notice below says so.
  if (loading && !missing.failure) return <ScreenLoader />
  return (
    <Screen>
      {missing.failure ? (
        <TileColumns>
          <FailedRead {...missing} />
        </TileColumns>
      ) : (
        <NoItemsInList labelId="err_removed" defaultText="This is gone, or not open to you." />
      )}
    </Screen>
  )
}

/** Rooms and links that administrators have put together for some members, or for all. */
export default function CollectionView() {
  // The name is also the key below: another collection mounts afresh, so no scroll element or
  // failure state carries over from the one before.
  const { collectionName = '' } = useRouteParams()
  return <CollectionOfAddress key={collectionName} name={collectionName} />
}
