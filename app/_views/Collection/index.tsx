import { IconImageSvgPreview } from 'kits/icons/iconIndex'
import { CardLoader, Skeleton } from 'kits/loaders/loaderIndex'
import { useRouteParams } from 'kits/router/Switch'
import { styled } from 'kits/settings-theme/themeIndex'
import { useMemo } from 'react'
import { Folders } from '~/_components/Collection/Folders'
import { Masonry } from '~/_components/Collection/Masonry'
import { TileCard, TileFace } from '~/_components/Collection/TileFace'
import { NoItemsInList } from '~/_components/NoItemsInList/NoItemsInList'
import { FailedRead } from '~/_components/ReadFailure/ReadFailure'
import { useTryAgain } from '~/_components/ReadFailure/useTryAgain'
import { Header } from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import { Translate } from '~/_translate/Translate'
import { useCollectionFromAddress } from '~/graphql/hooks/collections/collectionsHooksIndex'
import { tilesOf } from './collectionTiles'

const Screen = styled('div')({ height: '100%', overflowY: 'auto' })
const Content = styled('div')({ padding: '1rem' })

function CollectionPage({ name }: { name: string }) {
  const { data, menu, loading, error, refetch } = useCollectionFromAddress(name)
  const missing = useTryAgain(error, refetch)
  const config = data?.config
  const tiles = useMemo(() => tilesOf(config, menu?.menuItems), [config, menu])

  if (missing.failure) return <FailedRead {...missing} />
  if (loading)
    return (
      <Skeleton text={<Translate id="loading" />}>
        <CardLoader />
      </Skeleton>
    )
  if (!data) return <NoItemsInList labelId="err_removed" defaultText="This is gone, or not open to you." />
  const { value, iconUrl, svgIcon } = data
  const iconName = 'iconName' in data ? data.iconName : undefined
  return (
    <>
      <Header
        type="collection"
        label={value}
        iconShape="round"
        iconComponent={
          <IconImageSvgPreview src={iconUrl} svgIcon={svgIcon ?? (iconName ? { name: iconName } : null)} size={80} />
        }
      />
      <Masonry
        items={tiles}
        renderItem={({ linkType, ...link }) => (
          <TileCard>
            <TileFace {...link} />
            {linkType === 'room' && <Folders id={link.id} />}
          </TileCard>
        )}
      />
      {!tiles.length && <NoItemsInList />}
    </>
  )
}

/** Rooms and links that administrators have put together for some members, or for all. */
export default function CollectionView() {
  const { collectionName = '' } = useRouteParams()
  return (
    <Screen>
      <Content>
        <CollectionPage key={collectionName} name={collectionName} />
      </Content>
    </Screen>
  )
}
