import { faCheckDouble } from '@fortawesome/free-solid-svg-icons/faCheckDouble'
import { Button } from 'kits/buttons/buttonIndex'
import { useHistory } from 'kits/router/AppRouter'
import { SavingToast, useToldChange } from 'kits/toasts/toastIndex'
import { generatePath } from 'react-router'
import { useMakeWayForRoute } from '~/_components/Modals/useMakeWayForRoute'
import { Translate } from '~/_translate/Translate'
import { useApprovePost } from '~/graphql/hooks/posts/mutations/useApprovePost'
import { routes } from '~/navigation/routes'

export default function ShowApprovalContent({ postId }: { postId: number }) {
  const { approvePost } = useApprovePost({ postId })
  const { change, isRunning } = useToldChange()
  const history = useHistory()
  useMakeWayForRoute()
  const approve = async () => {
    const { id, room } = await approvePost()
    history.push(generatePath(routes.roomPost, { roomId: `${room?.id}`, postId: `${id}` }))
  }
  return (
    <>
      {isRunning && <SavingToast message={<Translate id="approving_post" />} />}
      <Button
        type="button"
        width="fit-content"
        text={<Translate id="approve_post" />}
        rightIcon={faCheckDouble}
        loading={isRunning}
        onClick={() => change(approve)}
      />
    </>
  )
}
