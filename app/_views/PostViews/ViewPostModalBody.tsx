import { styled } from 'kits/settings-theme/themeIndex'
import { StyledBorderLessContainer } from '~/_components/Modals/StyledBorderLessContainer'
import { PostDetailsComponent } from './PostDetails/PostDetailsComponent'

const Container = styled(StyledBorderLessContainer)({ width: '38rem' })

interface ViewPostModalBodyProps {
  postId: number
  onClose?: () => void
}

/** A whole post over the present screen. */
export function ViewPostModalBody({ postId, onClose }: ViewPostModalBodyProps) {
  return (
    <Container>
      <PostDetailsComponent postId={postId} onClose={onClose} />
    </Container>
  )
}

export { ViewPostModalBody as default }
