import type { ApolloCache } from '@apollo/client'
import type { GetClientSettingsQuery } from '~/graphql/gql/generated'
import { GET_USER } from '~/graphql/gql/src/users/query/getUser'
import { GET_USER_CLIENT_SETTING } from '~/graphql/gql/src/users/query/getUserClientSetting'

type ClientSettings = NonNullable<GetClientSettingsQuery['getUserClientSettings']>

/** Who has never set anything may have no settings at all, and so no id of them. */
const nothingSet: ClientSettings = {
  __typename: 'UserClientSettings',
  id: -1,
  tutorials: null,
  rooms: null,
  homefeedList: null,
  termsAndConditionsAccepted: null,
  redesignTutorials: null,
}

/** Shows a change of a member's client settings, also where it is the first; without an id, of the signed-in member's. */
export function showClientSettings(cache: ApolloCache, change: Partial<ClientSettings>, userId?: number) {
  const me = cache.readQuery({ query: GET_USER })?.getMySettings?.id
  const ids = userId === undefined || userId === me ? [undefined, me] : [userId] // one's own are asked for either way
  const questions = ids.map((userId) => ({ query: GET_USER_CLIENT_SETTING, variables: { userId } }))
  const asked = questions.filter((question) => cache.readQuery(question))
  const held = asked.map((question) => cache.readQuery(question)?.getUserClientSettings).find(Boolean)
  for (const question of asked)
    cache.writeQuery({ ...question, data: { getUserClientSettings: { ...nothingSet, ...held, ...change } } })
}
