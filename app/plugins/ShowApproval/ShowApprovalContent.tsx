import { faCheckDouble } from '@fortawesome/free-solid-svg-icons/faCheckDouble'
import { Button } from 'kits/buttons/buttonIndex'
import { useIsGone } from 'kits/react-tools/useIsGone'
import { useHistory } from 'kits/router/AppRouter'
import { SavingToast, useAction, useSnackbar } from 'kits/toasts/toastIndex'
import { getFoundPostPath } from '~/_components/ListItems/KeywordSearch/getFoundPostPath'
import { useMakeWayForRoute } from '~/_components/Modals/useMakeWayForRoute'
import { Translate } from '~/_translate/Translate'
import { useApprovePost } from '~/graphql/hooks/posts/mutations/useApprovePost'

export default function ShowApprovalContent({ postId }: { postId: number }) {
  const { approvePost } = useApprovePost({ postId })
  const { run, running } = useAction({ failure: 'toast' })
  const { enqueueSnackbar } = useSnackbar()
  const isGone = useIsGone()
  const history = useHistory()
  useMakeWayForRoute()
  const approve = async () => {
    const path = getFoundPostPath(await approvePost())
    enqueueSnackbar(<Translate id="post_approved" defaultText="The post is approved." />)
    if (!isGone.current && path !== history.location.pathname) history.push(path)
  }
  return (
    <>
      {running && <SavingToast message={<Translate id="approving_post" />} />}
      <Button
        width="fit-content"
        text={<Translate id="approve_post" />}
        rightIcon={faCheckDouble}
        loading={running}
        onClick={() => run(approve)}
      />
    </>
  )
}
