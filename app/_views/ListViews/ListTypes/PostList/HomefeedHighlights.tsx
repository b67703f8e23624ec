/*
 * Lists the highlights that stand above the home feed, with a heading that shows only when there
 * is at least one. The numbers come in through props; what happens to the rows below can outdate
 * them, so the posts are watched as well, and a changed status has the numbers read again through
 * the Apollo client. The block also hands its element to `useSteadyRows`, which evens out its
 * changes of height for the rows that follow.
 */
import { useApolloClient } from '@apollo/client/react'
import { styled, T6 } from 'kits/settings-theme/themeIndex'
import type { ComponentProps } from 'react'
import { HighlightBase } from '~/_components/ListItems/Base/HighlightBase'
import { Translate } from '~/_translate/Translate'
import type { ListedPost } from '~/graphql/gql/src/posts/fragments/postListFields'
import { readHighlightsAgain } from '~/graphql/hooks/posts/query/readHighlightsAgain'
import { ListItem } from '~/navigation/SplitPane'
import { useChangedStatus } from './useChangedStatus'
import { useSteadyRows } from './useSteadyRows'

const Heading = styled(T6)(({ theme: { color } }) => ({ padding: '0.5rem 0', color: color.neutral[500] }))

/**
 * `useSteadyRows` moves the siblings after this block by `translate`, and this transition on them
 * is what makes that a glide.
 */
const Lines = styled('div')({ display: 'flow-root', '& ~ *': { transition: 'translate 200ms' } })

type Highlight = ComponentProps<typeof HighlightBase>

interface HomefeedHighlightsProps {
  highlights?: Record<string, Omit<Highlight, 'type'>>
  /** The rows below: what is done with one of them may change a number. */
  posts: readonly ListedPost[]
}

/** What the member should look at first, by kind. */
export function HomefeedHighlights({ highlights = {}, posts }: HomefeedHighlightsProps) {
  const client = useApolloClient()
  // A post counts only if it was among the previous rows too: a further page of 30 asks for
  // nothing, one known row with another status does.
  useChangedStatus(posts, () => readHighlightsAgain(client))
  const entries = Object.entries(highlights)
  // The block is rendered even without highlights, since the hook observes its element from the
  // first layout effect on.
  return (
    <Lines ref={useSteadyRows()}>
      {entries.length > 0 && (
        <Heading as="h2">
          <Translate id="highlights" />
        </Heading>
      )}
      {entries.map(([type, highlight]) => (
        <ListItem key={type}>
          <HighlightBase {...highlight} type={type} />
        </ListItem>
      ))}
    </Lines>
  )
}
