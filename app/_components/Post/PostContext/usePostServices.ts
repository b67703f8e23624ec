/*
 * Gathers the requests and checks that a post in the making needs into one `PostServices` object.
 * Drafts are created and updated through different mutations for private and other posts, and what
 * those mutations answer passes through `readAnsweredPost` before it is returned. Posts, forms and
 * data sets are read through separate calls, and `readPost` also serves the search for the newest
 * draft. The rest tells the store whether the screen has gone, which elements are hidden from the
 * user, and how missing fields are worded.
 */
import { useApolloClient } from '@apollo/client/react'
import { useIsGone } from 'kits/react-tools/useIsGone'
import { useLatest } from 'kits/react-tools/useLatest'
import { useShowReleased } from '~/_components/Post/useShowReleased'
import { isHiddenFrom } from '~/_components/ShowHide/ShowHideWrapperViewMode'
import { useTranslation } from '~/_translate/TranslationContext'
import { secondTry } from '~/graphql/client/secondTryLink'
import { GET_DATA_SET } from '~/graphql/gql/src/forms/query/getDataSet'
import { GET_POST } from '~/graphql/gql/src/posts/query/getPost'
import { GET_POST_LIST } from '~/graphql/gql/src/posts/query/getPostList'
import { useLazyForm } from '~/graphql/hooks/forms/query/useLazyForm'
import { useCreatePostDraft } from '~/graphql/hooks/posts/mutations/useCreatePostDraft'
import { useCreatePrivatePostDraft } from '~/graphql/hooks/posts/mutations/useCreatePrivatePostDraft'
import { useUpdatePostDraft } from '~/graphql/hooks/posts/mutations/useUpdatePostDraft'
import { useUpdatePrivatePostDraft } from '~/graphql/hooks/posts/mutations/useUpdatePrivatePostDraft'
import { usePostListRefetchContext } from '~/graphql/hooks/posts/PostListRefetchContext'
import { postListInput, postListKey } from '~/graphql/hooks/posts/query/usePostList'
import { useReadAnsweredPost } from '~/graphql/hooks/posts/query/useReadAnsweredPost'
import { useShowHideSettings } from '~/graphql/hooks/settings/query/useShowHideSetting'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import { readAnew } from '~/graphql/polyfill/readAnew'
import { untilHeard } from '~/graphql/polyfill/untilHeard'
import type { PostServices } from './createPostStore'

/** What a post that is being written asks of the server. */
export function usePostServices(collect: () => unknown[]) {
  const client = useApolloClient()
  const readAnsweredPost = useReadAnsweredPost()
  const { createPostDraft } = useCreatePostDraft()
  const { createPrivatePostDraft } = useCreatePrivatePostDraft()
  const { updatePostDraft } = useUpdatePostDraft()
  const { updatePrivatePostDraft } = useUpdatePrivatePostDraft()
  // With `network-only` Apollo asks the server even where the form is already in its cache.
  const { getForm } = useLazyForm('network-only')
  const lists = usePostListRefetchContext()
  const { data: rules } = useShowHideSettings()
  const { data: user } = useUser()
  const { translate } = useTranslation()
  const showReleased = useShowReleased()
  const isGone = useIsGone()

  // With `isRepeated` the request goes out without the `secondTry` context; by default it carries
  // it.
  const readPost = async (postId: number, { isRepeated = false } = {}) => {
    const context = isRepeated ? undefined : secondTry
    const ask = () => readAnew(client, { query: GET_POST, variables: { postId }, context })
    const { data } = await untilHeard(ask) // all saves wait for it
    // An answer without a post becomes null, so callers have one empty value to check.
    return data?.getPost ?? null
  }

  // The object is built anew at each render, so `user`, `rules` and `translate` in it are those of
  // that render.
  return useLatest<PostServices>({
    collect,
    async createDraft({ isPrivate, state }, { content }, options) {
      // Recipients and `eventPostId` go with a private draft alone, `folderId` with the other
      // kind. Missing recipients become empty lists.
      const { folderId, recipientUserIds = [], recipientEmails = [], eventPostId } = state
      if (isPrivate) {
        const draft = { recipientUserIds, recipientEmails, content, eventPostId }
        return readAnsweredPost((await createPrivatePostDraft(draft, options)).data?.createPrivatePostDraft)
      }
      return readAnsweredPost((await createPostDraft({ folderId, content }, options)).data?.createPostDraft)
    },
    // Marks the list of drafts as outdated, under the same key that is used after a draft is
    // deleted. Where no list context is around, nothing happens.
    noteNewDraft: () =>
      lists?.setShouldRefetchPostList([{ key: postListKey({ type: 'drafts' }), shouldRefetch: true }]),
    // Needs a saved draft: `saved` is read without a check. `changes` is spread after `postId`, so
    // it must not bring a `postId` of its own.
    async updateDraft({ saved, notifyPolicy }, changes, options) {
      const draft = { postId: saved!.id, ...changes }
      if (saved!.isPrivate)
        return readAnsweredPost((await updatePrivatePostDraft(draft, options)).data?.updatePrivatePostDraft)
      // `notifyPolicy` comes from the post and stands last, so it wins over one in `changes`.
      // Private drafts are sent without it.
      return readAnsweredPost((await updatePostDraft({ ...draft, notifyPolicy }, options)).data?.updatePostDraft)
    },
    readPost,
    async readNewestDraft() {
      // `pageSize` stands after the spread to replace whatever size the usual input has. One entry
      // is enough, as the first is taken for the newest.
      const input = { ...postListInput({ type: 'drafts' }), pageSize: 1 }
      const question = { query: GET_POST_LIST, variables: { input } }
      // `no-cache` keeps this page of one entry out of Apollo's cache.
      const { data } = await untilHeard(() => readAnew(client, { ...question, fetchPolicy: 'no-cache' }))
      const newest = data?.getPostList?.postList?.[0]
      // The list gives just the id; the post itself takes a second request. Without drafts the
      // result is null.
      return newest ? readPost(newest.id) : null
    },
    readForm: async (formId) => (await getForm({ formId })).getForm,
    async countDataSet(dataSetId) {
      const question = { query: GET_DATA_SET, variables: { dataSetId }, context: secondTry }
      // Three results must be kept apart: undefined when the request failed, 0 when the answer
      // holds no data set, and otherwise its count, such as 12 for a set of 12.
      const answer = await readAnew(client, question).catch(() => undefined) // maybe it is open to administrators alone
      return answer && (answer.data?.getDataSet ? answer.data.getDataSet.totalDataCount : 0)
    },
    // Read at the time of the call, so work that began before the screen went still learns of it.
    isGone: () => isGone.current,
    async showReleased(released, post) {
      // Whoever has left the screen in the meantime isn't led to the released post.
      if (!isGone.current) await showReleased(released, post)
    },
    missingTexts: {
      title: translate('title', { _: 'Title' }),
      // The field's name fills the placeholder: "Title" gives "Title is required" in the default
      // text.
      isRequired: (field) => translate('field_is_required', { _: '%{field} is required', field }),
      isLeftOut: translate('publish_without_field', { _: 'Publish again to go on as it is' }),
      tell: ({ id, defaultText, extraProps }) => translate(id, { _: defaultText, ...extraProps }),
    },
    // Until the user is known, nothing counts as hidden.
    isHidden: (elementId) => !!user && isHiddenFrom(user, rules?.[elementId]),
  })
}
