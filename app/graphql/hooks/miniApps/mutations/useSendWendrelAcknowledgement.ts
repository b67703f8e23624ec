import type { ApolloClient } from '@apollo/client'
import { pick } from 'es-toolkit'
import { firstEmailOf } from '~/_helpers/firstEmailOf'
import { PhraseError } from '~/_translate/PhraseError'
import { createRefusal, isRefusal } from '~/graphql/client/failurePhrase'
import { GET_FORM } from '~/graphql/gql/src/forms/query/getForm'
import { SEND_WENDREL_ACKNOWLEDGEMENT } from '~/graphql/gql/src/miniApps/mutation/sendWendrelAcknowledgement'
import { GET_POST } from '~/graphql/gql/src/posts/query/getPost'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import { anyAnswer, sendChange, useChange } from '~/graphql/polyfill/useChange'
import type { ProfitCenter } from '../query/useWendrelProfitCenters'

/** Servers store each one that comes, and nobody can look whether it has. */
const mayHaveArrived = new PhraseError(
  'acknowledgement_may_have_arrived',
  'No answer has come, but your acknowledgement may have arrived. If you submit it again, it may count twice.',
)

/** The names of the fields in which a form keeps what only programs read. */
async function readMetadataFields(client: ApolloClient, formId?: number) {
  if (!formId) return []
  const { data } = await client.query({ query: GET_FORM, variables: { formId } })
  if (!data?.getForm) throw createRefusal()
  return (data.getForm.fields ?? []).flatMap(({ name, type }) => (type === 'metadata' && name ? name : []))
}

interface Acknowledgement {
  postId: number
  profitCenter: ProfitCenter
  /** Where the member has read the post. */
  contentUrl: string
}

/** Tells that the member has read a post, on behalf of a profit centre. Post and form are read where they aren't known. */
export function useSendWendrelAcknowledgement() {
  const { data: member } = useUser()
  const [sendAcknowledgement, state] = useChange(
    async (client, { postId, profitCenter, contentUrl }: Acknowledgement) => {
      const { data } = await client.query({ query: GET_POST, variables: { postId } })
      const post = data?.getPost
      if (!post || !member) throw createRefusal()
      const input = {
        email: firstEmailOf(member),
        userId: member.id,
        folder: post.folder?.name || 'safe',
        contentTitle: post.content?.title,
        contentUrl,
        hashtags: post.content?.tags ?? [],
        postId,
        profitCenter: pick(profitCenter, ['id', 'name', 'segmentCategory', 'segment']),
        metadataFields: await readMetadataFields(client, post.form?.id),
      }
      try {
        return await sendChange(client, anyAnswer(SEND_WENDREL_ACKNOWLEDGEMENT), { input })
      } catch (failure) {
        throw isRefusal(failure) ? failure : mayHaveArrived
      }
    },
  )
  return { sendAcknowledgement, mayHaveArrived: state.error === mayHaveArrived, ...state }
}
