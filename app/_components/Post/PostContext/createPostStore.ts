import { CombinedGraphQLErrors } from '@apollo/client'
import { difference, isEqual, omit, pick } from 'es-toolkit'
import { createStore } from 'kits/react-tools/createStore'
import { isShallowEqual } from 'kits/react-tools/isShallowEqual'
import { getFieldElementId } from '~/_components/Post/shouldShow'
import { isGone } from '~/_components/ReadFailure/isGone'
import { createRefusal, inDoubt, isClearRefusal, isReadRefused } from '~/graphql/client/failurePhrase'
import type { FormDetails } from '~/graphql/hooks/forms/query/useForm'
import { checkIfPostIsEdited } from './checkIfPostIsEdited'
import { createDelivery, type PostChanges } from './createDelivery'
import { createSharedEdit, PLACE } from './createSharedEdit'
import { isOpenDraft } from './draftStates'
import { findMissing, type MissingTexts } from './findMissing'
import { getOfferedContent, isOffered } from './getOfferedContent'
import { getPlace } from './getPlace'
import { getStart, type PostStart } from './getStart'
import { hasPlaceGone, keepWords } from './goneDraft'
import { findLostFields, keepWrittenFields } from './keepWrittenFields'
import type { PostContextState } from './PostContextState'
import { hasParts, toContent, toParts } from './postParts'
import { ActionTypes, getInitialState, reducer } from './reducer'
import { findReleased } from './release'
import { createSaveQueue, type SaveOptions } from './saveQueue'
import { toWrittenContent } from './toWritten'
import {
  EventEditMode,
  ModeTypes,
  NotificationType,
  notificationTypeMap,
  type PostState,
  type SavedPost,
  type ValidationError,
} from './types'

/** What the post asks of the client around it. */
export interface PostServices {
  /** Of the server, whose answer has the draft. */
  createDraft: (post: PostContextState, changes: PostChanges, options?: SaveOptions) => Promise<SavedPost | null>
  updateDraft: (post: PostContextState, changes: PostChanges, options?: SaveOptions) => Promise<SavedPost | null>
  /** As they are now on the server. */
  readPost: (postId: number) => Promise<SavedPost | null>
  readNewestDraft: () => Promise<SavedPost | null>
  readForm: (formId: number) => Promise<FormDetails | null>
  /** Leads to the post, which is out or scheduled. */
  showReleased: (released: SavedPost, post: PostContextState) => void
  /** Whether a rule of the tenant hides an element from the member. */
  isHidden: (elementId: string) => boolean
  /** `isLeftOut` stands at a field that has left the form. */
  missingTexts: MissingTexts & { isLeftOut: string }
  /** Has the fields report what they still hold back. */
  collect: () => void
  /** The screen has gone, and nobody can be asked. */
  isGone: () => boolean
}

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

const CREATION_PAUSE = 500
/** How long after a save the draft is read: another device may have saved at the same moment, and replaced it. */
const LOOK_PAUSE = 5000
/** For a draft that exists already. */
const UPDATE_PAUSE = CREATION_PAUSE + 3000

const notRecurring = { isRecurring: false, isLeading: false, isSplit: false, isProcessing: false }
/** What is published for the first time goes out with its whole series. */
function getEditMode({ state, saved, eventEditMode }: PostContextState) {
  if (saved && !saved.draft && !saved.scheduledDraft) return eventEditMode
  const event = state.content.form?.event_datetime ?? saved?.content?.form?.event_datetime
  const rule = event?.value?.recurring
  return rule && rule !== 'none' ? EventEditMode.all : EventEditMode.only_one
}
const hasContent = ({ content }: PostState) => Object.keys(content).length > 0

/**
 * Holds one post while it is written, edited or read: what the server has of it, and what was changed since. It lives on
 * when its screen goes, so that the last words still arrive.
 */
export function createPostStore(start: Start, services: () => PostServices) {
  let { rights } = start
  const delivery = createDelivery(() => rights)
  const edit = createSharedEdit(() => rights)
  if (start.savedPost) edit.begin(start.savedPost)
  /** As the server has it. */
  let storedForm: FormDetails | undefined
  /** The member comes back to a draft that may have been written on elsewhere, and it wasn't read since. */
  let isBehind = false
  /** Sent to become a draft, without an answer. */
  let lostDraft: PostChanges | undefined
  let looking: ReturnType<typeof setTimeout> | undefined
  /** Removed fields of which the member has been told when publishing. */
  let toldOf: readonly string[] = []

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
      compared = { versions, isEdited: checkIfPostIsEdited({ ...versions, state }) }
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
      notifyPolicy: notificationTypeMap[post.notificationOption],
      isScheduledPost: !!saved?.scheduledDraft,
      recurringEvent: (saved?.recurring as typeof notRecurring | null | undefined) ?? notRecurring,
      eventEditMode: getEditMode(record),
      hideRoomInfo: saved?.type === 'speaker',
    }
  }
  const { get, subscribe, set: setRecord } = createStore({} as PostContextState)
  const set = (change: Partial<PostContextState>) => setRecord(derive({ ...get(), ...change }))

  const drafts = createSaveQueue({
    collect: () => services().collect(),
    hasChanges() {
      const { state, saved, mode, unanswered } = get()
      if (mode !== ModeTypes.add) return false
      if (unanswered) return true
      // what fields start with is no reason to save
      return saved ? delivery.hasUnsent(get()) : hasContent(state)
    },
    isReady() {
      const { state, saved, isPrivate, unanswered } = get()
      if (!saved) return isPrivate || !!state.folderId
      return !!unanswered || takesWords() || services().isGone()
    },
    async save(options) {
      if (get().unanswered) {
        const released = await findReleased({ get })
        if (released) return services().showReleased(released, get())
      } else if (get().saved) {
        // a page that goes has no time to read the draft, and what it may not replace goes into another one
        if (options?.isLast && isBehind) get().detachFromSaved()
        else if (!options?.keepalive || isBehind) takeRead(await readNow())
      }
      if (get().saved && !delivery.hasUnsent(get())) return
      if (services().isGone() && !takesWords()) get().detachFromSaved() // nobody can be asked
      if (!get().saved) await create(options)
      else if (takesWords()) await update(options)
    },
    getPause: () => (get().saved ? UPDATE_PAUSE : CREATION_PAUSE),
    async onFailure(failure) {
      const { saved } = get()
      if (!saved || !CombinedGraphQLErrors.is(failure)) return
      takeRead(await services().readPost(saved.id))
    },
    onStatus: ({ savingDraft, errorSaving }) => set({ savingDraft, errorSaving }),
  })

  /** Who can't read the post after a lost answer doesn't know yet whether it has arrived. */
  const orDoubt = <Answer>(reading: Promise<Answer>) =>
    reading.catch((failure) => {
      throw get().unanswered ? inDoubt : failure
    })
  const readNow = () => orDoubt(services().readPost(get().saved!.id))
  /** For who decides about a draft. */
  const readUnlessGone = () =>
    readNow().catch((failure) => {
      if (isReadRefused(failure)) return null
      throw failure
    })

  /** There is a draft that can be written on, and no decision to wait for. */
  const takesWords = () => isOpenDraft(get().saved) && !get().clashes.length

  /** For a version that has got `sent` from here. What was written elsewhere shows, but for what is unsent here. */
  function takeAnswer(saved: SavedPost, sent: PostChanges) {
    services().collect() // what is being typed is unsent too
    const { state, own, hasNews } = delivery.mergeInto(saved, get(), Object.keys(toParts(sent)))
    edit.noteAnswer(saved, own, get())
    set({ saved, lastSaved: saved, state, hasNews: get().hasNews || hasNews })
  }

  /** The same for one that was read, and may have lost what was sent from here. */
  function takeTheirs(saved: SavedPost) {
    services().collect()
    const { ours, late, replaced } = delivery.judge(saved, get())
    const { state, own, hasNews } = delivery.mergeInto(saved, get(), ours, [...late, ...replaced])
    edit.noteNewer(saved, difference(own, late), get())
    edit.takeBack(replaced)
    set({ saved, lastSaved: saved, state, hasNews: get().hasNews || hasNews })
    if (isOpenDraft(saved)) joinTheirs(saved)
    if (late.length) drafts.request()
  }

  /** Makes one of what has changed here and there. What doesn't go together waits for the member's decision. */
  function joinTheirs(saved: SavedPost) {
    const { content, clashes, hasNews } = edit.join(saved, get())
    if (!clashes.length) edit.startFrom(saved)
    set({ state: { ...get().state, content }, clashes, hasNews: get().hasNews || hasNews })
  }

  function takeRead(read: SavedPost | null) {
    const { unanswered } = get()
    const before = get().saved!
    const now = keepWords(read, before)
    const arrived = read && unanswered && delivery.hasArrived(unanswered, now, get()) ? unanswered : undefined
    isBehind = false
    if (arrived) {
      delivery.confirm(arrived)
      takeAnswer(now, arrived)
    } else takeTheirs(now)
    set({ unanswered: undefined })
    if (hasPlaceGone(now, before)) leavePlace(now, before)
  }

  /** The draft went with its room or folder. The words need another place, unless the member has chosen one already. */
  function leavePlace(now: SavedPost, before: SavedPost) {
    const { state, formId = null, detachFromSaved } = get()
    const isOther = now.room ? state.folderId !== before.folder?.id : state.roomId !== before.room?.id
    const hasOther = !!state.folderId && isOther
    const { roomId, folderId } = hasOther ? state : { roomId: null, folderId: null }
    detachFromSaved()
    set({ hasLostPlace: !hasOther, state: { ...get().state, roomId, folderId, formId } })
    drafts.request()
  }

  /** Nobody loses words because an administrator has changed the form meanwhile. */
  function takeForm(form: FormDetails | null) {
    if (!form || form.id !== get().formId) return // the post may have got another one meanwhile
    storedForm = form
    const lost = findLostFields(get(), form)
    if (lost.length) services().collect()
    set(keepWrittenFields(get(), form, lost))
  }

  /** For a post that is read, or edited where it is read. */
  function takeNewer(now: SavedPost) {
    const { mode, saved } = get()
    // what is being typed is a change, too
    if (mode === ModeTypes.edit && !isEqual(now.content, saved?.content)) services().collect()
    set({ saved: now, lastSaved: now, shouldScrollUp: false, state: edit.follow(now, get()) })
  }

  async function readEdited() {
    const now = await readNow()
    if (now && !now.deleted) takeNewer(now)
    set({ unanswered: undefined })
    if (!now || now.deleted) throw isGone
  }

  async function send(how: 'createDraft' | 'updateDraft', options?: SaveOptions) {
    const sent = get().startSending()
    try {
      const saved = await services()[how](get(), sent, options)
      if (!saved) throw createRefusal()
      delivery.confirm(sent)
      return { saved, sent }
    } catch (failure) {
      if (how === 'createDraft' && !isClearRefusal(failure)) lostDraft = sent
      throw failure
    }
  }

  async function update(options?: SaveOptions) {
    const { saved, sent } = await send('updateDraft', options)
    takeAnswer(saved, sent)
    clearTimeout(looking)
    looking = setTimeout(() => {
      if (services().isGone()) return
      services().collect()
      if (!delivery.hasUnsent(get())) readInPeace().catch(() => {}) // else the next save reads it first
    }, LOOK_PAUSE)
  }

  /** False: a save has begun meanwhile, and may be newer than what was read. */
  async function readInPeace() {
    const { saved } = get()
    const isOver = () => drafts.isStopped || !takesWords()
    if (isOver()) return true
    const now = await services().readPost(saved!.id)
    if (isOver()) return true
    if (get().saved !== saved || get().savingDraft || drafts.isBusy) return false
    takeRead(now)
    return true
  }

  /** An earlier try may have made the draft, and only its answer got lost. */
  async function findLostDraft(sent: PostChanges) {
    const newest = await services().readNewestDraft()
    if (!newest || !delivery.hasArrived(sent, newest, get()) || !delivery.isMadeOf(sent, newest, get()))
      return undefined
    delivery.confirm(sent)
    return newest
  }

  async function create(options?: SaveOptions) {
    const { state: atStart, isPrivate, formId, form } = get()
    if (!hasContent(atStart) || (!isPrivate && !atStart.folderId)) return
    // it tells what belongs to the post; a page that goes has no time for that
    if (formId && form?.id !== formId && !options?.keepalive) takeForm(await services().readForm(formId))
    const found = lostDraft && !options?.keepalive ? await findLostDraft(lostDraft) : undefined
    const saved = found ?? (await send('createDraft', options)).saved
    lostDraft = undefined
    edit.begin(saved)
    set({ saved, lastSaved: saved, hasLostPlace: false, state: { ...get().state, postId: saved.id } })
  }

  /** Back to what the server has. */
  const forgetChanges = (state: PostState) => {
    delivery.forget()
    const { saved } = get()
    if (saved) edit.begin(saved)
    toldOf = []
    set({
      ...(get().removedFields.length && { form: storedForm, removedFields: [] }),
      hasLostPlace: false,
      state,
      chosenEntities: {},
      formDefaults: {},
      validationErrors: [],
      notificationOption: NotificationType.notifySubscribedToRoom,
      lastSaved: saved,
    })
  }

  /** Those that the member can fill in: nothing else can be asked for. */
  const getShownFields = (form: FormDetails | null | undefined) => {
    const { state, saved, mode, isPrivate } = get()
    const roomId = isPrivate ? undefined : (state.roomId ?? saved?.room?.id)
    return (form?.fields ?? []).filter(
      (field) => isOffered(get(), field) && !services().isHidden(getFieldElementId(field.id, roomId, mode)),
    )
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
    hasPendingUploads: false,
    isSending: false,
    unsavedChapters: [],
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
      refetchPost()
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
    detachFromSaved() {
      const { saved, state, form, formId = null } = get()
      if (!saved) return
      const { form: savedForm, ...written } = toWrittenContent(saved, form)
      const content = { ...written, ...state.content, form: { ...savedForm, ...state.content.form } }
      delivery.forget()
      const place = saved.room && { ...getPlace(get()), formId }
      set({ saved: null, clashes: [], state: { ...state, ...place, postId: null, content } })
    },
    settleClashes(areMineKept) {
      services().collect() // somebody may have written on behind the question
      const { saved, state, clashes } = get()
      const place = clashes.includes(PLACE) && pick(getInitialState(saved), ['roomId', 'folderId', 'formId'])
      const content = toContent(omit(toParts({ content: state.content }), clashes))
      edit.startFrom(saved!)
      set({ clashes: [], ...(!areMineKept && { state: { ...state, ...place, content } }) })
      drafts.request()
    },
    async saveDraft() {
      if (!get().saved) await create()
      if (!get().saved) return false
      if (hasParts(get().getUnsent())) await update()
      return true
    },
    setChosenEntities: (name, chosen) => set({ chosenEntities: { ...get().chosenEntities, [name]: chosen } }),
    setFormDefaults: (entries) => set({ formDefaults: { ...get().formDefaults, ...entries } }),
    getEnteredContent() {
      const { state, saved, formDefaults } = get()
      // what has got a value since, by whomever, keeps it
      const missing = Object.entries(formDefaults).filter(([name]) => saved?.content?.form?.[name]?.value == null)
      const form = { ...Object.fromEntries(missing), ...getOfferedContent(get(), state.content).form }
      return getOfferedContent(get(), { ...state.content, ...(Object.keys(form).length && { form }) })
    },
    getUnsent: () => delivery.findUnsent(get(), get().getEnteredContent()),
    startSending() {
      const unsent = get().getUnsent()
      delivery.begin(unsent)
      edit.noteSent(unsent)
      return unsent
    },
    hasArrived: (sent, now) => delivery.hasArrived(sent, now, get()),
    lookUp: async () => (get().mode === ModeTypes.edit ? readEdited() : takeRead(await readUnlessGone())),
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
    setHasPendingUploads: (hasPendingUploads) => set({ hasPendingUploads }),
    setIsSending: (isSending) => set({ isSending }),
    addUnsavedChapters(save) {
      set({ unsavedChapters: [...get().unsavedChapters, save] })
      return () => set({ unsavedChapters: get().unsavedChapters.filter((each) => each !== save) })
    },
    saveChapters: async () => (await Promise.all(get().unsavedChapters.map((save) => save()))).every(Boolean),
    async validatePost() {
      const { formId, saved, mode } = get()
      const mayBeNewer = mode === ModeTypes.edit || isOpenDraft(saved)
      const [form] = await Promise.all([
        formId ? orDoubt(services().readForm(formId)) : null,
        mayBeNewer && get().lookUp(),
      ])
      if (get().formId !== formId) return get().validatePost() // the post has been moved, and has another form now
      takeForm(form)
      const texts = services().missingTexts
      const { removedFields } = get()
      const leftOut = difference(removedFields, toldOf).map((inputName) => ({ inputName, message: texts.isLeftOut }))
      toldOf = removedFields
      const validationErrors = [...findMissing(get(), getShownFields(form), texts), ...leftOut]
      set({ validationErrors })
      return !validationErrors.length
    },
    translateAndSetValidationErrors(failure) {
      const { errors = [] } = (CombinedGraphQLErrors.is(failure) && failure.errors[0]?.extensions) || {}
      const validationErrors = (errors as (ValidationError & { type?: string })[]).filter(
        ({ type }) => type === 'InvalidFormValue',
      )
      set({ validationErrors })
      const shownNames = ['title', ...getShownFields(get().form).map(({ name }) => name)]
      return validationErrors.some(({ inputName }) => shownNames.includes(inputName))
    },
    getEditStart: edit.getStart,
    takeUp({ postId: _, state, unanswered, start, ...choices }) {
      const { saved } = get()
      const doubt = saved && { unanswered }
      if (start) edit.startFrom(start)
      if (unanswered) edit.noteSent(unanswered)
      set({ ...choices, ...doubt, state: { ...get().state, ...state, postId: saved?.id ?? null } })
      if (get().mode !== ModeTypes.add) return
      if (start && isOpenDraft(saved)) joinTheirs(saved!)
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
    /** For a draft that may have been written on elsewhere. */
    async readAgain() {
      isBehind = !!get().saved
      do await drafts.flush()
      while (isBehind && !(await readInPeace()))
    },
    /** There are words that must not be sent before the draft was read, or the member has decided. */
    isHeldBack: () => (isBehind || get().clashes.length > 0) && delivery.hasUnsent(get()),
    setRights(next: MemberRights) {
      rights = next
      set({})
    },
  }
}
