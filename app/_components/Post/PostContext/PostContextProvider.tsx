/*
 * Creates the store of one post and hands it to the elements below through PostContext. The store
 * is made once per mount; later props reach it through layout effects, which push loading state,
 * rights, the saved post, mode and privacy into it. In the other direction the component reads the
 * form id from the store, fetches that form and hands it back.
 */
import { askFields, HeldBack } from 'kits/react-tools/HeldBack'
import { useStore } from 'kits/react-tools/useStore'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { SavingToast } from 'kits/toasts/toastIndex'
import { type ReactNode, useEffect, useLayoutEffect, useState } from 'react'
import { useGetMyUserAdminLevel } from '~/_helpers/hooks/useGetMyUserAdminLevel'
import { useForm } from '~/graphql/hooks/forms/query/useForm'
import { useScormCompletedSubscription } from '~/graphql/hooks/posts/postsHooksIndex'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import { createPostStore } from './createPostStore'
import { PostContext } from './PostContext'
import type { ModeTypes, PreFilledPost, SavedPost } from './types'
import type { UnsentPost } from './unsentPost'
import { useLeaving } from './useLeaving'
import { usePostServices } from './usePostServices'

interface PostContextProviderProps {
  /** Another one is taken too. */
  mode: ModeTypes
  savedPost?: SavedPost | null
  preFilledPost?: PreFilledPost
  isPrivate?: boolean
  /** What its author wrote of it before the last session ended. */
  unsent?: UnsentPost
  /** Of the caller's read of the post. */
  loading?: boolean
  error?: unknown
  refetchPost?: (isAsked?: boolean) => unknown
  children?: ReactNode
}

/**
 * These two are shared constants because they serve as effect dependencies: a new function or
 * array per render would run those effects after each render.
 */
const nothing = () => {}
const noRooms: number[] = []

/** Everything below belongs to one post, which is written, edited or read. */
export function PostContextProvider({
  mode,
  savedPost = null,
  preFilledPost,
  isPrivate = false,
  unsent,
  loading = false,
  error,
  refetchPost = nothing,
  children,
}: PostContextProviderProps) {
  const roomsIdsAdminOf = useUser().data?.roomsIdsAdminOf ?? noRooms
  const { isAppAdmin, isSuperAdmin } = useGetMyUserAdminLevel()
  const privateFormId = useAppSettings().private_message_form_id

  // One set for the whole life of the component, shared by HeldBack below and by askFields in the
  // services.
  const [heldBack] = useState(() => new Set<() => unknown>())
  const services = usePostServices(() => askFields(heldBack))
  // The initializer runs on mount only. No effect passes on later values of unsent, preFilledPost
  // or privateFormId, so a different post needs a new mount, such as by a key. The services are
  // given as a function, so the store reads `services.current` when it needs it.
  const [post] = useState(() => {
    const rights = { roomsIdsAdminOf, isAppAdmin, isSuperAdmin }
    const start = { mode, savedPost, preFilledPost, isPrivate, privateFormId, rights }
    const store = createPostStore(start, () => services.current)
    if (unsent) store.get().takeUp(unsent)
    return store
  })

  // Layout effects run before the browser paints, so the screen doesn't show old values first.
  // React runs them in the order written here: the saved post is followed before the mode is set.
  useLayoutEffect(() => post.set({ loading, errorFetching: error, refetchPost }), [post, loading, error, refetchPost])
  useLayoutEffect(
    () => post.setRights({ roomsIdsAdminOf, isAppAdmin, isSuperAdmin }),
    [post, roomsIdsAdminOf, isAppAdmin, isSuperAdmin],
  )
  useLayoutEffect(() => post.follow(savedPost), [post, savedPost])
  useLayoutEffect(() => post.get().setMode(mode), [post, mode])
  // Calls the setter only on a difference, also on the first run after mounting.
  useLayoutEffect(() => {
    if (post.get().isPrivate !== isPrivate) post.get().setIsPrivate(isPrivate)
  }, [post, isPrivate])

  const formId = useStore(post, ({ formId }) => formId)
  // Pages stay open for days. Posts that open together share one request.
  const { data: form = null } = useForm({ formId: formId || undefined, fetchPolicy: 'cache-and-network' })
  // Receives null until the form has been read.
  useLayoutEffect(() => post.takeForm(form), [post, form])

  const { registerPostId } = useScormCompletedSubscription()
  // Depends on the id alone, so a newer version of the same post doesn't register again. What
  // registerPostId returns becomes the effect's cleanup.
  useEffect(() => registerPostId(savedPost?.id, refetchPost), [registerPostId, savedPost?.id, refetchPost])
  useLeaving(post)
  // While chapters are being saved, one open question makes this false and takes the toast away;
  // at zero it comes back.
  const isCovered = useStore(post, ({ isSavingChapters, openQuestions }) => isSavingChapters && !openQuestions)

  return (
    <HeldBack value={heldBack}>
      <PostContext value={post}>{children}</PostContext>
      {isCovered && <SavingToast />}
    </HeldBack>
  )
}
