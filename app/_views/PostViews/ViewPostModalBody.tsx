import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { useHistory } from 'kits/router/AppRouter'
import { styled } from 'kits/settings-theme/themeIndex'
import { useEffect } from 'react'
import { StyledBorderLessContainer } from '~/_components/Modals/StyledBorderLessContainer'
import { Translate } from '~/_translate/Translate'
import { PostDetailsComponent } from './PostDetails/PostDetailsComponent'

const Container = styled(StyledBorderLessContainer)({ width: '38rem' })

interface ViewPostModalBodyProps extends Pick<ModalBodyProps, 'closeModal' | 'titleId'> {
  postId: number
  onClose?: () => void
}

/** A whole post over the present screen. It makes way for another one, where a link in the post may have led. */
export function ViewPostModalBody({ postId, onClose, closeModal, titleId }: ViewPostModalBodyProps) {
  const history = useHistory()
  useEffect(
    () =>
      history.listen(({ action }) => {
        if (action !== 'REPLACE') closeModal()
      }),
    [history, closeModal],
  )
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
