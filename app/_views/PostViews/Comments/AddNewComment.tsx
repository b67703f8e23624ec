import { cardShadow, styled } from 'kits/settings-theme/themeIndex'
import { MaxWidthContainer } from '../PostDetails/MaxWidthContainer'
import { CommentField } from './CommentField'

const Card = styled('div')(({ theme }) => ({
  padding: '1rem 0',
  borderRadius: theme.shape.borderRadius,
  background: theme.color.white,
  boxShadow: cardShadow(theme),
}))
const Column = styled(MaxWidthContainer)({ boxSizing: 'border-box', padding: '0 1rem' })

/** The composer: it writes a comment on the post, or with `inner` an answer to another comment. */
export const AddNewComment = ({ inner = false }: { inner?: boolean }) => (
  <Card>
    <Column>
      <CommentField kind={inner ? 'reply' : 'comment'} />
    </Column>
  </Card>
)
