import { difference, noop } from 'es-toolkit'
import { withTimeout } from 'es-toolkit/promise'
import type { Store } from 'kits/react-tools/createStore'
import { useLatest } from 'kits/react-tools/useLatest'
import { useFailureText } from 'kits/settings-theme/failureText'
import { useErrorSnackbar } from 'kits/toasts/toastIndex'
import { useCallback, useEffect, useRef } from 'react'
import { useRefusalText } from '~/_components/DraftSaving/useRefusalText'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { notPublishedToast } from '~/_components/Post/NotPublished'
import { useReleasedQuestion } from '~/_components/Post/useReleasedQuestion'
import { useShowReleased } from '~/_components/Post/useShowReleased'
import { Translate } from '~/_translate/Translate'
import { useTranslation } from '~/_translate/TranslationContext'
import { useTranslate } from '~/_translate/useTranslate'
import { inDoubt } from '~/graphql/client/failurePhrase'
import { useDrawerContext } from '~/navigation/DrawerContext'
import { chaptersNotSaved } from './chaptersNotSaved'
import type { createPostStore } from './createPostStore'
import { isOpenDraft, isReleased, lacksDraft } from './draftStates'
import type { PostContextState } from './PostContextState'
import { findReleased } from './release'
import { useDeleteDraft } from './useDeleteDraft'

const ID = 'post-draft'
const keepNew = { id: 'keep_new_draft', defaultText: 'Keep a new draft' }

/** How long something else waits for the post to be saved, in ms: on a slow line a save is under way, and the last one follows. */
const PATIENCE = 10_000
/** How long it waits to hear whether the draft is still there, in ms. Without an answer it is: the last save was confirmed. */
const LOOK_PATIENCE = 3000

/** A draft, or words that have none yet. */
function isUnfinished(post: Pick<Store<PostContextState>, 'get'>) {
  const { drafts } = post.get()
  if (drafts.isStopped) return false
  drafts.collect() // fields may hold back what was typed last
  return isOpenDraft(post.get().saved) || lacksDraft(post.get())
}

/** Saves what is written in the drawer before it shows something else, and asks only if that fails. */
function useQuestionBeforeLeaving() {
  const { openModal } = useModal()
  return (reason: string) =>
    new Promise<boolean>((resolve) => {
      openModal(
        ModalTypes.confirmAction,
        { permanent: true, hideCloseButton: true, onTop: true },
        {
          message: (
            <>
              <p>{reason}</p>
              <Translate id="leave_unsaved_post" defaultText="If you go on, what you wrote last is lost." />
            </>
          ),
          confirmButtonText: <Translate id="leave_post" defaultText="Leave it" />,
          confirmAction: () => resolve(true),
          cancelAction: () => resolve(false),
        },
      )
    })
}

/**
 * For the drawer in which the post is written: it asks before it closes over an unfinished post, and saves it before it
 * shows something else.
 */
export function useAddOnDraftCloseConfirmModal(post: Pick<ReturnType<typeof createPostStore>, 'get' | 'readAgain'>) {
  const drawers = useDrawerContext()
  const { openModal } = useModal()
  const deleteDraft = useDeleteDraft(post)
  const showReleased = useShowReleased()
  const { enqueueError } = useErrorSnackbar()
  const { askAboutWords } = useReleasedQuestion(post, keepNew)
  const askWhetherToLeave = useQuestionBeforeLeaving()
  const uploadsPending = useTranslate({ id: 'pending_comment_uploads_error' })
  const noPlace = useTranslate({
    id: 'draft_needs_folder',
    defaultText: 'Choose a room and a folder first: the draft is kept there.',
  })
  const notSaved = useTranslate({ id: 'error_saving_draft' })
  const chaptersUnsaved = useTranslate(chaptersNotSaved)
  const refusalText = useRefusalText()
  const failureText = useFailureText()
  const notKnown = useTranslate(inDoubt)
  const { translate } = useTranslation()

  /** Somebody may have deleted the draft since it was saved, be it with its room. */
  const look = () => withTimeout(() => post.readAgain().catch(lookAlone), LOOK_PATIENCE).catch(() => {})
  const lookAlone = () => post.get().drafts.alone(post.get().lookUp) // a refusal is an answer, too

  const toldOf = useRef<readonly string[]>([])
  /** No draft keeps what stands in fields that its form doesn't have. Whoever was told may go on. */
  function findUnkept() {
    const { form, removedFields } = post.get()
    if (!difference(removedFields, toldOf.current).length) return undefined
    toldOf.current = removedFields
    const names = form?.fields?.flatMap(({ name, label }) =>
      removedFields.includes(name ?? '') ? (label?.post ?? name ?? []) : [],
    )
    return translate('draft_without_fields', {
      _: 'This form has no field for “%{fields}”: the draft can’t keep what stands there. Copy what you need first.',
      fields: names?.join(', '),
    })
  }

  /** Resolves with what keeps the post from being saved as it stands. */
  const save = async () => (await saveDraft()) ?? findUnkept()
  async function saveDraft() {
    const obstacle = (await findUnnamed()) ?? (await saveWords())
    if (obstacle) return obstacle
    // both may have been added while the words were being saved; from here on the page is covered
    if (post.get().hasPendingUploads) return uploadsPending
    return (await post.get().saveChapters()) ? undefined : chaptersUnsaved
  }
  /** Whoever was told that a name may mean several can go on without it. */
  async function findUnnamed() {
    if (post.get().hasPendingUploads) return undefined // they may take long, and are told of below
    return post.get().waitForFields().then(noop, failureText)
  }
  async function saveWords() {
    const { drafts, detachFromSaved } = post.get()
    if (await drafts.flush()) return undefined
    if (post.get().unanswered) return notKnown
    if (post.get().saved && lacksDraft(post.get())) {
      detachFromSaved() // the words go into a draft of their own
      if (await drafts.flush()) return undefined
    }
    const { saved, isPrivate, state, errorSaving } = post.get()
    if (!saved && !isPrivate && !state.folderId) return noPlace
    return [notSaved, refusalText(errorSaving)].filter(Boolean).join(': ')
  }

  const closeQuestion = useRef(() => {})
  useEffect(() => () => closeQuestion.current(), []) // a way to another screen has closed the drawer beneath it

  const latest = useLatest({
    openQuestion() {
      closeQuestion.current = openModal(
        ModalTypes.manageDraft,
        {},
        {
          async onKeepCallback() {
            const { saved: before, drafts } = post.get()
            await drafts.flush()
            if (post.get().saved === before) await look() // else the server has just taken the last words
            const { saved, isPostEdited, detachFromSaved } = post.get()
            if (isReleased(saved) && isPostEdited && !(await askAboutWords(saved!))) return
            if (saved?.deleted) detachFromSaved() // whoever keeps it gets another one
            const obstacle = await save()
            if (obstacle) throw new Error(obstacle)
            drafts.stop()
            drawers?.closeRightDrawer()
          },
          onDiscardCallback: () => deleteDraft(),
        },
      )
    },
    /** For a post of which nobody knows whether it is still a draft. */
    async lookAndClose() {
      try {
        const released = await post.get().drafts.alone(() => findReleased(post))
        if (released) await showReleased(released, post.get())
        else drawers?.toggleRightDrawer({ open: false })()
      } catch (failure) {
        enqueueError(failure, notPublishedToast)
      }
    },
    async mayBeReplaced() {
      if (!isUnfinished(post)) return true
      await look()
      const obstacle = await withTimeout(save, PATIENCE).catch(() => notSaved)
      if (!obstacle) return true // what is typed until the screen goes is saved as it goes
      if (!(await post.get().askUncovered(() => askWhetherToLeave(obstacle)))) return false
      post.get().drafts.stop()
      return true
    },
  })

  const { addOnCloseCallback, addOnReplaceCallback } = drawers ?? {}
  const addOnDraftCloseConfirmModal = useCallback(() => {
    const ask = () => {
      if (!isUnfinished(post)) return { shouldClose: true }
      addOnCloseCallback?.(ID, ask, false) // the drawer forgets it with each close, and may stay open
      const { drafts, unanswered } = post.get()
      const { lookAndClose, openQuestion } = latest.current
      if (!drafts.isBusy) void (unanswered ? lookAndClose() : openQuestion()) // who publishes it closes the drawer, too
      return { shouldClose: false }
    }
    addOnCloseCallback?.(ID, ask, false)
    const isWritten = () => isUnfinished(post)
    addOnReplaceCallback?.(ID, () => latest.current.mayBeReplaced(), isWritten)
  }, [post, latest, addOnCloseCallback, addOnReplaceCallback])
  return { addOnDraftCloseConfirmModal }
}
