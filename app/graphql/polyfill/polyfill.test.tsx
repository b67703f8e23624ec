import { ApolloClient, ApolloLink, gql, InMemoryCache, Observable, type TypedDocumentNode } from '@apollo/client'
import { ApolloProvider, useQuery } from '@apollo/client/react'
import { act, render, screen, waitFor } from '@testing-library/react'
import { StaticSettingsProvider } from 'kits/settings-theme/settingsIndex'
import { defaultTheme, ThemeProvider } from 'kits/settings-theme/themeIndex'
import { ToastProvider } from 'kits/toasts/toastIndex'
import type { ReactNode } from 'react'
import { expect, test } from 'vitest'
import { TranslationContextProvider } from '~/_translate/TranslationContext'
import { useLazyQuery } from './useLazyQuery'
import { useMutationWithOptimisticResponse } from './useMutationWithOptimisticResponse'

interface Post {
  __typename: 'Post'
  id: number
  liked: boolean
}
const GET_POST = gql`query GetPost($id: Int!) { getPost(id: $id) { id liked } }` as TypedDocumentNode<
  { getPost: Post },
  { id: number }
>
const post = (id: number, liked = false): Post => ({ __typename: 'Post', id, liked })

/** Posts that take the longer the lower their id; the third cannot be read, and nothing can be changed. */
const answer = (operation: ApolloLink.Operation) =>
  new Observable<ApolloLink.Result>((observer) => {
    const id = operation.variables.id as number
    setTimeout(() => {
      const path = operation.operationName === 'Like' ? ['likePost', 0] : undefined
      if (operation.operationName === 'Offline') return observer.error(new TypeError('Failed to fetch'))
      if (operation.operationName === 'Empty') {
        observer.next({ data: { likePost: null } })
        return observer.complete()
      }
      observer.next(
        operation.operationName !== 'GetPost' || id === 3
          ? { errors: [{ message: 'Refused', path }] }
          : { data: { getPost: post(id) } },
      )
      observer.complete()
    }, 40 / id)
  })

const settings = {
  app: { vapp_id: 1, app_name: '' },
  theme: defaultTheme,
  isAuthenticatedVersion: true,
  languageMap: {},
}

const draw = (element: ReactNode) => {
  const client = new ApolloClient({ cache: new InMemoryCache(), link: new ApolloLink(answer) })
  return render(
    <ApolloProvider client={client}>
      <ThemeProvider theme={defaultTheme}>
        <StaticSettingsProvider settings={settings}>
          <TranslationContextProvider>
            <ToastProvider>{element}</ToastProvider>
          </TranslationContextProvider>
        </StaticSettingsProvider>
      </ThemeProvider>
    </ApolloProvider>,
  )
}

let getPost: (run: { variables: { id: number } }) => Promise<{ getPost: Post }>
function Reader() {
  const [run, { loading, data }] = useLazyQuery(GET_POST)
  getPost = run
  return <p>{loading ? 'loading' : `post ${data?.getPost.id}`}</p>
}

test('each run of a lazy query gets its own answer, also after its caller has left', async () => {
  const { unmount } = draw(<Reader />)
  const runs = await act(() => Promise.allSettled([1, 2, 3, 2].map((id) => getPost({ variables: { id } }))))
  expect(runs.map((run) => (run.status === 'fulfilled' ? run.value.getPost.id : run.reason.message))).toEqual([
    1,
    2,
    'Refused',
    2,
  ])
  expect(screen.getByText('post 2')).toBeTruthy()

  const late = getPost({ variables: { id: 4 } })
  unmount()
  expect(await late).toEqual({ getPost: post(4) })
})

let like: () => Promise<{ data?: unknown }>
function Liker({ mutation }: { mutation: TypedDocumentNode<{ likePost: Post }, { id: number }> }) {
  const { data } = useQuery(GET_POST, { variables: { id: 1 } })
  const [run] = useMutationWithOptimisticResponse(mutation)
  like = () => run({ variables: { id: 1 }, optimisticResponse: { likePost: post(1, true) } })
  return <p>{data && (data.getPost.liked ? 'liked' : 'not liked')}</p>
}

const reverted = 'Your changes have been reverted.'
test.each([
  ['Like($id: Int!)', `An error occurred when trying to "likePost".${reverted}`],
  ['NoPath($id: Int!)', `An error occurred when trying to "NoPath".${reverted}`],
  ['Empty($id: Int!)', `An error occurred when trying to "Empty".${reverted}`],
  ['($id: Int!)', `An error occurred when trying to "modify content".${reverted}`],
  // nobody knows: it may be done
  ['Offline($id: Int!)', 'The server can’t be reached. Please check your connection and try again.'],
])('a change that fails is taken back, and the member is told: %s', async (text, told) => {
  draw(<Liker mutation={gql(`mutation ${text} { likePost(id: $id) { id liked } }`)} />)
  await screen.findByText('not liked')
  const liking = like()
  await screen.findByText('liked')
  expect((await act(() => liking)).data).toBeUndefined()
  await waitFor(() => expect(screen.getByText('not liked')).toBeTruthy())
  expect(screen.getByRole('alert').textContent).toBe(told)
})
