import type { ApolloClient, Reference } from '@apollo/client'
import type { newsletterDetailsFieldsFragment } from '~/graphql/gql/generated'
import { NEWSLETTER_DETAILS_FIELDS } from '~/graphql/gql/src/newsletters/fragments/newsletterDetailsFields'
import { GET_ALL_NEWSLETTERS } from '~/graphql/gql/src/newsletters/query/getAllNewsletters'
import { GET_ROOM_NEWSLETTERS } from '~/graphql/gql/src/newsletters/query/getRoomNewsletters'
import { readAnew } from '~/graphql/polyfill/readAnew'
import { settleInList } from '~/graphql/polyfill/settleInList'

const queries: unknown[] = [GET_ALL_NEWSLETTERS, GET_ROOM_NEWSLETTERS]

/**
 * After a newsletter was made, or changed. All lists have it at once where it belongs now, whether or not they can be read
 * anew: that happens to those that are shown, and to the others when they are opened.
 *
 * Returns the newsletter as the cache has decoded it.
 */
export function tellLists(client: ApolloClient, newsletter: newsletterDetailsFieldsFragment) {
  const { cache } = client
  const id = cache.identify(newsletter)!
  const homes = [
    'getAllNewsletters',
    ...(newsletter.roomAssociated ?? []).map((room) => `getRoomNewsletters({"roomId":${room.id}})`),
  ]
  const settle = (list: readonly Reference[], { storeFieldName }: { storeFieldName: string }) =>
    settleInList(list, id, homes.includes(storeFieldName))
  cache.modify({ fields: { getAllNewsletters: settle, getRoomNewsletters: settle } })
  for (const { options } of client.getObservableQueries('active'))
    if (queries.includes(options.query))
      readAnew(client, { query: options.query, variables: options.variables }).catch(() => {})
  return cache.readFragment({ id, fragment: NEWSLETTER_DETAILS_FIELDS, fragmentName: 'newsletterDetailsFields' })!
}
