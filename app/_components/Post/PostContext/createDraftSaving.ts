import { difference, omit, pick } from 'es-toolkit'
import type { Store } from 'kits/react-tools/createStore'
import { copyAtOnce } from 'kits/session-native/hiddenPage'
import { createDoubts, lookFirst } from '~/_components/DraftSaving/lookFirst'
import { createSaveQueue, type SaveOptions } from '~/_components/DraftSaving/saveQueue'
import { addHeldBefore } from '~/_components/Post/GlobalMentionAndHashtag/heldEntities'
import { errorsOf } from '~/graphql/client/errorsOf'
import { createRefusal, isClearRefusal, isReadRefused } from '~/graphql/client/failurePhrase'
import type { FormDetails } from '~/graphql/hooks/forms/query/useForm'
import type { createDelivery, PostChanges } from './createDelivery'
import { type createSharedEdit, PLACE } from './createSharedEdit'
import { isOpenDraft } from './draftStates'
import { getPlace } from './getPlace'
import { hasPlaceGone, keepWords } from './goneDraft'
import { orDoubt } from './orDoubt'
import type { PostContextState } from './PostContextState'
import { hasParts, toContent, toParts } from './postParts'
import { getInitialState } from './reducer'
import { findReleased } from './release'
import { toWrittenContent } from './toWritten'
import { ModeTypes, type PostState, type SavedPost } from './types'

export interface DraftServices {
  /** Of the server, whose answer has the draft. */
  createDraft: (post: PostContextState, changes: PostChanges, options?: SaveOptions) => Promise<SavedPost | null>
  updateDraft: (post: PostContextState, changes: PostChanges, options?: SaveOptions) => Promise<SavedPost | null>
  /** The list of drafts may be in view. */
  noteNewDraft: () => void
  /** As they are now on the server. `isRepeated`: whoever asks does so until there is an answer. */
  readPost: (postId: number, options?: { isRepeated?: boolean }) => Promise<SavedPost | null>
  readNewestDraft: () => Promise<SavedPost | null>
  readForm: (formId: number) => Promise<FormDetails | null>
  /** Leads to the post, which is out or scheduled. */
  showReleased: (released: SavedPost, post: PostContextState) => Promise<void>
  /** Has the fields report what they still hold back, and gives their answers. */
  collect: () => unknown[]
  /** The screen has gone, and nobody can be asked. */
  isGone: () => boolean
}

/** The pieces of the same post that its saving asks and tells. */
interface Neighbours {
  delivery: ReturnType<typeof createDelivery>
  edit: ReturnType<typeof createSharedEdit>
  takeForm: (form: FormDetails | null) => void
}

const CREATION_PAUSE = 500
/** How long after a save the draft is read: another device may have saved at the same moment, and replaced it. */
const LOOK_PAUSE = 5000
/** For a draft that exists already. */
const UPDATE_PAUSE = CREATION_PAUSE + 3000

export const hasContent = ({ content }: PostState) => Object.keys(content).length > 0

/** Makes a draft of the words, and keeps it one: beside what other devices write there, and when it is gone. */
export function createDraftSaving(
  post: Pick<Store<PostContextState>, 'get' | 'set'>,
  { delivery, edit, takeForm }: Neighbours,
  services: () => DraftServices,
) {
  const { get, set } = post
  const doubts = createDoubts()
  /** What was sent to become a draft, until its answer has come. `unanswered` is about its publication. */
  let sentDraft: PostChanges | undefined
  let looking: ReturnType<typeof setTimeout> | undefined

  const drafts = createSaveQueue({
    collect: () => void services().collect(),
    hasChanges() {
      const { state, saved, mode, unanswered } = get()
      if (mode !== ModeTypes.add) return false
      if (unanswered) return true
      // what fields start with is no reason to save
      return saved ? delivery.hasUnsent(get()) : hasContent(state)
    },
    hasToLook: () => (get().saved ? doubts.isForeign : !!sentDraft),
    isReady() {
      const { state, saved, isPrivate, unanswered } = get()
      if (drafts.isBusy) return false // who publishes it sends all of it
      if (!saved) return isPrivate || !!state.folderId
      return !!unanswered || takesWords() || services().isGone()
    },
    async save(options) {
      if (get().unanswered) {
        const released = await findReleased(post)
        if (released) return services().showReleased(released, get())
      }
      // A draft may be written on elsewhere at any time; a new one may have been late for an earlier look.
      if (get().saved ? !options?.keepalive : sentDraft) doubts.add()
      await lookFirst(doubts, { name: `draft of post ${get().saved?.id ?? 'new'}`, look, part: detach, send }, options)
    },
    getPause: () => (get().saved ? UPDATE_PAUSE : CREATION_PAUSE),
    async onFailure(failure) {
      const { saved } = get()
      if (!saved || !errorsOf(failure).length) return
      takeRead(await services().readPost(saved.id))
    },
    onStatus: ({ savingDraft, errorSaving }) => set(savingDraft ? { savingDraft } : { savingDraft, errorSaving }),
  })

  const readNow = (options?: { isRepeated: boolean }) =>
    orDoubt(post, doubts.answer(services().readPost(get().saved!.id, options)))

  const look = async () => (get().saved ? takeRead(await readNow({ isRepeated: true })) : findLostDraft())

  /** Sends what there is by now, if the server lacks any of it. */
  async function send(options?: SaveOptions) {
    if (get().saved && !delivery.hasUnsent(get())) return
    if (services().isGone() && !takesWords()) detach() // nobody can be asked
    if (!get().saved) await create(options)
    else if (takesWords()) await update(options)
  }

  /** There is a draft that can be written on, and no decision to wait for. */
  const takesWords = () => isOpenDraft(get().saved) && !get().clashes.length

  const versionsWith = (saved: SavedPost) => ({ saved, lastSaved: addHeldBefore(saved, get().lastSaved) })

  /** For a version that has got `sent` from here. What was written elsewhere shows, but for what is unsent here. */
  function takeAnswer(saved: SavedPost, sent: PostChanges) {
    services().collect() // what is being typed is unsent too
    const { state, own, hasNews } = delivery.mergeInto(saved, get(), Object.keys(toParts(sent)))
    edit.noteAnswer(saved, own, get())
    set({ ...versionsWith(saved), state, hasNews: get().hasNews || hasNews })
  }

  /** The same for one that was read, and may have lost what was sent from here. */
  function takeTheirs(saved: SavedPost) {
    services().collect()
    const { ours, late, replaced } = delivery.judge(saved, get())
    const { state, own, hasNews } = delivery.mergeInto(saved, get(), ours, [...late, ...replaced])
    edit.noteNewer(saved, difference(own, late), get())
    edit.takeBack(replaced)
    set({ ...versionsWith(saved), state, hasNews: get().hasNews || hasNews })
    if (isOpenDraft(saved)) joinTheirs(saved)
    if (late.length) drafts.request()
  }

  /** Makes one of what has changed here and there. What doesn't go together waits for the member's decision. */
  function joinTheirs(saved: SavedPost) {
    const { content, clashes, hasNews } = edit.join(saved, get())
    if (!clashes.length) edit.startFrom(saved)
    set({ state: { ...get().state, content }, clashes, hasNews: get().hasNews || hasNews })
  }

  /** For the draft as it was read. That also settles what became of a publication without an answer (`unanswered`). */
  function takeRead(read: SavedPost | null) {
    const { unanswered } = get()
    const before = get().saved!
    const now = keepWords(read, before)
    const arrived = read && unanswered && delivery.hasArrived(unanswered, now, get()) ? unanswered : undefined
    if (arrived) {
      delivery.confirm(arrived)
      takeAnswer(now, arrived)
    } else takeTheirs(now)
    set({ unanswered: undefined })
    if (hasPlaceGone(now, before)) leavePlace(now, before)
  }

  /** The draft went with its room or folder. The words need another place, unless the member has chosen one already. */
  function leavePlace(now: SavedPost, before: SavedPost) {
    const { state, formId = null } = get()
    const isOther = now.room ? state.folderId !== before.folder?.id : state.roomId !== before.room?.id
    const hasOther = !!state.folderId && isOther
    const { roomId, folderId } = hasOther ? state : { roomId: null, folderId: null }
    detach()
    set({ hasLostPlace: !hasOther, state: { ...get().state, roomId, folderId, formId } })
    drafts.request()
  }

  /** What was saved becomes what was entered: the next save makes a new draft of it. */
  function detach() {
    const { saved, state, form, formId = null } = get()
    if (!saved) return
    const { form: savedForm, ...written } = toWrittenContent(saved, form)
    const content = { ...written, ...state.content, form: { ...savedForm, ...state.content.form } }
    delivery.forget()
    const place = saved.room && { ...getPlace(get()), formId }
    set({ saved: null, clashes: [], state: { ...state, ...place, postId: null, content } })
  }

  async function sendAs(how: 'createDraft' | 'updateDraft', options?: SaveOptions) {
    const sent = get().startSending()
    const sentBefore = sentDraft
    const sendNow = () => services()[how](get(), sent, options)
    if (how === 'createDraft') sentDraft = sent
    else copyAtOnce() // the next page knows then whose words it finds
    try {
      const saved = await (how === 'createDraft' ? drafts.begin(sendNow, options) : sendNow())
      if (!saved) throw createRefusal()
      delivery.confirm(sent)
      return { saved, sent }
    } catch (failure) {
      doubts.noteSilence()
      if (isClearRefusal(failure)) sentDraft = sentBefore
      throw failure
    }
  }

  async function update(options?: SaveOptions) {
    const { saved, sent } = await sendAs('updateDraft', options)
    takeAnswer(saved, sent)
    clearTimeout(looking)
    looking = setTimeout(() => {
      if (services().isGone()) return
      services().collect()
      if (!delivery.hasUnsent(get())) readInPeace().catch(() => {}) // else the next save reads it first
    }, LOOK_PAUSE)
  }

  /** A save that has begun since may be newer than what was read, and reads the draft itself. */
  const isUntouched = (saved: SavedPost | null) => get().saved === saved && !get().savingDraft && !drafts.isBusy

  /** False: a save has begun meanwhile. */
  async function readInPeace() {
    const { saved } = get()
    const isOver = () => drafts.isStopped || !takesWords()
    if (isOver()) return true
    const now = await doubts.answer(services().readPost(saved!.id))
    if (isOver()) return true
    if (!isUntouched(saved)) return false
    takeRead(now)
    return true
  }

  /** An earlier try may have made the draft, and only its answer got lost. */
  async function findLostDraft() {
    const sent = sentDraft
    const found = await drafts.findBegun(async () => {
      if (!sent || sentDraft !== sent) return null // its answer has come meanwhile, or another one has left
      const newest = await services().readNewestDraft()
      const isIt = newest && delivery.hasArrived(sent, newest, get()) && delivery.isMadeOf(sent, newest, get())
      return isIt ? newest : undefined
    })
    if (!found || !sent || sentDraft !== sent) return
    delivery.confirm(sent)
    goOnWith(found)
  }

  /** The post has become this draft. */
  function goOnWith(saved: SavedPost) {
    sentDraft = undefined
    services().noteNewDraft()
    edit.begin(saved)
    set({ ...versionsWith(saved), hasLostPlace: false, state: { ...get().state, postId: saved.id } })
  }

  async function create(options?: SaveOptions) {
    const { state: atStart, isPrivate, formId, form } = get()
    if (!hasContent(atStart) || (!isPrivate && !atStart.folderId)) return
    // it tells what belongs to the post; a page that goes has no time for that
    if (formId && form?.id !== formId && !options?.keepalive) takeForm(await services().readForm(formId))
    if (drafts.isBeginning) return // the page was about to go meanwhile, and its last words have left
    goOnWith((await sendAs('createDraft', options)).saved)
  }

  return {
    drafts,
    detach,
    getSentDraft: () => sentDraft,
    /** For one that an earlier page has sent. */
    expectDraft(sent?: PostChanges) {
      sentDraft = sent
    },
    joinTheirs,
    /** For who is `alone` with the draft. False: none can be made of what stands here. */
    async saveNow() {
      if (!get().saved) await findLostDraft()
      if (!get().saved) await create()
      if (!get().saved) return false
      if (hasParts(get().getUnsent())) await update()
      return true
    },
    /** For who decides about the draft. One that the server refuses to show is gone; without an answer nobody knows. */
    async lookUp() {
      const read = await readNow().catch((failure) => {
        if (isReadRefused(failure)) return null
        throw failure
      })
      takeRead(read)
    },
    settleClashes(areMineKept: boolean) {
      services().collect() // somebody may have written on behind the question
      const { saved, state, clashes } = get()
      const place = clashes.includes(PLACE) && pick(getInitialState(saved), ['roomId', 'folderId', 'formId'])
      const content = toContent(omit(toParts({ content: state.content }), clashes))
      edit.startFrom(saved!)
      set({ clashes: [], ...(!areMineKept && { state: { ...state, ...place, content } }) })
      drafts.request()
    },
    /** For a draft that the last session left. One that was deleted by itself stays: whoever keeps it gets another one. */
    async readLeft() {
      const before = get().saved!
      const read = await services().readPost(before.id)
      const now = keepWords(read, before)
      const isAsLeft = isOpenDraft(now) || (now.deleted && !hasPlaceGone(now, before))
      if (!isAsLeft && isUntouched(before)) takeRead(read)
    },
    /** For a draft that may have been written on elsewhere. */
    async readAgain() {
      if (get().saved) doubts.add(true)
      await drafts.flush()
      while (doubts.isForeign && !(await readInPeace())) {
        doubts.add(true)
        await drafts.flush()
      }
    },
    mayHaveChanged: () => doubts.isForeign,
    /** There are words that must not be sent before the draft was read, or the member has decided. */
    isHeldBack: () => (doubts.isForeign || get().clashes.length > 0) && delivery.hasUnsent(get()),
  }
}
