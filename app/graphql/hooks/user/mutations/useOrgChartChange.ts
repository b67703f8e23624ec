import type { TypedDocumentNode } from '@apollo/client'
import type { UpdateOrgChartUserInput } from '~/graphql/gql/generated'
import { GET_USER_ORG_CHARTS } from '~/graphql/gql/src/users/query/getUserOrgCharts'
import { readAnew } from '~/graphql/polyfill/readAnew'
import { untilAnswered } from '~/graphql/polyfill/untilAnswered'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'

/** A change between a member and a manager. It is done when the charts of both show it. */
export const useOrgChartChange = <Data>(document: TypedDocumentNode<Data, { input: UpdateOrgChartUserInput }>) =>
  useChange(async (client, input: UpdateOrgChartUserInput) => {
    const answer = await sendChange(client, document, { input })
    const read = (userId: number) =>
      untilAnswered(() => readAnew(client, { query: GET_USER_ORG_CHARTS, variables: { userId } }))
    await Promise.all([read(input.userId), read(input.managerUserId)])
    return answer
  })
