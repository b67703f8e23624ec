import type { ApolloClient } from '@apollo/client'
import { pick } from 'es-toolkit'
import { firstEmailOf } from '~/_helpers/firstEmailOf'
import { createRefusal } from '~/graphql/client/failurePhrase'
import { GET_FORM } from '~/graphql/gql/src/forms/query/getForm'
import { SEND_WENDREL_ACKNOWLEDGEMENT } from '~/graphql/gql/src/miniApps/mutation/sendWendrelAcknowledgement'
import { GET_POST } from '~/graphql/gql/src/posts/query/getPost'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import { anyAnswer, sendChange, useChange } from '~/graphql/polyfill/useChange'
import type { ProfitCenter } from '../query/useWendrelProfitCenters'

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
      return sendChange(client, anyAnswer(SEND_WENDREL_ACKNOWLEDGEMENT), {
        input: {
          email: firstEmailOf(member),
          userId: member.id,
          folder: post.folder?.name || 'safe',
          contentTitle: post.content?.title,
          contentUrl,
          hashtags: post.content?.tags ?? [],
          postId,
          profitCenter: pick(profitCenter, ['id', 'name', 'segmentCategory', 'segment']),
          metadataFields: await readMetadataFields(client, post.form?.id),
        },
      })
    },
  )
  return { sendAcknowledgement, ...state }
}
