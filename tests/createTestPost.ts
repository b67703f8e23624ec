import { createStore } from 'kits/react-tools/createStore'
import type { PostContextState } from '~/_components/Post/PostContext/PostContextState'
import { getInitialState, reducer } from '~/_components/Post/PostContext/reducer'
import type { SavedPost } from '~/_components/Post/PostContext/types'

type Given = Partial<Omit<PostContextState, 'saved'>> & { saved?: unknown }

/** A post whose elements are tested without a server: nothing is saved or validated by itself. */
export function createTestPost({ saved: given = null, ...rest }: Given = {}) {
  const saved = given as SavedPost | null
  const post = createStore({
    mode: 'add',
    state: getInitialState(saved),
    saved,
    lastSaved: saved,
    chosenEntities: {},
    formDefaults: {},
    validationErrors: [],
    isPrivate: false,
    isAdmin: false,
    dispatch: (action) => post.set({ state: reducer(post.get().state, action) }),
    setChosenEntities: (name, chosen) => post.set({ chosenEntities: { ...post.get().chosenEntities, [name]: chosen } }),
    setFormDefaults: (entries) => post.set({ formDefaults: { ...post.get().formDefaults, ...entries } }),
    ...rest,
  } as PostContextState)
  return post
}
