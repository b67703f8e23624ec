import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { StyledBorderLessContainer } from '~/_components/Modals/StyledBorderLessContainer'
import { useMakeWayForRoute } from '~/_components/Modals/useMakeWayForRoute'
import { Translate } from '~/_translate/Translate'
import { PostDetailsComponent } from './PostDetails/PostDetailsComponent'

const Container = styled(StyledBorderLessContainer)({ width: '38rem' })

interface ViewPostModalBodyProps extends Pick<ModalBodyProps, 'titleId'> {
  postId: number
  onClose?: () => void
}

/** A whole post over the present screen. It makes way for another one, where a link in the post may have led. */
export function ViewPostModalBody({ postId, onClose, titleId }: ViewPostModalBodyProps) {
  useMakeWayForRoute()
  return (
    <Container>
      <span id={titleId} hidden>
        <Translate id="post" />
      </span>
      <PostDetailsComponent postId={postId} onClose={onClose} />
    </Container>
  )
}

export { ViewPostModalBody as default }
