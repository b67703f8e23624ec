import { cardShadow, styled } from 'kits/settings-theme/themeIndex'
import { MaxWidthContainer } from '../PostDetails/MaxWidthContainer'
import { CommentField } from './CommentField'

const Card = styled('div')(({ theme }) => ({
  padding: '1rem',
  borderRadius: theme.shape.borderRadius,
  background: theme.color.white,
  boxShadow: cardShadow(theme),
}))

/** The composer: it writes a comment on the post, or with `inner` an answer to another comment. */
export const AddNewComment = ({ inner = false }: { inner?: boolean }) => (
  <Card>
    <MaxWidthContainer>
      <CommentField kind={inner ? 'reply' : 'comment'} />
    </MaxWidthContainer>
  </Card>
)
