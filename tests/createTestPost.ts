import { createPostStore } from '~/_components/Post/PostContext/createPostStore'
import type { ModeTypes, SavedPost } from '~/_components/Post/PostContext/types'
import type { FormDetails } from '~/graphql/hooks/forms/query/useForm'

interface Given {
  mode?: ModeTypes
  /** Only what the test is about. */
  saved?: object
  form?: object
}

/** A post whose elements are tested without a server. */
export function createTestPost({ mode = 'add', saved, form }: Given = {}) {
  const savedPost = (saved && { id: 1, ...saved }) as SavedPost | undefined
  const post = createPostStore(
    { mode, savedPost, isPrivate: false, rights: { roomsIdsAdminOf: [], isAppAdmin: false, isSuperAdmin: false } },
    () => ({
      createDraft: async () => null,
      updateDraft: async () => null,
      noteNewDraft() {},
      readPost: async () => null,
      readNewestDraft: async () => null,
      readForm: async () => (form as FormDetails | undefined) ?? null,
      countDataSet: async () => null,
      missingTexts: {
        title: 'Title',
        isRequired: (field) => `${field} is required`,
        isLeftOut: 'Publish again',
        tell: ({ id }) => id,
      },
      isHidden: () => false,
      collect: () => [],
      isGone: () => false,
      showReleased: async () => {},
    }),
  )
  void post.get().drafts.stop()
  return post
}
