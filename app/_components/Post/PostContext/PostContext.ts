import { createStore, type Store } from 'kits/react-tools/createStore'
import { useStore } from 'kits/react-tools/useStore'
import { createContext, useContext } from 'react'
import type { PostContextState } from './PostContextState'
import { DEFAULT_INITIAL_STATE } from './reducer'

const warn = () => console.warn('You need to enclose your Component with PostContextProvider')

/** What elements find that are shown without a post, such as in a profile. */
const noPost = createStore({
  mode: 'add',
  state: DEFAULT_INITIAL_STATE,
  saved: null,
  isPostEdited: false,
  loading: false,
  unsavedChapters: [],
  addUnsavedChapters: () => () => {},
  askUncovered: async (ask: () => unknown) => ask(),
  validationErrors: [],
  recurringEvent: { isRecurring: false, isLeading: false, isSplit: false, isProcessing: false },
  dispatch: warn,
  setMode: warn,
  setEventEditMode: warn,
  async validatePost() {
    warn()
    return false
  },
} as unknown as PostContextState)

export const PostContext = createContext<Store<PostContextState>>(noPost)

const everything = (post: PostContextState) => post

/**
 * The post that everything below belongs to. A reader that takes a part of it is drawn anew only when that part changes;
 * whoever stands beside a field that is typed in takes no more than it needs.
 */
export function usePostContextState(): PostContextState
export function usePostContextState<Part>(select: (post: PostContextState) => Part): Part
export function usePostContextState(select: (post: PostContextState) => unknown = everything) {
  return useStore(useContext(PostContext), select)
}

/** For handlers: the post as it is at the moment of asking. Draws nothing. */
export const usePostContextStore = () => useContext(PostContext)
