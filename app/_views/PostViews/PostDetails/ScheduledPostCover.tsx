import { styled } from 'kits/settings-theme/themeIndex'
import { useOwnedModal } from '~/_components/Modals/ModalOwner'
import { ModalTypes } from '~/_components/Modals/useModal'

const title = 'Scheduled post'

const Cover = styled('button')({
  position: 'absolute',
  inset: 0,
  zIndex: 1,
  padding: 0,
  border: 0,
  background: 'none',
  cursor: 'default',
})

/** Lies over the fields of a post that waits for its time and the buttons below them, and takes every click on these. */
export function ScheduledPostCover() {
  const { openModal } = useOwnedModal()
  const explain = () =>
    openModal(
      ModalTypes.alertMessage,
      { title, width: '420px' },
      { text: 'This is a Scheduled post. Please cancel to edit the post.' },
    )
  return <Cover type="button" aria-label={title} onClick={explain} />
}
