import { createStore } from 'kits/react-tools/createStore'
import type { PostContextState } from '~/_components/Post/PostContext/PostContextState'
import { getInitialState, reducer } from '~/_components/Post/PostContext/reducer'

/** A post for elements that are tested apart from its provider. `steps` says what became of it on the server's side. */
export function createPostStore(given: Partial<PostContextState> = {}) {
  const steps: string[] = []
  const note = (step: string) => steps.push(step)
  const post = createStore({
    mode: 'add',
    saved: null,
    state: getInitialState(given.saved ?? null),
    notifyPolicy: 'standard',
    unsavedChapters: [],
    saveChapters: async () => true,
    waitForFields: async () => {},
    dispatch: (action) => post.set({ state: reducer(post.get().state, action) }),
    detachFromSaved: () => {
      note('detach')
      post.set({ saved: null, state: { ...post.get().state, postId: null } })
    },
    refetchPost: () => note('refetch'),
    lookUp: async () => {},
    clashes: [],
    saveDraft: async () => {
      note('save')
      return true
    },
    drafts: {
      request: () => note('request'),
      flush: async () => true,
      alone: (work) => {
        note('alone')
        return work()
      },
      stop: () => void note('stop'),
    },
    ...given,
  } as PostContextState)
  return { post, steps }
}
