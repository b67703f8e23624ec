/*
 * Reads a draft from the server, past the cache, and hands it to the post editor. `draft` carries
 * the state: undefined while reading, null when there is nothing to go on with, otherwise the post
 * to edit. What an earlier session left unsent for this post is looked up once, when the component
 * mounts. Its start stands in for the draft if that is closed or its reading refused, and its name
 * goes along to the editor.
 */
import { Button } from 'kits/buttons/buttonIndex'
import { Loader } from 'kits/loaders/loaderIndex'
import { expectParcel } from 'kits/session-native/luggage'
import { ErrorMessageBox } from 'kits/settings-theme/ErrorMessageBox'
import { styled } from 'kits/settings-theme/themeIndex'
import { useCallback, useEffect, useState } from 'react'
import { usePreparedEditor } from '~/_components/FormElements/RichTextEditor/CustomEditor'
import { isOpenDraft } from '~/_components/Post/PostContext/draftStates'
import type { SavedPost } from '~/_components/Post/PostContext/types'
import { findLeftPosts } from '~/_components/Post/PostContext/unsentPost'
import { PostType } from '~/_components/Post/PostType'
import { Translate } from '~/_translate/Translate'
import { isReadRefused } from '~/graphql/client/failurePhrase'
import { useLazyPost } from '~/graphql/hooks/posts/query/useLazyPost'
import { useRetryOnReturn } from '~/graphql/polyfill/useRetryOnReturn'
import AddPost from './AddPost'

const Failure = styled('div')({ display: 'grid', gap: '1rem', padding: '3rem 1rem 1rem' })

/** Goes on with a draft as the server has it now: another device may have written since. */
export default function DraftPost({ postId }: { postId: number }) {
  const { getPost, error } = useLazyPost('network-only')
  /** Null: it could not be read. */
  const [draft, setDraft] = useState<SavedPost | null>()
  const [isGone, setIsGone] = useState(false)
  /** What the last session left of it. */
  const [left] = useState(() => findLeftPosts().findLast(({ unsent }) => unsent.postId === postId))
  useEffect(() => (left ? expectParcel(left.name) : undefined), [left])
  usePreparedEditor()

  const read = useCallback(async () => {
    // Brings the loader back, so that a retry doesn't leave the old failure on the page meanwhile.
    setDraft(undefined)
    /** The editor finds out by itself what has become of it. */
    const asLeft = left?.unsent.start
    try {
      const post = (await getPost({ postId })).getPost
      const isOpen = isOpenDraft(post)
      setIsGone(!isOpen)
      // A closed draft is still opened if something was left of it; otherwise null shows the
      // message that `isGone` picks.
      setDraft(isOpen ? post : (asLeft ?? null))
    } catch (failure) {
      // Only a refused read falls back on what was left. After any other failure the draft may
      // still be there, so null offers another try.
      setDraft((isReadRefused(failure) && asLeft) || null)
    }
  }, [getPost, postId, left])
  useEffect(() => void read(), [read])
  // Armed only after a failed read: a draft that was read and found closed is null too, but comes
  // without an error.
  useRetryOnReturn(draft === null && error, read)

  if (draft) {
    const type = draft.isPrivate ? PostType.Private : PostType.Regular
    // The key gives another post a fresh editor instead of one that still holds the state of the
    // last.
    return <AddPost key={postId} preFilledPost={draft} type={type} leftName={left?.name} hideTabs />
  }
  if (draft === undefined) return <Loader size={40} text={<Translate id="loading_draft" />} />
  return (
    <Failure>
      <ErrorMessageBox>
        {isGone ? (
          <Translate id="draft_is_gone" defaultText="This is no longer a draft. It was published or deleted." />
        ) : (
          <Translate id="draft_not_loaded" defaultText="The draft could not be loaded." />
        )}
      </ErrorMessageBox>
      <Button tertiary withBorder width="fit-content" text={<Translate id="try_again" />} onClick={read} />
    </Failure>
  )
}
