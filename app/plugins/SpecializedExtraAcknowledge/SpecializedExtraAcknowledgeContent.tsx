import { faCheck } from '@fortawesome/free-solid-svg-icons/faCheck'
import { Button } from 'kits/buttons/buttonIndex'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { usePostContextStore } from '~/_components/Post/PostContext/PostContext'
import { Translate } from '~/_translate/Translate'

export default function SpecializedExtraAcknowledgeContent() {
  const post = usePostContextStore()
  const { openModal } = useModal()
  const acknowledge = () =>
    openModal(
      ModalTypes.specializedExtraAcknowledge,
      { title: 'Submit Acknowledgement' },
      { postId: `${post.get().saved!.id}` },
    )
  return (
    <Button
      tertiary
      withBorder
      width="fit-content"
      text={<Translate id="acknowledge" />}
      rightIcon={faCheck}
      onClick={acknowledge}
    />
  )
}
