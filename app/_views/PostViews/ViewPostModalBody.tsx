import { styled } from 'kits/settings-theme/themeIndex'
import { StyledBorderLessContainer } from '~/_components/Modals/StyledBorderLessContainer'
import { PostDetailsComponent } from './PostDetails/PostDetailsComponent'

const Container = styled(StyledBorderLessContainer)({ width: '38rem' })

interface ViewPostModalBodyProps {
  postId: number
  onClose?: () => void
  closeModal: () => void
}

/** A whole post over the present screen. */
export function ViewPostModalBody({ postId, onClose, closeModal }: ViewPostModalBodyProps) {
  return (
    <Container>
      <PostDetailsComponent postId={postId} onClose={onClose} onLeave={closeModal} />
    </Container>
  )
}

export { ViewPostModalBody as default }
