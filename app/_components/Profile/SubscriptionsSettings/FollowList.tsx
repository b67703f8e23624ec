import { readableInk, styled, TextBody } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'
import { GlidingRows } from '~/_components/ListItems/GlidingRows'
import { Translate } from '~/_translate/Translate'
import { RemoveFollowButton, type RemoveFollowButtonProps } from './RemoveFollowButton'

const StyledContainer = styled('section')({
  display: 'flex',
  flexDirection: 'column',
  marginBottom: '1rem',
})
const StyledHeaderLabel = styled(TextBody)(({ theme }) => ({
  margin: '0 0.5rem 0.5rem',
  color: readableInk(theme.color.neutral[400], theme),
}))
/** The name ends clear of the remove button. */
const StyledRelativeContainer = styled('div')({ position: 'relative', '& .row-title': { paddingRight: '2rem' } })

interface FollowListProps<Entry> {
  /** The phrase above the list. */
  title: string
  entries: Entry[]
  children: (entry: Entry) => ReactNode
}

/** What a member follows of one kind. */
export const FollowList = <Entry extends { id: number | string }>({
  title,
  entries,
  children,
}: FollowListProps<Entry>) => (
  <StyledContainer>
    <StyledHeaderLabel as="h5">
      <Translate id={title} />
    </StyledHeaderLabel>
    <GlidingRows ids={entries.map(({ id }) => id)}>{entries.map(children)}</GlidingRows>
  </StyledContainer>
)

/** A row with the button that ends the follow. */
export const FollowSection = ({ children, ...follow }: RemoveFollowButtonProps & { children: ReactNode }) => (
  <StyledRelativeContainer>
    {children}
    <RemoveFollowButton {...follow} />
  </StyledRelativeContainer>
)
