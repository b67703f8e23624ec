import { screen } from '@testing-library/react'
import { renderWithTenant } from 'tests/renderWithTenant'
import { test } from 'vitest'
import { GET_POST } from '~/graphql/gql/src/posts/query/getPost'
import { useVideoProperties } from './useVideoProperties'

const VOYAGE = 20
const Captions = () =>
  useVideoProperties(VOYAGE, { subtitles: [] })
    .subtitles?.map(({ type }) => type)
    .join()

test('a post that is read brings what is new about the films in its fields', async () => {
  const { client } = renderWithTenant(<Captions />)
  await client.query({ query: GET_POST, variables: { postId: 96 } })
  await screen.findByText('en,de')
})
