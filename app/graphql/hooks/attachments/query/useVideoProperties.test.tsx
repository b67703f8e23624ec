/*
 * Checks that `useVideoProperties` shows what other answers tell of a film. Both tests let a query
 * that isn't about the film itself, a post or a chat, bring the news, and wait for the hook to
 * show it.
 */
import { act, screen } from '@testing-library/react'
import { isAttachment } from 'tenant/src/data/attachments'
import { addChatMessage } from 'tenant/src/resolvers/chat/chats'
import { createTenant } from 'tenant/src/tenant'
import { renderHookWithTenant } from 'tests/renderHookWithTenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { GET_ATTACHMENT } from '~/graphql/gql/src/attachment/query/getAttachment'
import { GET_POST } from '~/graphql/gql/src/posts/query/getPost'
import { useChatRoom } from '~/graphql/hooks/chat/useChatRoom'
import { useVideoProperties } from './useVideoProperties'

const VOYAGE = 20
/**
 * The copy passed in has no subtitles, so "en,de" can only come from the film's record in the
 * cache.
 */
const Captions = () =>
  useVideoProperties(VOYAGE, { subtitles: [] })
    .subtitles?.map(({ type }) => type)
    .join()

test('a post that is read brings what is new about the films in its fields', async () => {
  const { client } = renderWithTenant(<Captions />)
  await client.query({ query: GET_POST, variables: { postId: 96 } })
  await screen.findByText('en,de')
})

test('so does a chat', async () => {
  const tenant = createTenant()
  // Takes the film as it stands in some post's form fields, where values may be single or lists.
  const file = tenant.data.posts
    .flatMap(({ content }) => Object.values(content.form).flatMap(({ value }) => value))
    .find((value) => isAttachment(value) && value.id === VOYAGE)
  addChatMessage(tenant, tenant.data.chats[0]!, { userId: 2, uuid: 'film', attachments: [file as never] })
  const { client, latest } = renderHookWithTenant(
    () => ({ chat: useChatRoom(tenant.data.chats[0]!.id), ...useVideoProperties(VOYAGE) }),
    { tenant },
  )
  // The client first has to learn that the film is processing. The tenant's film then changes
  // without a notice, so the final false has to come from opening the chat.
  const film = tenant.data.films.get(VOYAGE)!
  film.processing = true
  await act(() => client.query({ query: GET_ATTACHMENT, variables: { attachmentId: VOYAGE } }))
  await expect.poll(() => latest().processing).toBe(true)
  film.processing = false
  await act(() => latest().chat.open())
  await expect.poll(() => latest().processing).toBe(false)
})
