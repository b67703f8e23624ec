/*
 * Creates a newsletter and enters it in the cached lists. The input is put into the server's form
 * once, and that form serves the creation as well as the update that `createOnce` may run on a
 * newsletter with a known id. Whichever answer comes back goes through `tellLists`, so callers get
 * the newsletter as the cache decoded it.
 */
import { isEqual } from 'es-toolkit'
import { useGetMyUserAdminLevel } from '~/_helpers/hooks/useGetMyUserAdminLevel'
import type { CreateNewsletterInput } from '~/graphql/gql/generated'
import { CREATE_NEWSLETTER } from '~/graphql/gql/src/newsletters/mutation/createNewsletter'
import { UPDATE_NEWSLETTER } from '~/graphql/gql/src/newsletters/mutation/updateNewsletter'
import { GET_ALL_NEWSLETTERS } from '~/graphql/gql/src/newsletters/query/getAllNewsletters'
import { GET_ROOM_NEWSLETTERS } from '~/graphql/gql/src/newsletters/query/getRoomNewsletters'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { readFresh, readList, useCreateOnce } from '~/graphql/polyfill/useCreateOnce'
import type { NewsletterDetails } from '../NewsletterDetails'
import { tellLists } from './tellLists'
import { useNewsletterInput } from './useNewsletterInput'

const readAll = readList(GET_ALL_NEWSLETTERS)
/** Owners of rooms have no others. */
const readOfRoom = readList(GET_ROOM_NEWSLETTERS, ({ roomIds }: CreateNewsletterInput) => ({ roomId: roomIds![0]! }))

/**
 * Rooms are compared as sets, so that order and repetition don't matter: rooms 8 and 5 match a
 * sent [5, 8], but 5 alone does not.
 */
const holds = ({ subjectText, roomAssociated }: NewsletterDetails, sent: CreateNewsletterInput) =>
  subjectText === sent.subjectText && isEqual(new Set(roomAssociated?.map(({ id }) => id)), new Set(sent.roomIds))

export function useCreateNewsletter() {
  const toInput = useNewsletterInput()
  const { isAppAdmin } = useGetMyUserAdminLevel()
  // Without administrator rights the list of the first room is the one to look in, so `roomIds`
  // must not be empty then.
  const createOnce = useCreateOnce(readFresh(isAppAdmin ? readAll : readOfRoom), holds)
  const [createNewsletter, state] = useChange(async (client, newsletter: CreateNewsletterInput) => {
    const input = toInput(newsletter)
    const created = await createOnce(
      newsletter,
      () => sendChange(client, CREATE_NEWSLETTER, { input }),
      ({ id: newsletterId }) => sendChange(client, UPDATE_NEWSLETTER, { input: { newsletterId, ...input } }),
    )
    return tellLists(client, created)
  })
  return { createNewsletter, ...state }
}
