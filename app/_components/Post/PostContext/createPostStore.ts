import { difference, isEqual, pick } from 'es-toolkit'
import { createStore } from 'kits/react-tools/createStore'
import { waitForFields } from 'kits/react-tools/HeldBack'
import { isShallowEqual } from 'kits/react-tools/isShallowEqual'
import { isGone } from '~/_components/ReadFailure/isGone'
import { checkIfPostIsEdited, omitSameRecipients } from './checkIfPostIsEdited'
import { createDelivery } from './createDelivery'
import { createDraftSaving, type DraftServices, hasContent } from './createDraftSaving'
import { createFormCheck, type FormServices } from './createFormCheck'
import { createSharedEdit } from './createSharedEdit'
import { isOpenDraft } from './draftStates'
import { getOfferedContent } from './getOfferedContent'
import { getStart, type PostStart } from './getStart'
import { isRepeating } from './isRepeating'
import { orDoubt } from './orDoubt'
import type { PostContextState } from './PostContextState'
import { toParts } from './postParts'
import { ActionTypes, getInitialState, reducer } from './reducer'
import {
  EventEditMode,
  ModeTypes,
  NotificationType,
  notificationTypeMap,
  type PostState,
  type SavedPost,
} from './types'

/** What the post asks of the client around it. */
export type PostServices = DraftServices & FormServices

/** What the signed-in member may do. */
export interface MemberRights {
  roomsIdsAdminOf: number[]
  isAppAdmin: boolean
  isSuperAdmin: boolean
}

interface Start extends PostStart {
  mode: ModeTypes
  /** Private posts have the same form everywhere. */
  privateFormId?: number
  rights: MemberRights
}

const notRecurring = { isRecurring: false, isLeading: false, isSplit: false, isProcessing: false }
/** What is published for the first time goes out with its whole series. */
function getEditMode({ state, saved, eventEditMode }: PostContextState) {
  if (saved && !saved.draft && !saved.scheduledDraft) return eventEditMode
  return isRepeating(state.content.form?.event_datetime ? state : saved) ? EventEditMode.all : EventEditMode.only_one
}

/**
 * Holds one post while it is written, edited or read: what the server has of it, and what was changed since. It lives on
 * when its screen goes, so that the last words still arrive.
 */
export function createPostStore(start: Start, services: () => PostServices) {
  let { rights } = start
  const delivery = createDelivery(() => rights)
  const edit = createSharedEdit(() => rights)
  if (start.savedPost) edit.begin(start.savedPost)

  /** Comparing takes a moment, and most changes of the record are about something else. */
  let compared: { versions: object; isEdited: boolean } | undefined
  const isEdited = (post: PostContextState) => {
    const versions = {
      ...pick(post, [
        'state',
        'saved',
        'lastSaved',
        'chosenEntities',
        'form',
        'formId',
        'isPrivate',
        'isAdmin',
        'mode',
      ]),
      isSuperAdmin: rights.isSuperAdmin,
    }
    if (!isShallowEqual(versions, compared?.versions)) {
      // what stands in a removed field goes with the edit: whoever leaves is asked
      const content = getOfferedContent({ ...post, removedFields: [] }, post.state.content)
      const state = { ...post.state, content: post.mode === ModeTypes.add ? delivery.omitArrived(content) : content }
      const { saved } = post
      const entered = saved ? omitSameRecipients(state, saved) : state
      compared = { versions, isEdited: checkIfPostIsEdited({ ...versions, state: entered }) }
    }
    return compared!.isEdited
  }
  const derive = (record: PostContextState): PostContextState => {
    const { state, saved, isPrivate } = record
    const roomId = state.roomId ?? saved?.room?.id
    const post = {
      ...record,
      formId: saved?.form?.id ?? (isPrivate ? start.privateFormId : state.formId),
      isAdmin: rights.isAppAdmin || (!!roomId && rights.roomsIdsAdminOf.includes(roomId)),
    }
    return {
      ...post,
      isPostEdited: isEdited(post),
      hasPendingUploads: record.pendingFiles.length > 0,
      notifyPolicy: notificationTypeMap[post.notificationOption],
      isScheduledPost: !!saved?.scheduledDraft,
      recurringEvent: (saved?.recurring as typeof notRecurring | null | undefined) ?? notRecurring,
      eventEditMode: getEditMode(record),
      hideRoomInfo: saved?.type === 'speaker',
    }
  }
  const { get, subscribe, set: setRecord } = createStore({} as PostContextState)
  const set = (change: Partial<PostContextState>) => setRecord(derive({ ...get(), ...change }))

  const post = { get, set }
  const formCheck = createFormCheck(post, services)
  const { takeForm } = formCheck
  const saving = createDraftSaving(post, { delivery, edit, takeForm }, services)
  const { drafts } = saving

  /** For a post that is read, or edited where it is read. */
  function takeNewer(now: SavedPost) {
    const { mode, saved } = get()
    // what is being typed is a change, too
    if (mode === ModeTypes.edit && !isEqual(now.content, saved?.content)) services().collect()
    set({ saved: now, lastSaved: now, shouldScrollUp: false, state: edit.follow(now, get()) })
  }

  async function readEdited() {
    const now = await orDoubt(post, services().readPost(get().saved!.id))
    if (now && !now.deleted) takeNewer(now)
    set({ unanswered: undefined })
    if (!now || now.deleted) throw isGone
  }

  /** Back to what the server has. */
  const forgetChanges = (state: PostState) => {
    delivery.forget()
    const { saved } = get()
    if (saved) edit.begin(saved)
    set({
      ...formCheck.forgetChanges(),
      hasLostPlace: false,
      state,
      chosenEntities: {},
      formDefaults: {},
      missingFiles: [],
      validationErrors: [],
      notificationOption: NotificationType.notifySubscribedToRoom,
      lastSaved: saved,
    })
  }

  set({
    mode: start.mode,
    state: getStart(start),
    saved: start.savedPost ?? null,
    lastSaved: start.savedPost ?? null,
    preFilledPost: start.preFilledPost,
    chosenEntities: {},
    formDefaults: {},
    removedFields: [],
    hasLostPlace: false,
    loading: false,
    refetchPost: () => {},
    isPrivate: start.isPrivate,
    drafts,
    savingDraft: false,
    clashes: [],
    hasNews: false,
    pendingFiles: [],
    missingFiles: [],
    isSending: false,
    unsavedChapters: [],
    isSavingChapters: false,
    openQuestions: 0,
    validationErrors: [],
    shouldScrollUp: false,
    notificationOption: NotificationType.notifySubscribedToRoom,
    eventEditMode: EventEditMode.only_one,

    setMode(mode) {
      const { mode: before, saved, formId, refetchPost } = get()
      if (mode === before) return
      set({ mode, unanswered: undefined, ...(mode === ModeTypes.view && { eventEditMode: EventEditMode.only_one }) })
      // at the start of an edit too: fields may have reported their last words after the end of the one before
      if (before !== ModeTypes.add && mode !== ModeTypes.add) forgetChanges(getInitialState(saved))
      if (mode !== ModeTypes.edit) return
      // an edit starts from what the others have written meanwhile, and by the form as it is now
      refetchPost(true)
      if (formId)
        services()
          .readForm(formId)
          .then(takeForm, () => {})
    },
    dispatch(action) {
      const { state, hasLostPlace } = get()
      const next = reducer(state, action)
      if (action.type === ActionTypes.resetContent || action.type === ActionTypes.resetPostState)
        return forgetChanges(next)
      if (hasLostPlace) next.formId ??= state.formId // the words stay in view until the next folder brings its form
      if (isEqual(next, state)) return
      // the fields of another form bring their own
      const hasNewForm = !!state.formId && next.formId !== state.formId
      set({ state: next, ...(hasNewForm && { formDefaults: {} }) })
      if (get().mode === ModeTypes.add) drafts.request()
    },
    detachFromSaved: saving.detach,
    settleClashes: saving.settleClashes,
    saveDraft: saving.saveNow,
    setChosenEntities: (name, chosen) => set({ chosenEntities: { ...get().chosenEntities, [name]: chosen } }),
    setFormDefaults: (entries) => set({ formDefaults: { ...get().formDefaults, ...entries } }),
    getEnteredContent() {
      const { state, saved, formDefaults } = get()
      // what has got a value since, by whomever, keeps it
      const missing = Object.entries(formDefaults).filter(([name]) => saved?.content?.form?.[name]?.value == null)
      const form = { ...Object.fromEntries(missing), ...getOfferedContent(get(), state.content).form }
      return getOfferedContent(get(), { ...state.content, ...(Object.keys(form).length && { form }) })
    },
    waitForFields: () => waitForFields(() => services().collect()),
    getUnsent: () => delivery.findUnsent(get(), get().getEnteredContent()),
    startSending() {
      const unsent = get().getUnsent()
      delivery.begin(unsent)
      edit.noteSent(unsent)
      return unsent
    },
    hasArrived: (sent, now) => delivery.hasArrived(sent, now, get()),
    lookUp: () => (get().mode === ModeTypes.edit ? readEdited() : saving.lookUp()),
    async joinEdits(mayReplace) {
      for (;;) {
        const theirs = get().saved!
        const { clashes } = edit.join(theirs, get())
        if (clashes.length && !(await mayReplace(theirs, clashes))) return false
        set({ state: { ...get().state, content: edit.join(theirs, get()).content } })
        edit.startFrom(theirs)
        if (!clashes.length) return true
        if (!(await get().validatePost())) return false // others may have changed more while the member thought about it
      }
    },
    setIsPrivate(isPrivate) {
      const { recipientUserIds = [], recipientEmails = [] } = get().state
      const recipients = isPrivate && { recipientUserIds, recipientEmails }
      set({ isPrivate, state: { ...get().state, ...recipients } })
      drafts.request()
    },
    setPendingFiles: (names) => set({ pendingFiles: names, missingFiles: difference(get().missingFiles, names) }),
    setIsSending: (isSending) => set({ isSending }),
    addUnsavedChapters(save) {
      set({ unsavedChapters: [...get().unsavedChapters, save] })
      return () => set({ unsavedChapters: get().unsavedChapters.filter((each) => each !== save) })
    },
    async saveChapters() {
      const { unsavedChapters } = get()
      if (!unsavedChapters.length) return true
      set({ isSavingChapters: true })
      try {
        return (await Promise.all(unsavedChapters.map((save) => save()))).every(Boolean)
      } finally {
        set({ isSavingChapters: false })
      }
    },
    async askUncovered(ask) {
      set({ openQuestions: get().openQuestions + 1 })
      try {
        return await ask()
      } finally {
        set({ openQuestions: get().openQuestions - 1 })
      }
    },
    async validatePost() {
      const { formId, saved, mode } = get()
      const mayBeNewer = mode === ModeTypes.edit || isOpenDraft(saved)
      const asked = [formId ? orDoubt(post, formCheck.read(formId)) : null, mayBeNewer && get().lookUp()] as const
      await Promise.allSettled(asked) // who has been told of a failure wouldn't hear of what is found behind it
      const [read] = await Promise.all(asked)
      if (get().formId !== formId) return get().validatePost() // the post has been moved, and has another form now
      return formCheck.check(read?.form ?? null, read?.counts)
    },
    translateAndSetValidationErrors: formCheck.takeRemarks,
    getEditStart: edit.getStart,
    getEditSent: edit.getSent,
    getSentDraft: saving.getSentDraft,
    mayHaveChanged: saving.mayHaveChanged,
    takeUp({ postId: _, state, unanswered, sentDraft, start, sent, ...choices }) {
      const { saved } = get()
      if (!saved) saving.expectDraft(sentDraft)
      const doubt = saved && { unanswered }
      if (start) edit.startFrom(start)
      if (unanswered) edit.noteSent(unanswered)
      else if (sent && get().mode === ModeTypes.add) edit.noteSent({ content: sent })
      set({ ...choices, ...doubt, state: { ...get().state, ...state, postId: saved?.id ?? null } })
      if (get().mode !== ModeTypes.add) return
      if (start && isOpenDraft(saved)) {
        edit.noteNewer(saved!, Object.keys(toParts({ content: get().state.content })), get())
        saving.joinTheirs(saved!)
        if (!unanswered) saving.readLeft().catch(() => {}) // the next save finds out, too
      }
      drafts.request(unanswered && 0)
    },
    setShouldScrollUp: (shouldScrollUp) => set({ shouldScrollUp }),
    setNotificationOption: (notificationOption) => set({ notificationOption }),
    setEventEditMode: (eventEditMode) => set({ eventEditMode }),
  })
  if (!start.savedPost && start.mode === ModeTypes.add && hasContent(get().state)) drafts.request()

  return {
    get,
    subscribe,
    set,
    takeForm,
    /** Takes what the caller has read. A post that is being written only takes what its own saves bring. */
    follow(savedPost: SavedPost | null) {
      const { mode, saved } = get()
      if (mode === ModeTypes.add || savedPost === saved) return
      if (savedPost && savedPost.id === saved?.id) return takeNewer(savedPost)
      set({ saved: savedPost, lastSaved: savedPost, shouldScrollUp: !!saved })
      forgetChanges(getInitialState(savedPost))
      if (mode === ModeTypes.edit) set({ mode: ModeTypes.view })
    },
    readAgain: saving.readAgain,
    isHeldBack: saving.isHeldBack,
    setRights(next: MemberRights) {
      rights = next
      set({})
    },
  }
}
