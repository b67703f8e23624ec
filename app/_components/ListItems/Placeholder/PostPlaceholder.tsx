import { range } from 'es-toolkit'
import { ContentLoader, Skeleton } from 'kits/loaders/loaderIndex'
import { Column, cardShadow, styled } from 'kits/settings-theme/themeIndex'
import { type ReactNode, useContext } from 'react'
import { AreHitsSaid } from '~/_components/PagedList/Hits'
import { CoverBox, Texts } from '../Base/rowParts'

const Card = styled('div')(({ theme }) => ({
  display: 'flex',
  gap: '0.75rem',
  boxSizing: 'border-box',
  minHeight: '5rem',
  padding: '0.5rem',
  borderRadius: '0.375rem',
  background: theme.color.white,
  boxShadow: cardShadow(theme),
}))
const Bars = styled(Texts)({ justifyContent: 'space-between', padding: '0.125rem 0' })

/** Stands for a row, as at the end of a list while its next page loads. */
export const PostPlaceholder = () => (
  <Card>
    <CoverBox />
    <Bars>
      <ContentLoader width="40%" height="0.75rem" />
      <ContentLoader width="min(15.5rem, 100%)" height="1.25rem" />
      <ContentLoader width="60%" height="0.75rem" />
    </Bars>
  </Card>
)

/** Stands for a list whose first page loads, and says so to those who haven't filtered it: they hear of the hits. */
export const ListPlaceholder = ({ text, count = 6 }: { text: ReactNode; count?: number }) => (
  <Skeleton text={!useContext(AreHitsSaid) && text}>
    <Column>
      {range(count).map((place) => (
        <PostPlaceholder key={place} />
      ))}
    </Column>
  </Skeleton>
)
