/*
 * Lets a member confirm a post for a chosen profit centre. The post supplies the title shown, the
 * member's e-mail address goes to the profit centre field, and the choice made there is kept in
 * state until it is submitted. Submitting without a choice only shows a message; otherwise the
 * acknowledgement is sent with the post's id and address, a snackbar reports success, and
 * useAction has closeModal for the end.
 */
import { Button } from 'kits/buttons/buttonIndex'
import { decodeReferences } from 'kits/content/decodeReferences'
import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { Input } from 'kits/form-controls/formControlsIndex'
import { useHistory } from 'kits/router/AppRouter'
import { getMainDomain } from 'kits/session-native/mainDomain'
import { SavingToast, useAction, useSnackbar } from 'kits/toasts/toastIndex'
import { useState } from 'react'
import { createPath, generatePath } from 'react-router'
import { BodyColumn } from '~/_components/Modals/BodyColumn'
import { ModalButtons } from '~/_components/Modals/ModalButtons'
import { firstEmailOf } from '~/_helpers/firstEmailOf'
import { Translate } from '~/_translate/Translate'
import { useSendWendrelAcknowledgement } from '~/graphql/hooks/miniApps/mutations/useSendWendrelAcknowledgement'
import type { ProfitCenter } from '~/graphql/hooks/miniApps/query/useWendrelProfitCenters'
import { usePost } from '~/graphql/hooks/posts/query/usePost'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import { routes } from '~/navigation/routes'
import { WendrelProfitCenterAutoComplete } from '~/plugins/SpecializedExtraAcknowledge/SpecializedProfitCenterAutoComplete'

/** Where the member reads the post: the address on the screen, unless the post stands in a dialog over something else. */
function useContentUrl(postId: string) {
  const { location } = useHistory()
  // Worked out once, on the first render, so that a later change of location doesn't alter the
  // address that is sent. The id must be followed by a slash or the end: for post 12, "/posts/12"
  // and "/archived/12/x" match, but "/posts/123" does not and gives way to the post's own route.
  const [path] = useState(() =>
    new RegExp(`(posts|archived)/${postId}(/|$)`).test(location.pathname)
      ? createPath(location)
      : generatePath(routes.post, { postId }),
  )
  return getMainDomain() + path
}

interface SpecializedExtraAcknowledgeModalBodyProps extends ModalBodyProps {
  postId: string
}

/** Confirms that the member has read a post, on behalf of a profit centre. */
export default function SpecializedExtraAcknowledgeModalBody({
  postId,
  closeModal,
}: SpecializedExtraAcknowledgeModalBodyProps) {
  // The dialog gets the id as a string, while the query and the mutation take a number.
  const { data: post } = usePost({ postId: Number(postId) })
  const { data: member } = useUser()
  const contentUrl = useContentUrl(postId)
  const [profitCenter, setProfitCenter] = useState<ProfitCenter>()
  const [isMissing, setIsMissing] = useState(false)
  const { sendAcknowledgement, mayHaveArrived } = useSendWendrelAcknowledgement()
  const { enqueueSnackbar } = useSnackbar()
  const { run, running, error } = useAction({ failure: 'here', close: closeModal })

  const submit = () => {
    // Set on each attempt, so the message appears when nothing is chosen and goes when something
    // is.
    setIsMissing(!profitCenter)
    if (!profitCenter) return
    run(async () => {
      // Awaited first, so that the success message is not shown when sending fails: the rejection
      // skips it and ends up in error.
      await sendAcknowledgement({ postId: Number(postId), profitCenter, contentUrl })
      enqueueSnackbar(<Translate id="acknowledgement_sent_response" />)
    })
  }
  // A missing choice goes before an error from an earlier attempt. The general sentence that
  // sending has failed is left out when the acknowledgement may have arrived after all, since it
  // could then be untrue; the error itself is still shown.
  const reason = isMissing ? (
    <Translate id="please_select_a_profit_center" />
  ) : (
    error && (
      <>
        {!mayHaveArrived && <Translate id="acknowledgement_error_response" />} {error}
      </>
    )
  )
  return (
    <BodyColumn>
      {running && <SavingToast message={<Translate id="sending_acknowledgement" />} />}
      <Input disabled label={<Translate id="content_title" />} value={decodeReferences(post?.content?.title ?? '')} />
      <WendrelProfitCenterAutoComplete
        userEmail={firstEmailOf(member)}
        onChange={([chosen]) => {
          // An emptied field yields no first entry, so the profit centre becomes undefined and
          // submit refuses again.
          setProfitCenter(chosen?.typeSpecificProps)
          // Emptying the field alone doesn't bring up the message; that waits for the next submit.
          if (chosen) setIsMissing(false)
        }}
      />
      <ModalButtons error={reason}>
        <Button width="fit-content" text={<Translate id="submit" />} loading={running} onClick={submit} />
      </ModalButtons>
    </BodyColumn>
  )
}
