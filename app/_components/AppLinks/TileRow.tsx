import { ContentLoader } from 'kits/loaders/ContentLoader'
import { styled } from 'kits/settings-theme/themeIndex'

export const TileRow = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  justifyContent: 'space-evenly',
  gap: '0.5rem',
  marginBottom: '1rem',
})

/** Takes the room of apps that are on their way. */
export const TileRowLoader = ({ count }: { count: number }) => (
  <TileRow>
    {Array.from({ length: count }, (_, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: one is like the other
      <ContentLoader key={index} width="7rem" height="7rem" />
    ))}
  </TileRow>
)
