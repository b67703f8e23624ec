import { useApolloClient } from '@apollo/client/react'
import { useLatest } from 'kits/react-tools/useLatest'
import { isHiddenFrom } from '~/_components/ShowHide/ShowHideWrapperViewMode'
import { useTranslation } from '~/_translate/TranslationContext'
import type { postDetailsFieldsFragment } from '~/graphql/gql/generated'
import { POST_DETAILS_FIELDS } from '~/graphql/gql/src/posts/fragments/postDetailsFields'
import { GET_POST } from '~/graphql/gql/src/posts/query/getPost'
import { useLazyForm } from '~/graphql/hooks/forms/query/useLazyForm'
import { useCreatePostDraft } from '~/graphql/hooks/posts/mutations/useCreatePostDraft'
import { useCreatePrivatePostDraft } from '~/graphql/hooks/posts/mutations/useCreatePrivatePostDraft'
import { useUpdatePostDraft } from '~/graphql/hooks/posts/mutations/useUpdatePostDraft'
import { useUpdatePrivatePostDraft } from '~/graphql/hooks/posts/mutations/useUpdatePrivatePostDraft'
import { usePostListRefetchContext } from '~/graphql/hooks/posts/PostListRefetchContext'
import { postListKey } from '~/graphql/hooks/posts/query/usePostList'
import { useShowHideSettings } from '~/graphql/hooks/settings/query/useShowHideSetting'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import type { PostServices } from './createPostStore'

/** What a post that is being written asks of the server. */
export function usePostServices(collect: () => void) {
  const { cache, query } = useApolloClient()
  const { createPostDraft } = useCreatePostDraft()
  const { createPrivatePostDraft } = useCreatePrivatePostDraft()
  const { updatePostDraft } = useUpdatePostDraft()
  const { updatePrivatePostDraft } = useUpdatePrivatePostDraft()
  const { getForm } = useLazyForm('network-only')
  const lists = usePostListRefetchContext()
  const { data: rules } = useShowHideSettings()
  const { data: user } = useUser()
  const { translate } = useTranslation()

  /** The answer of a change is as the server wrote it; the cache has decoded it. */
  const decode = (post: postDetailsFieldsFragment | null | undefined) =>
    (post &&
      cache.readFragment({
        id: cache.identify(post),
        fragment: POST_DETAILS_FIELDS,
        fragmentName: 'postDetailsFields',
      })) ??
    null

  return useLatest<PostServices>({
    collect,
    async createDraft({ isPrivate, state, getSentContent }, options) {
      const { folderId, recipientUserIds = [], recipientEmails = [], eventPostId } = state
      const content = getSentContent()
      if (isPrivate) {
        const draft = { recipientUserIds, recipientEmails, content, eventPostId }
        return decode((await createPrivatePostDraft(draft, options)).data?.createPrivatePostDraft)
      }
      const { data } = await createPostDraft({ folderId, content }, options)
      lists?.setShouldRefetchPostList([{ key: postListKey({ type: 'drafts' }), shouldRefetch: true }])
      return decode(data?.createPostDraft)
    },
    async updateDraft({ saved, state, getSentContent, notifyPolicy }, options) {
      const { folderId, roomId, recipientUserIds, recipientEmails, eventPostId } = state
      const draft = { postId: saved!.id, content: getSentContent() }
      if (saved!.isPrivate) {
        const { data } = await updatePrivatePostDraft(
          { ...draft, recipientUserIds, recipientEmails, eventPostId },
          options,
        )
        return decode(data?.updatePrivatePostDraft)
      }
      // A room without a folder is a choice that isn't made yet.
      const place = folderId ? { folderId, roomId } : {}
      return decode((await updatePostDraft({ ...draft, ...place, notifyPolicy }, options)).data?.updatePostDraft)
    },
    async readPost(postId) {
      const { data } = await query({ query: GET_POST, variables: { postId }, fetchPolicy: 'network-only' })
      return data?.getPost ?? null
    },
    readForm: async (formId) => (await getForm({ formId })).getForm,
    missingTexts: {
      title: translate('title', { _: 'Title' }),
      isRequired: (field) => translate('field_is_required', { _: '%{field} is required', field }),
    },
    isHidden: (elementId) => !!user && isHiddenFrom(user, rules?.[elementId]),
  })
}
