/*
 * Takes the store that createPostStore makes through drafts, edits, publication and interrupted
 * pages, with vi.fn services in place of the server. `open` builds one store with its own stored
 * draft; `share` builds devices that read and update one common draft. A test dispatches entries,
 * then calls `drafts.flush()` or moves the clock, and compares the state, the calls to the
 * services and what is stored. The clock is faked, so pauses pass only when a test advances it.
 * Several answers are queued with the `Once` variants, so their order against the calls of the
 * store matters.
 */
import { CombinedGraphQLErrors } from '@apollo/client'
import { renderHook } from '@testing-library/react'
import { forgetWork } from 'kits/session-native/luggage'
import { pack } from 'kits/session-native/packing'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { useLastWords } from '~/_components/DraftSaving/useLastWords'
import type { FormDetails } from '~/graphql/hooks/forms/query/useForm'
import type { PostChanges } from './createDelivery'
import { createPostStore } from './createPostStore'
import { lacksDraft } from './draftStates'
import { ActionTypes } from './reducer'
import { whileGoingOut } from './release'
import type { ModeTypes, PostContent, PreFilledPost, SavedPost } from './types'
import { packPost } from './unsentPost'

// Date.now() is faked along with the timers, so the pauses before a save, the look 5 s after it
// and the 30 s in which two devices may overlap all follow the same clock. A test that waits for a
// timer without advancing the clock would hang.
beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

/**
 * Room 3 and folder 4 are the place that the tests count as unchanged: choosing folder 4 again is
 * no move, while room 9 or another folder is one. Id 8 is how a test recognises that the post has
 * become this draft.
 */
const draft = { id: 8, draft: true, room: { id: 3 }, folder: { id: 4 }, content: { title: 'Old', form: {} } }
const savedDraft = draft as unknown as SavedPost
const label = { post: 'Reason' }
/**
 * All but `body` are required, yet only `reason`, `facts` and `contact` may ever be asked for. The
 * others each have a reason to be passed over: `secret` by its security, `number` by its default
 * value, `hint` by being a label, `weather` by offering no options, `hidden` by the rule in
 * `isHidden`. Removing such a trait changes the messages that the publishing test expects.
 */
const form = {
  id: 2,
  fields: [
    { id: 1, name: 'body', type: 'textarea' },
    { id: 2, name: 'reason', type: 'input', required: true, label },
    { id: 3, name: 'secret', type: 'input', required: true, security: 'owners_only', label },
    { id: 5, name: 'number', type: 'input', required: true, options: { default_value: ':post_id' } },
    { id: 6, name: 'hint', type: 'label', required: true, label },
    { id: 8, name: 'weather', type: 'radio', required: true, label },
    { id: 7, name: 'hidden', type: 'input', required: true, label },
    { id: 9, name: 'facts', type: 'metadata', required: true, label: { post: 'Facts' } },
    { id: 4, name: 'contact', type: 'contact', required: true, label: { post: 'Contact' } },
  ],
} as unknown as FormDetails

interface Start {
  mode?: ModeTypes
  savedPost?: SavedPost
  preFilledPost?: PreFilledPost
  isPrivate?: boolean
  privateFormId?: number
}
/**
 * The spread of `post.get()` is a snapshot from the moment of opening. Functions taken from it,
 * such as `dispatch`, go on working, but values such as `state` or `eventEditMode` stay as they
 * were; later values have to be read through `post.get()`.
 */
function open({ mode = 'add', isPrivate = false, ...start }: Start = {}) {
  let stored = savedDraft
  // The answer is built from the whole state of the post, not from the changes that were sent. The
  // second parameter is there so that tests can read the changes, typed, from the recorded calls.
  const answer = async (
    { state: { content, roomId } }: { state: { content: object; roomId: number | null } },
    _: PostChanges,
  ) => {
    // Keeping the answer makes the next `readPost` return what was saved last. The content is
    // merged one level deep: a `form` in the state replaces the stored one as a whole. The folder
    // is 4 whatever was chosen.
    stored = { ...draft, isPrivate, room: { id: roomId }, content: { ...draft.content, ...content } } as never
    return stored
  }
  // By default everything succeeds at once, no earlier draft is found and data sets are empty.
  // Each test replaces only the answers that it is about.
  const services = {
    createDraft: vi.fn(answer),
    updateDraft: vi.fn(answer),
    noteNewDraft: vi.fn(),
    readPost: vi.fn(async () => stored),
    readNewestDraft: vi.fn(async (): Promise<SavedPost | null> => null),
    readForm: vi.fn(async (_: number) => form),
    countDataSet: vi.fn(async (_: number): Promise<number | null> => 0),
    missingTexts: {
      title: 'Title',
      isRequired: (field: string) => `${field} is required`,
      isLeftOut: 'Publish again',
      tell: ({ id }: { id: string }) => id,
    },
    // The id is made of field, room and mode, so the field `hidden` is hidden only in room 3 and
    // only while a post is added. In another room or in an edit the member would be asked for it.
    isHidden: (elementId: string) => elementId === 'field-7-room-3-add',
    collect: vi.fn(),
    isGone: vi.fn(() => false),
    showReleased: vi.fn(),
  }
  // Room 9 is the only one that the member administers, so a move there turns `isAdmin` on and the
  // way back turns it off.
  const rights = { roomsIdsAdminOf: [9], isAppAdmin: false, isSuperAdmin: false }
  const post = createPostStore({ mode, isPrivate, rights, ...start }, () => services)
  return { post, services, ...post.get() }
}
/**
 * This writes the title. Some tests have a `write` of their own that fills the field `body`
 * instead.
 */
const write = (title: string) => ({ type: ActionTypes.updateContent, contentUpdates: { title } })

test('a post becomes a draft once it has words and a place; later answers touch nothing that was entered', async () => {
  const { post, services, dispatch } = open()
  dispatch(write('Tide'))
  await vi.advanceTimersByTimeAsync(5000)
  expect(services.createDraft).not.toHaveBeenCalled()
  dispatch({ type: ActionTypes.setRoomAndFolderIds, roomId: 3, folderId: 4 })
  // 499 ms and then 1 ms more pin the pause before a creation to exactly 500 ms, counted from the
  // choice of the place: without a folder a post that isn't private is not ready to be saved.
  await vi.advanceTimersByTimeAsync(499)
  expect(services.createDraft).not.toHaveBeenCalled()
  await vi.advanceTimersByTimeAsync(1)
  expect(post.get()).toMatchObject({ saved: { id: 8 }, state: { postId: 8, content: { title: 'Tide' } } })
  // The title that was confirmed equals the one in the state, so nothing is unsent, however long
  // the post stays open.
  await vi.advanceTimersByTimeAsync(60_000)
  expect(services.updateDraft).not.toHaveBeenCalled()

  dispatch(write('Tides'))
  // An existing draft waits longer: 500 + 3000 ms.
  await vi.advanceTimersByTimeAsync(3500)
  expect(services.updateDraft).toHaveBeenCalledOnce()
})

test('what is written while a draft is made follows it, also when the form has not come yet', async () => {
  const { services, dispatch, drafts } = open({ isPrivate: true })
  dispatch(write('Tide'))
  // This isn't awaited, so the body is entered before the creation has been answered. The flush
  // has to go on with an update for it and may only then report true.
  const delivered = drafts.flush()
  dispatch({ type: ActionTypes.updateForm, formUpdates: { body: { value: 'High water' } } })
  expect(await delivered).toBe(true)
  expect(services.updateDraft).toHaveBeenCalledOnce()
})

test('what an opener knows is the member’s own entry; a saved draft only tells to whom it goes', () => {
  const privatePostRecipients = [{ id: 5 }, { email: 'x@example.org' }]
  const content = { title: 'Re: tide', form: { body: { name: 'body', value: 'Hi' } } }
  const { state } = open({ isPrivate: true, preFilledPost: { privatePostRecipients, content, eventPostId: 6 } })
  const recipients = { recipientUserIds: [5], recipientEmails: ['x@example.org'] }
  expect(state).toMatchObject({
    ...recipients,
    eventPostId: 6,
    content: { title: 'Re: tide', form: { body: { value: 'Hi' } } },
  })

  // The same object is given as the saved and as the pre-filled post. Its recipients have to be in
  // the state, since that is what is sent and compared, while its content stays with the saved
  // post and is no entry.
  const savedPost = { ...savedDraft, isPrivate: true, privatePostRecipients } as unknown as SavedPost
  expect(open({ isPrivate: true, savedPost, preFilledPost: savedPost as PreFilledPost }).state).toMatchObject({
    ...recipients,
    postId: 8,
    content: {},
  })
  expect(open({ isPrivate: true }).state).toMatchObject({ recipientUserIds: [], recipientEmails: [] })
})

test('a draft that is given up leaves its whole content to the next one', async () => {
  const { post, services, dispatch, detachFromSaved, drafts } = open({ savedPost: savedDraft })
  dispatch({ type: ActionTypes.updateForm, formUpdates: { body: { value: 'New' } } })
  // Detaching lays the entries over the saved content: the title 'Old' comes from the draft, the
  // body 'New' from the state. `lastSaved` still names the draft, although `saved` is null.
  await drafts.alone(async () => detachFromSaved())
  expect(post.get()).toMatchObject({
    saved: null,
    lastSaved: { id: 8 },
    state: { postId: null, content: { title: 'Old', form: { body: { value: 'New' } } } },
  })
  // A private post needs no folder, so the content that was left becomes a new draft after the 500
  // ms of a creation.
  post.get().setIsPrivate(true)
  await vi.advanceTimersByTimeAsync(500)
  expect(services.createDraft).toHaveBeenCalledOnce()
})

test('a colleague whose name is cut from the text of a private draft, and put back after a save, is told', async () => {
  const text = { body: { value: '<p>Ask @eva</p>' } }
  const content = { mentions: [{ user_id: 5, alias: 'eva' }], form: text }
  const savedPost = { ...savedDraft, isPrivate: true, content } as unknown as SavedPost
  const { post, services, dispatch, drafts } = open({ isPrivate: true, privateFormId: 2, savedPost })
  // An existing draft is read before it is updated. What `open` has stored at first lacks this
  // text and mention, so without this answer the first read would look like a change made
  // elsewhere. After the first save `open` has the right version by itself.
  services.readPost.mockResolvedValueOnce(savedPost)
  post.takeForm(form)
  const sent = []
  for (const formUpdates of [{ body: { value: '<p>Ask</p>' } }, text]) {
    dispatch({ type: ActionTypes.updateForm, formUpdates })
    await drafts.flush()
    sent.push(services.updateDraft.mock.lastCall![1].content)
  }
  // What is missing from the changes stays as it is on the server, so a mention that is gone must
  // be sent as an empty string. Once the name is back, '5' must go out again, although the draft
  // was opened with that very mention.
  expect(sent).toEqual([
    { mentions: '', form: { body: { value: '<p>Ask</p>' } } },
    { mentions: '5', form: text },
  ])
})

test('a first try that got lost is no draft of what is written later', async () => {
  const { post, services, dispatch, drafts } = open()
  // The newest draft on the server has just the words of the try that failed. After the reset the
  // post is about something else, so 'New' has to leave as a creation and not be taken for a later
  // version of 'Old'.
  services.readNewestDraft.mockResolvedValue(savedDraft)
  services.createDraft.mockRejectedValueOnce(new Error('offline'))
  dispatch({ type: ActionTypes.setRoomAndFolderIds, roomId: 3, folderId: 4 })
  dispatch(write('Old'))
  await drafts.flush()
  await drafts.flush({ keepalive: true }) // the page is hidden, and comes back
  post.get().detachFromSaved()
  dispatch({ type: ActionTypes.resetPostState })
  dispatch({ type: ActionTypes.setRoomAndFolderIds, roomId: 3, folderId: 4 })
  dispatch(write('New'))
  await drafts.flush()
  expect(services.createDraft.mock.lastCall![1].content).toEqual({ title: 'New' })
})

test('a draft that was made although the answer was empty is found, and not made twice', async () => {
  const { post, services, dispatch, drafts } = open()
  // An empty answer counts as a failure, but not as a clear refusal: the store goes on remembering
  // what it sent. The next flush therefore looks for the newest draft first, finds one with the
  // same title, room and folder, and goes on with that.
  services.createDraft.mockResolvedValueOnce(null as never)
  dispatch({ type: ActionTypes.setRoomAndFolderIds, roomId: 3, folderId: 4 })
  dispatch(write('Old'))
  await drafts.flush()
  services.readNewestDraft.mockResolvedValue({ ...savedDraft, room: { id: 3 }, folder: { id: 4 } } as never)
  await drafts.flush()
  expect([services.createDraft.mock.calls.length, post.get().saved?.id]).toEqual([1, 8])
  expect(services.noteNewDraft).toHaveBeenCalledOnce()
})

test('a server that lists the recipients in its own order has the same draft', async () => {
  const { post, services, dispatch, drafts } = open({ isPrivate: true })
  dispatch({ type: ActionTypes.setRecipientUserIds, recipientUserIds: [6, 2] })
  dispatch(write('Tide'))
  services.createDraft.mockRejectedValueOnce(new TypeError('Load failed'))
  await drafts.flush()
  const { content } = savedDraft
  const letter = { ...savedDraft, isPrivate: true, room: null, folder: null, content: { ...content!, title: 'Tide' } }
  // The recipients were entered as 6, 2 and come back as 2, 6. If the order counted, the draft
  // would not be recognised as the one that was sent, a second one would be made, and the post
  // would seem edited.
  services.readNewestDraft.mockResolvedValue({ ...letter, privatePostRecipients: [{ id: 2 }, { id: 6 }] } as never)
  await drafts.flush()
  expect([services.createDraft.mock.calls.length, post.get().saved?.id, post.get().isPostEdited]).toEqual([1, 8, false])
})

/**
 * Plays the end of a page: `beforeunload`, a moment in which rejected promises are handled, then
 * `pagehide`. The result tells whether a listener has prevented the first event, which makes a
 * browser ask the member before leaving.
 */
const leave = async () => {
  const farewell = new Event('beforeunload', { cancelable: true })
  window.dispatchEvent(farewell)
  await vi.advanceTimersByTimeAsync(0) // a page that goes hears of failures, too
  window.dispatchEvent(new Event('pagehide'))
  return farewell.defaultPrevented
}
const leaveLater = async () => {
  await vi.advanceTimersByTimeAsync(1000)
  return leave()
}
/**
 * Hiding a page raises no `beforeunload`, so nobody can be asked and the result is false.
 */
const hide = () => {
  vi.spyOn(document, 'hidden', 'get').mockReturnValue(true)
  document.dispatchEvent(new Event('visibilitychange'))
  return false
}
// `isTried`: a first creation with 'Tide' has failed before the title became 'Tides'. `isAsked`:
// the page asks before it goes. `sent`: the titles of all attempts at a creation, in order. In the
// last row nothing was sent before, so no draft can exist yet, and 'Tides' leaves at once without
// a question.
test.each([
  ['hidden after a first try without an answer', { isTried: true, end: hide, isAsked: false, sent: ['Tide'] }],
  ['left a second after that', { isTried: true, end: leaveLater, isAsked: true, sent: ['Tide', 'Tides'] }],
  ['left as soon as the first try is given up', { isTried: true, end: leave, isAsked: true, sent: ['Tide'] }],
  ['left', { isTried: false, end: leave, isAsked: false, sent: ['Tides'] }],
])('the words of a page that is %s leave in time, and become no second draft without need', async (_, how) => {
  const { post, services, dispatch, drafts } = open()
  const getStatus = () => {
    const { saved, savingDraft: isSaving, errorSaving } = post.get()
    return { isKept: !!saved, isSaving, errorSaving, mayLoseMore: false, content: {} }
  }
  renderHook(() => useLastWords({ queue: drafts, getStatus }))
  dispatch({ type: ActionTypes.setRoomAndFolderIds, roomId: 3, folderId: 4 })
  // Each creation fails, so the recorded calls are attempts. A network error leaves open whether
  // the server has made the draft.
  services.createDraft.mockRejectedValue(new TypeError('Load failed'))
  dispatch(write('Tide'))
  if (how.isTried) await drafts.flush()
  dispatch(write('Tides'))
  // The search for a lost draft never ends here. Whatever is sent while the page goes has to leave
  // without waiting for it.
  services.readNewestDraft.mockReturnValue(new Promise(() => {}))
  expect(await how.end()).toBe(how.isAsked)
  await vi.advanceTimersByTimeAsync(0)
  expect(services.createDraft.mock.calls.map(([, { content }]) => content.title)).toEqual(how.sent)
})

test('a draft that was published elsewhere is not saved any more', async () => {
  const { post, services, dispatch, drafts } = open({ savedPost: savedDraft })
  // The read that precedes each update brings the news. The post is no open draft from then on,
  // which keeps the queue from being ready, and the word 'New' stays unsent.
  services.readPost.mockResolvedValue({ ...savedDraft, draft: false })
  dispatch(write('New'))
  expect(await drafts.flush()).toBe(false)
  expect([post.get().saved?.draft, lacksDraft(post.get())]).toEqual([false, true])
  await vi.advanceTimersByTimeAsync(60_000)
  expect(services.updateDraft).not.toHaveBeenCalled()
})

test('fields start with something of their own, which is sent along and makes no draft', async () => {
  const { post, services, getEnteredContent, setFormDefaults, dispatch, drafts } = open()
  dispatch({ type: ActionTypes.setRoomAndFolderIds, roomId: 3, folderId: 4 })
  // The form changes before anything was written. Only what the fields of the current form start
  // with may count later: `status` of form 2, not `colour` of form 1. Neither is in the content of
  // the state, which is why the flush finds nothing to save.
  dispatch({ type: ActionTypes.setFormId, formId: 1 })
  setFormDefaults({ colour: { value: 'red' } })
  dispatch({ type: ActionTypes.setFormId, formId: 2 })
  setFormDefaults({ status: { value: 'open' } })
  await drafts.flush()
  expect(services.createDraft).not.toHaveBeenCalled()
  dispatch(write('Tide'))
  expect(getEnteredContent()).toEqual({ title: 'Tide', form: { status: { value: 'open' } } })
  // a reader has changed it in the meantime
  post.set({ saved: { ...savedDraft, content: { ...savedDraft.content!, form: { status: { value: 'done' } } } } })
  // The default gives way once the saved post has a value for the field. Otherwise sending it
  // would turn 'done' back into 'open'.
  expect(getEnteredContent()).toEqual({ title: 'Tide' })
})

test('an event that is published for the first time goes out with its series, unless that was given up', () => {
  const eventWith = (recurring: unknown) => ({ event_datetime: { value: { start_datetime: 9, recurring } } })
  const content = { title: 'Tide', form: eventWith({ repeat: 'daily' }) }
  const savedPost = { ...savedDraft, content } as unknown as SavedPost
  expect(open({ preFilledPost: { content } }).eventEditMode).toBe('all')
  const published = open({ mode: 'edit', savedPost: { ...savedPost, draft: false } })
  expect(published.eventEditMode).toBe('only_one')
  published.setEventEditMode('all')
  // Leaving the edit undoes the choice of 'all', so that the next edit of a published event
  // doesn't change its whole series unasked.
  published.setMode('view')
  expect(published.post.get().eventEditMode, 'for the next edit').toBe('only_one')
  const { post, eventEditMode, dispatch } = open({ savedPost })
  expect(eventEditMode).toBe('all')
  // Giving up the repetition leaves no series to act on, so the mode falls back to 'only_one'.
  dispatch({ type: ActionTypes.updateForm, formUpdates: eventWith('none') })
  expect(post.get().eventEditMode).toBe('only_one')
})

test('an edit takes what others have written meanwhile, and leaves nothing behind', () => {
  const { post, setMode, dispatch } = open({ mode: 'view' })
  post.follow(savedDraft)
  setMode('edit')
  dispatch({ type: ActionTypes.setRoomAndFolderIds, roomId: 9, folderId: 1 })
  dispatch(write('New'))
  post.follow({ ...savedDraft, content: { ...savedDraft.content!, title: 'Newer', tags: ['tide'] } })
  expect(post.get()).toMatchObject({ isAdmin: true, saved: { content: { tags: ['tide'] } } })
  expect(post.get().state.content).toEqual({ title: 'New' })
  // The title now equals the saved one and so stops being a change, while the cover and the body
  // remain entries. The next version may then bring its own title without meeting one from here.
  dispatch({
    type: ActionTypes.updateContent,
    contentUpdates: { title: 'Newer', coverAttachmentId: 5, form: { body: { value: '<p>Low</p>' } } },
  })
  post.follow({ ...savedDraft, content: { ...savedDraft.content!, title: 'Newest' } })
  // without the title, which was taken back
  expect(post.get().state.content).toEqual({ coverAttachmentId: 5, form: { body: { value: '<p>Low</p>' } } })
  setMode('view')
  // The room is that of the saved post again, so the right that came with room 9 has gone too. A
  // folder of null means that none has been picked, not that the post has none.
  expect(post.get()).toMatchObject({ isAdmin: false, isPostEdited: false, state: { roomId: 3, folderId: null } })

  dispatch(write('Newest')) // a field that has gone with the edit
  setMode('edit')
  expect(post.get().state.content).toEqual({})
})

test('an edit leaves a post where others have moved it, unless it is moved itself', () => {
  const { post, setMode, dispatch } = open({ mode: 'view', savedPost: savedDraft })
  const followTo = (roomId: number, folderId: number) =>
    post.follow({ ...savedDraft, room: { id: roomId }, folder: { id: folderId } } as SavedPost)
  setMode('edit')
  dispatch({ type: ActionTypes.setFolderId, folderId: 4 }) // as the picker does by itself
  // Folder 4 is where the post is already, so picking it was no move and the post follows to room
  // 9. The folder 2 that is picked next differs from the saved one: that is the member's own move,
  // and the next move by others leaves it alone.
  followTo(9, 1)
  expect(post.get()).toMatchObject({ isPostEdited: false, state: { roomId: 9, folderId: null } })
  dispatch({ type: ActionTypes.setFolderId, folderId: 2 })
  followTo(3, 4)
  expect(post.get()).toMatchObject({ isPostEdited: true, state: { roomId: 9, folderId: 2 } })
})

test.each([
  ['the member may no longer fill in', { security: 'owners_only' }],
  ['has made way for another of its name', { id: 99, type: 'mention' }],
])('words in a field that %s stay for this edit, in their place, and go nowhere', (_, change) => {
  const savedPost = { ...savedDraft, form: { id: 2 } } as SavedPost
  const { post, services, setMode, dispatch } = open({ mode: 'view', savedPost })
  const names = () => post.get().form!.fields!.map(({ name }) => name)
  post.takeForm(form)
  setMode('edit')
  const formUpdates = { reason: { value: 'Tide' } }
  // `takeForm` has the fields report as soon as it finds that one is lost, and only then works out
  // what to keep. This entry arrives in exactly that gap; if it came after, the word would be
  // missing from the kept field.
  services.collect.mockImplementationOnce(() => dispatch({ type: ActionTypes.updateForm, formUpdates })) // just typed
  // The new form has another order: `body` has moved near the end and `secret` is left out. So the
  // test can tell whether the kept field stands where the new form has it.
  const [body, reason, , ...rest] = form.fields!
  const next = { ...form, fields: [...rest, body!, { ...reason!, ...change }] } as FormDetails
  post.takeForm(next)
  expect([names().slice(-2), post.get().removedFields]).toEqual([['body', 'reason'], ['reason']])
  // The words make the post count as edited, but there is nothing to send, because the form as it
  // is now doesn't take them from this member.
  expect([post.get().isPostEdited, post.get().getUnsent()]).toEqual([true, { content: {} }])
  setMode('view')
  expect([post.get().form, post.get().removedFields]).toEqual([next, []])
})

test('words stay, and are told of, when somebody else moves the post to a folder with another form', async () => {
  const savedPost = { ...savedDraft, draft: false, form: { id: 2 } } as SavedPost
  const { post, services, setMode, dispatch, validatePost } = open({ mode: 'view', savedPost })
  post.takeForm(form)
  setMode('edit')
  dispatch({ type: ActionTypes.updateForm, formUpdates: { reason: { value: 'Tide' }, body: { value: 'Low' } } })
  services.readPost.mockResolvedValue({ ...savedPost, folder: { id: 5 }, form: { id: 3 } } as never)
  // Form 3 has only the field `body`, so `reason` has nowhere to go after the move.
  services.readForm.mockImplementation(
    async (id) => (id === 3 ? { id, fields: form.fields!.slice(0, 1) } : form) as never,
  )
  expect(await validatePost()).toBe(false)
  const { removedFields, isPostEdited, getUnsent, validationErrors } = post.get()
  expect([removedFields, isPostEdited]).toEqual([['reason'], true])
  expect(validationErrors).toEqual([{ inputName: 'reason', message: 'Publish again' }])
  expect(getUnsent()).toEqual({ content: { form: { body: { value: 'Low' } } } })
  // The first check has noted that the member was told of `reason`, so the same removed field
  // doesn't stop a second try. Only fields that are newly lost would.
  expect(await validatePost()).toBe(true)
})

test('each edit tells anew of words that its form has no field for any more', async () => {
  const savedPost = { ...savedDraft, draft: false, form: { id: 2 } } as SavedPost
  const { post, services, setMode, dispatch, validatePost } = open({ mode: 'view', savedPost })
  services.readPost.mockResolvedValue(savedPost)
  for (const edit of ['the first', 'the next']) {
    post.takeForm(form)
    setMode('edit')
    await vi.advanceTimersByTimeAsync(0) // it reads the form
    dispatch({ type: ActionTypes.updateForm, formUpdates: { reason: { value: 'Tide' } } })
    // This has to be queued after the edit has read the form; earlier, that read would use up the
    // answer. Leaving the edit clears the note of what the member was told, so the second round
    // has to fail like the first.
    services.readForm.mockResolvedValueOnce({ ...form, fields: form.fields!.slice(0, 1) })
    expect(await validatePost(), edit).toBe(false)
    setMode('view')
  }
})

test('an edit that goes on after the next sign-in knows what others have changed until then', async () => {
  const before = { ...savedDraft, draft: false } as SavedPost
  const first = open({ mode: 'view', savedPost: before })
  first.setMode('edit')
  first.dispatch(write('Mine'))
  const parcel = packPost(first.post.get(), 'edit')

  const now = { ...before, content: { ...before.content!, title: 'Theirs' } } as SavedPost
  const { post, setMode, joinEdits, takeUp } = open({ mode: 'view', savedPost: now })
  setMode('edit')
  // The parcel goes through JSON as it does between two pages: anything that JSON can't carry
  // would be lost here too.
  takeUp(JSON.parse(JSON.stringify(parcel.content)))
  const mayReplace = vi.fn(async () => false)
  expect(await joinEdits(mayReplace)).toBe(false)
  // The parcel knows the version that the words were written on, with the title 'Old'. The saved
  // post says 'Theirs' by now, so the title has changed on both sides and the member is asked
  // about that part alone. A refusal keeps the own words in the state.
  expect(mayReplace).toHaveBeenCalledExactlyOnceWith(now, ['title'])
  expect(post.get().state.content).toEqual({ title: 'Mine' })
})

test('a draft whose page has ended before it went out opens again with each page, until it has been tried anew', async () => {
  const begin = (content?: unknown) => {
    const next = open({ savedPost: savedDraft })
    if (content) next.takeUp(JSON.parse(JSON.stringify(content)))
    return next.post
  }
  const first = begin()
  // A publication that never ends stands for a page that closes in the middle of it. The parcel
  // must then not pass as saved, although the draft has no unsent words.
  void whileGoingOut(first, () => new Promise(() => {}))
  const second = packPost(first.get(), 'draft')
  const last = begin(second.content)
  const third = packPost(last.get(), 'draft')
  // An attempt that ends, in whatever page, settles the matter: only the parcel packed after it
  // counts as saved.
  await whileGoingOut(last, async () => {})
  expect([second, third, packPost(last.get(), 'draft')].map(({ isSaved }) => isSaved)).toEqual([false, false, true])
})

test('once its member has signed out elsewhere, only a draft with unsaved words asks before it goes', () => {
  const { post, dispatch } = open({ savedPost: savedDraft })
  forgetWork()
  const mayGo = () => pack([packPost(post.get(), 'draft')])
  expect(mayGo()).toBe(true)
  dispatch(write('Mine'))
  expect(mayGo()).toBe(false)
})

test('a form that comes after the post has gone to another folder is not taken', () => {
  const { post, dispatch } = open()
  dispatch({ type: ActionTypes.setFolderAndFormIds, folderId: 4, formId: 5 })
  // The id has to match the form that the post has at the time of the answer. Form 5 fits and is
  // taken; form 2, which comes after it, belongs to the former folder and is dropped.
  post.takeForm({ ...form, id: 5 })
  post.takeForm(form)
  expect(post.get().form?.id).toBe(5)
})

test('data sets are counted beside the form, and only those from which the member has to choose', async () => {
  const savedPost = { ...savedDraft, form: { id: 2 } } as SavedPost
  const { post, services, validatePost } = open({ savedPost })
  services.readPost.mockResolvedValue(savedPost as never)
  const choiceOf = (data_set_id: number, more?: object) =>
    ({
      id: data_set_id,
      name: `set ${data_set_id}`,
      type: 'dataset_select',
      options: { data_set_id },
      required: true,
      ...more,
    }) as never
  const counted = () => services.countDataSet.mock.calls.flat()
  const others = [choiceOf(2, { required: false }), choiceOf(4, { security: 'owners_only' })]
  // Set 1 occurs twice and must be counted once. Set 2 isn't required and set 4 isn't open to the
  // member, so neither is counted.
  post.takeForm({ ...form, fields: [choiceOf(1), ...others, choiceOf(1)] })
  let answer = (_: FormDetails) => {}
  services.readForm.mockReturnValueOnce(new Promise((done) => (answer = done)))
  // Set 1 has no values and set 3 has two. Nobody can choose from an empty set, so only 'set 3' is
  // missed in the end.
  services.countDataSet.mockImplementation(async (id) => id - 1)
  const checking = validatePost()
  // The form hasn't been answered yet: the count starts from the form as it is known. Once the new
  // form is there, only set 3 is added, as the count of set 1 is kept.
  expect(counted()).toEqual([1])
  answer({ ...form, fields: [choiceOf(1), choiceOf(3)] }) // changed meanwhile
  expect(await checking).toBe(false)
  expect(counted()).toEqual([1, 3])
  expect(post.get().validationErrors.map(({ inputName }) => inputName)).toEqual(['set 3'])
})

test('a check that fails has ended all that it asked', async () => {
  const { services, validatePost } = open({
    mode: 'edit',
    savedPost: { ...savedDraft, draft: false, form: { id: 2 } } as never,
  })
  services.readForm.mockRejectedValue(new TypeError('Failed to fetch'))
  // The form fails at once, the post takes a second. The check may report its failure only after
  // both have ended, so that no late answer changes the state behind whoever handles the failure.
  services.readPost.mockImplementation(() => new Promise((done) => setTimeout(done, 1000, savedDraft)))
  const ended = vi.fn()
  const checking = validatePost().catch(ended)
  await vi.advanceTimersByTimeAsync(999)
  expect(ended).not.toHaveBeenCalled()
  await vi.advanceTimersByTimeAsync(1)
  await checking
  expect(ended).toHaveBeenCalledOnce()
})

test('publishing needs a title and what the form asks of this member', async () => {
  const savedPost = { ...savedDraft, form: { id: 2 } } as SavedPost
  const { post, services, dispatch, validatePost, translateAndSetValidationErrors } = open({ savedPost })
  services.readPost.mockResolvedValue(savedPost as never)
  const missing = async () => {
    await validatePost()
    return post.get().validationErrors.map(({ message }) => message)
  }
  const enter = (name: string, value: unknown) =>
    dispatch({ type: ActionTypes.updateForm, formUpdates: { [name]: { value } } })
  // 'Untitled' counts as no title. In the same way a row of facts with neither name nor value is
  // empty, and a contact needs its id, not just a name. Further down, a name alone is enough for a
  // row of facts.
  dispatch(write('Untitled'))
  enter('facts', [{ id: 'a', name: '', value: '' }])
  enter('contact', { type: 'users', id: null, name: 'Eva', image: null })
  expect(await missing()).toEqual([
    'Title is required',
    'Reason is required',
    'Facts is required',
    'Contact [id] is required',
  ])
  dispatch(write('Tide'))
  enter('reason', 'High water')
  enter('facts', [{ id: 'a', name: 'Hull', value: '' }])
  enter('contact', { type: 'users', id: 5, image: null })
  expect(await missing()).toEqual([])
  enter('reason', '')
  expect(await missing()).toEqual(['Reason is required'])

  const refuse = (inputName: string) =>
    translateAndSetValidationErrors(
      new CombinedGraphQLErrors({
        errors: [
          { message: 'x', extensions: { errors: [{ type: 'InvalidFormValue', inputName }, { type: 'Other' }] } },
        ],
      }),
    )
  // The result tells whether the member can see a field that the server complains about. `secret`
  // and `hidden` aren't shown to this member, and an error without remarks on fields names none.
  expect([
    refuse('reason'),
    refuse('secret'),
    refuse('hidden'),
    translateAndSetValidationErrors(new Error('offline')),
  ]).toEqual([true, false, false, false])
})

test('a draft goes where it was sent elsewhere, and to whom', async () => {
  const moved = { ...savedDraft, draft: true, room: { id: 9 }, folder: { id: 1 } } as SavedPost
  const { post, services, dispatch } = open({ savedPost: savedDraft })
  dispatch({ type: ActionTypes.setFolderId, folderId: 4 }) // as the picker does by itself
  services.readPost.mockResolvedValue(moved as never)
  await post.readAgain()
  expect([post.get().state.roomId, post.get().getUnsent()]).toEqual([9, { content: {} }])

  const isPrivate = true
  const letter = { ...savedDraft, isPrivate, room: null, folder: null, privatePostRecipients: [{ id: 5 }] } as SavedPost
  const second = open({ isPrivate, savedPost: letter })
  second.services.readPost.mockResolvedValue({ ...letter, privatePostRecipients: [{ id: 5 }, { id: 6 }] } as never)
  await second.post.readAgain()
  const { state, getUnsent } = second.post.get()
  expect([state.recipientUserIds, getUnsent()]).toEqual([[5, 6], { content: {} }])
  // Recipients taken from elsewhere are no entry, but a choice made after that is one: 6 alone
  // differs from the saved 5 and 6 and has to be sent.
  second.dispatch({ type: ActionTypes.setRecipientUserIds, recipientUserIds: [6] })
  expect(second.post.get().getUnsent()).toMatchObject({ recipientUserIds: [6] })

  // who publishes may not have seen it yet
  const third = open({ isPrivate, savedPost: { ...letter, content: { ...letter.content!, title: '' } } })
  third.services.readPost.mockResolvedValue({ ...letter, privatePostRecipients: [{ id: 6 }] } as never)
  // The post was opened without a title and the server has 'Old'. The check can pass only because
  // the draft is read first, and the same read brings the new recipient before anything goes out.
  expect(await third.validatePost()).toBe(true)
  expect(third.post.get().state.recipientUserIds).toEqual([6])
})

test('a save carries what the server lacks, and what was written elsewhere shows unless it is written here too', async () => {
  const { post, services, dispatch, drafts } = open({ savedPost: savedDraft })
  const write = (body: string) => dispatch({ type: ActionTypes.updateForm, formUpdates: { body: { value: body } } })
  const entitle = (title: string) => dispatch({ type: ActionTypes.updateContent, contentUpdates: { title } })
  /** What the server has, whoever wrote it. */
  const stored = { title: 'Old', form: { body: { value: '' } } }
  // Each answer is a deep copy. Otherwise a later change to `stored` would show in the versions
  // that the store holds already, and no difference could be found.
  const answer = () => ({ ...savedDraft, draft: true, content: { ...savedDraft.content!, ...structuredClone(stored) } })
  const sent: PostChanges[] = []
  services.readPost.mockImplementation(async () => answer())
  // This server merges the form field by field and keeps whatever wasn't sent, unlike the answer
  // in `open`. That lets the test see whether a save leaves the words of others alone.
  services.updateDraft.mockImplementation(async (_: unknown, changes: PostChanges) => {
    sent.push(structuredClone(changes))
    const { form, ...parts } = changes.content
    Object.assign(stored, structuredClone({ ...parts, form: { ...stored.form, ...form } }))
    return answer()
  })
  const shown = () => {
    const { state, saved } = post.get()
    const body = state.content.form?.body ?? saved?.content?.form?.body
    return [state.content.title ?? saved?.content?.title, body.value]
  }

  write('Low')
  await drafts.flush()
  stored.form.body.value = 'Low tide'
  entitle('New')
  await drafts.flush()
  // The second save has only the title. The body in the state was confirmed before, so it isn't
  // unsent, and sending it would have put 'Low' over 'Low tide'.
  expect(sent.splice(0)).toEqual([{ content: { form: { body: { value: 'Low' } } } }, { content: { title: 'New' } }])
  expect(shown()).toEqual(['New', 'Low tide'])

  stored.title = 'New moon'
  // The first call brings nothing, the second one writes 'High'. The title was changed only
  // elsewhere and is taken over; the body was changed on both sides and becomes a clash.
  services.collect.mockImplementationOnce(() => {}).mockImplementationOnce(() => write('High')) // typed during the read
  stored.form.body.value = 'Lowest tide'
  await post.readAgain()
  expect([shown(), post.get().clashes]).toEqual([['New moon', 'High'], ['form.body']])
  post.get().settleClashes(true)
  await drafts.flush()

  // it may have reached the server all the same
  services.updateDraft.mockImplementationOnce(async () => {
    throw new Error('offline')
  })
  write('Higher')
  expect(await drafts.flush()).toBe(false)
  // 'High' is what the server confirmed last, so it looks delivered. But 'Higher' was sent without
  // an answer and may have arrived, which puts the body in doubt, and a part in doubt is sent
  // whatever its value is.
  write('High')
  sent.length = 0
  await drafts.flush()
  expect(sent).toEqual([{ content: { form: { body: { value: 'High' } } } }])

  // another form may ask for what this one has left out
  dispatch({ type: ActionTypes.setRoomAndFolderIds, roomId: 9, folderId: 7 })
  // For a new folder the whole content goes along, including the body that the server has just
  // got.
  expect(post.get().getUnsent()).toEqual({ roomId: 9, folderId: 7, content: { form: { body: { value: 'High' } } } })
})

/** A draft that is open at two devices, and the server between them. */
function share() {
  let stored = {
    ...savedDraft,
    form: { id: form.id },
    content: { title: 'Old', form: { body: { value: '<p>Low</p>' } } },
  } as SavedPost
  // Works as the common server: it trims the title, merges the form by field and makes a new
  // object each time, so a version that a device holds never changes under it.
  const store = ({ form, ...parts }: PostContent) => {
    const title = (parts.title ?? stored.content!.title)?.trim()
    const content = { ...stored.content!, ...parts, title, form: { ...stored.content!.form, ...form } }
    stored = { ...stored, content } as SavedPost
    return stored
  }
  // A device opens with what is stored at that moment, so one that is opened later starts from a
  // later version. Only reading and updating are shared: a draft that a device creates doesn't
  // touch the common one.
  const openDevice = (start: Start = {}) => {
    const device = open({ savedPost: stored, ...start })
    device.post.takeForm(form)
    device.services.readPost.mockImplementation(async () => stored)
    device.services.updateDraft.mockImplementation(async (_: unknown, { content }: PostChanges) => store(content))
    const write = (value: string) => device.dispatch({ type: ActionTypes.updateForm, formUpdates: { body: { value } } })
    const read = () => {
      const { state, saved } = device.post.get()
      return (state.content.form?.body ?? saved!.content!.form!.body).value
    }
    return { ...device, write, read }
  }
  return { desk: openDevice(), phone: openDevice(), openDevice, store, getBody: () => stored.content!.form!.body.value }
}

test.each([
  [true, '<p>Low at the desk</p>'],
  [false, '<p>Low at the phone</p>'],
])('a text of two devices waits until the member has decided (for the own one: %s)', async (areMineKept, expected) => {
  const { desk, phone, getBody } = share()
  phone.write('<p>Low at the phone</p>')
  await phone.drafts.flush()
  desk.write('<p>Low at the desk</p>')
  // The read before the save finds the body changed on both sides, so nothing is sent and the
  // flush reports false. Both texts survive until the question is settled.
  expect(await desk.drafts.flush()).toBe(false)
  expect([desk.read(), getBody()]).toEqual(['<p>Low at the desk</p>', '<p>Low at the phone</p>'])
  expect(desk.post.isHeldBack()).toBe(true)
  desk.post.get().settleClashes(areMineKept)
  expect(await desk.drafts.flush()).toBe(true)
  expect([desk.read(), getBody(), desk.post.isHeldBack()]).toEqual([expected, expected, false])
})

test('who saves at the same moment as another device hears of it, and who writes on there doesn’t', async () => {
  const { desk, phone, getBody } = share()
  desk.write('<p>Low at the desk</p>')
  phone.write('<p>Low at the phone</p>')
  // Neither read can show the other's words, so both saves go out and the phone's, being the later
  // one, wins. The desk learns this only from the look 5 s after its save, where its text is gone
  // without having been built upon.
  await Promise.all([desk.drafts.flush(), phone.drafts.flush()]) // both read before either has saved
  expect(getBody()).toBe('<p>Low at the phone</p>')
  await vi.advanceTimersByTimeAsync(5000)
  expect([desk.post.get().clashes, phone.post.get().clashes]).toEqual([['form.body'], []])
  desk.post.get().settleClashes(true)
  await desk.drafts.flush()

  await phone.post.readAgain()
  // The phone now adds to the text of the desk. Words that go on from what was sent here were
  // written by somebody who had seen them, so the desk takes them without a question.
  phone.write(`${phone.read()}<p>and on</p>`)
  await phone.drafts.flush()
  await desk.post.readAgain()
  expect([desk.read(), desk.post.get().clashes]).toEqual(['<p>Low at the desk</p><p>and on</p>', []])
})

test('a look at the draft whose answer comes after the next save brings back no older words', async () => {
  const { desk, getBody } = share()
  desk.write('<p>Tide</p>')
  await desk.drafts.flush()
  const seen = await desk.services.readPost()
  let answer = () => {}
  // The look that follows the first save hangs until `answer` is called, with the version that
  // says 'Tide'. By then 'High' has been saved, so the saved post is another object than when the
  // look began, and its result is thrown away.
  desk.services.readPost.mockReturnValueOnce(new Promise((resolve) => (answer = () => resolve(seen))))
  await vi.advanceTimersByTimeAsync(5000)
  desk.write('<p>High</p>')
  await desk.drafts.flush()
  await vi.advanceTimersByTimeAsync(5000)
  answer()
  await vi.advanceTimersByTimeAsync(0)
  expect([desk.read(), desk.post.get().clashes, getBody()]).toEqual(['<p>High</p>', [], '<p>High</p>'])
})

test('what is typed while a save is answered replaces nothing that the answer brings from elsewhere', async () => {
  const { desk, phone, store, getBody } = share()
  // While the save of the title is under way, the phone stores its body, and the desk starts to
  // type one. The answer brings 'Phone'; the fields are collected before it is merged, so 'Desk'
  // counts as unsent and the two clash.
  desk.services.updateDraft.mockImplementationOnce(async (_: unknown, { content }: PostChanges) => {
    phone.write('<p>Phone</p>')
    await phone.drafts.flush()
    desk.services.collect.mockImplementation(() => desk.write('<p>Desk</p>'))
    return store(content)
  })
  desk.dispatch(write('New'))
  expect(await desk.drafts.flush()).toBe(false)
  expect([desk.post.get().clashes, getBody()]).toEqual([['form.body'], '<p>Phone</p>'])
})

test('words that are taken back are sent again where another device has replaced them', async () => {
  const { desk, phone, getBody } = share()
  desk.write('<p>High</p>')
  await desk.drafts.flush()
  await phone.post.readAgain()
  phone.write('<p>Low again</p>')
  await phone.drafts.flush()
  desk.write('<p>Higher</p>')
  await desk.drafts.flush()
  desk.post.get().settleClashes(true)
  // These are the words that the desk delivered at first. The record of that delivery is dropped
  // once another device's text has taken their place, so they are compared with 'Low again' and
  // sent once more.
  desk.write('<p>High</p>')
  await desk.drafts.flush()
  expect([desk.read(), getBody()]).toEqual(['<p>High</p>', '<p>High</p>'])
})

test('what the server does with a draft by itself is nobody else’s change', async () => {
  const { desk, phone, store, getBody } = share()
  const film = { id: 1, thumbnailUrl: '' }
  desk.dispatch({ type: ActionTypes.updateContent, contentUpdates: { attachments: [film] as never } })
  // The first round has a space at the end, which is trimmed from the title; the second also has a
  // non-breaking space, which comes back as a plain one. Each time the desk writes on before it
  // sees the tidied text.
  for (const words of ['Tide ', 'Tide&nbsp;tables ']) {
    desk.dispatch(write(words))
    desk.write(`<p>${words}</p>`)
    expect(await desk.drafts.flush()).toBe(true)
    store({ form: { body: { value: `<p class="text">${words.replace('&nbsp;', ' ')}</p>\n` } } }) // tidied after its answer
    desk.write(`<p>${words}and</p>`)
    // Long enough for the pause of 3.5 s before the next save and for the look 5 s after it.
    await vi.advanceTimersByTimeAsync(10_000)
  }
  // The picture of the film comes from the server, so it must neither count as news for the member
  // nor make the post seem edited.
  store({ attachments: [{ ...film, thumbnailUrl: '/film.jpg' }] as never })
  await desk.validatePost()
  expect(desk.post.get()).toMatchObject({ clashes: [], hasNews: false, isPostEdited: false })
  expect([desk.read(), getBody()]).toEqual(['<p>Tide&nbsp;tables and</p>', '<p>Tide&nbsp;tables and</p>'])

  // it takes a save late, after a newer one
  desk.services.updateDraft.mockRejectedValueOnce(new Error('offline'))
  desk.write('<p>Low</p>')
  await desk.drafts.flush()
  desk.write('<p>High</p>')
  await desk.drafts.flush()
  // The look after the save of 'High' finds 'Low', which is recognised as a send that never had an
  // answer. So it is no clash: the desk keeps 'High' and asks for another save, and 20 s leave
  // time for both.
  store({ form: { body: { value: '<p>Low</p>' } } })
  await vi.advanceTimersByTimeAsync(20_000)
  expect([desk.read(), getBody(), desk.post.get().clashes]).toEqual(['<p>High</p>', '<p>High</p>', []])

  // formatting is a change, too, where somebody else has made it
  await phone.post.readAgain()
  // The words are the same and only the markup differs. It must not be put down to the server's
  // tidying, or the desk would miss the change.
  phone.write('<p><b>High</b></p>')
  await phone.drafts.flush()
  await desk.post.readAgain()
  expect(desk.read()).toBe('<p><b>High</b></p>')
})

test('where nobody can be asked any more, words go into a draft of their own', async () => {
  for (const end of ['drawer', 'drawer with a question', 'page']) {
    const isPageGone = end === 'page'
    const { desk, phone, getBody } = share()
    // A new draft that isn't private needs a folder, so one is chosen beforehand; otherwise no
    // draft could be made at the end.
    desk.dispatch({ type: ActionTypes.setFolderId, folderId: 4 })
    phone.write('<p>Phone</p>')
    await phone.drafts.flush()
    // The read has begun but isn't answered when the page goes. What the draft holds is unknown
    // then, so the words must not be written over it.
    if (isPageGone) void desk.post.readAgain() // and its answer comes too late
    desk.write('<p>Desk</p>')
    if (isPageGone) desk.drafts.flushAtLast()
    else {
      if (end !== 'drawer') await desk.drafts.flush()
      desk.services.isGone.mockReturnValue(true)
      // With the screen gone a clash can't be settled. The post is detached from the common draft
      // and its words are created as another one, so the text of the phone stays.
      await desk.drafts.flush()
    }
    expect(desk.services.createDraft).toHaveBeenCalledOnce()
    expect(desk.services.createDraft.mock.calls[0]![1].content).toMatchObject({
      form: { body: { value: '<p>Desk</p>' } },
    })
    expect(getBody()).toBe('<p>Phone</p>')
  }
})

test('a draft that goes on after the next sign-in knows what was written elsewhere until then', async () => {
  const { desk, phone, openDevice } = share()
  desk.write('<p>Desk</p>')
  const parcel = packPost(desk.post.get(), 'draft')
  phone.write('<p>Phone</p>')
  await phone.drafts.flush()
  const next = openDevice()
  // The parcel brings along the version that 'Desk' was written on, while the new page has opened
  // with the text of the phone. Without that version the change made in between would go unnoticed
  // and be overwritten.
  next.takeUp(JSON.parse(JSON.stringify(parcel.content)))
  expect([next.read(), next.post.get().clashes]).toEqual(['<p>Desk</p>', ['form.body']])
})

test.each([false, true])(
  'a draft that goes on in the next page takes what has left with the last one for its own (arrived: %s)',
  async (hasArrived) => {
    const { desk, store, openDevice } = share()
    // The save never gets an answer, so the parcel has to carry what was sent. Only by that can
    // the next page tell that 'Tide' on the server is its own text, and replace it with 'Tides'
    // without a question.
    desk.services.updateDraft.mockReturnValue(new Promise(() => {}))
    desk.write('<p>Tide</p>')
    void desk.drafts.flush()
    await vi.advanceTimersByTimeAsync(0)
    const parcel = packPost(desk.post.get(), 'draft')
    const arrive = () => store({ form: { body: { value: '<p>Tide</p>' } } } as PostContent)
    if (hasArrived) arrive()
    const next = openDevice()
    next.write('<p>Tides</p>')
    next.takeUp(JSON.parse(JSON.stringify({ ...(parcel.content as object), state: next.post.get().state })))
    // Here the late save reaches the server after the next page has opened but before it reads the
    // draft, so it shows up as a change and has to be recognised.
    if (!hasArrived) arrive()
    expect([await next.drafts.flush(), next.post.get().clashes]).toEqual([true, []])
  },
)

// Each row has what the deleted draft has lost, what the member had chosen, and the place that
// remains. Folder 6 in the third row still belongs to room 3, which is gone, so the place is
// emptied. Room 5 in the last row is another room and stays.
test.each([
  ['with its room', { room: null, folder: null }, {}, { roomId: null, folderId: null, formId: 2 }],
  ['with its folder', { folder: null }, {}, { roomId: null, folderId: null, formId: 2 }],
  ['with its room, another folder of which was chosen', { room: null }, { folderId: 6 }, { roomId: null }],
  ['after its author has chosen another place', { room: null }, { roomId: 5, folderId: 6 }, { roomId: 5, folderId: 6 }],
])('a draft that was deleted %s keeps its words, though the server has none', async (_, gone, chosen, place) => {
  const saved = { ...savedDraft, form: { id: 2 }, content: { title: 'Old', form: { body: { value: 'Tide' } } } }
  const { post, services, dispatch, drafts } = open({ savedPost: saved as unknown as SavedPost })
  dispatch({ type: ActionTypes.setRoomAndFolderIds, roomId: 3, folderId: 4, ...chosen })
  services.readPost.mockResolvedValue({ ...saved, ...gone, deleted: true, form: null, content: null } as never)
  await post.readAgain()
  // With a place left the words become a new draft at once. Without one the post isn't ready to be
  // saved, so the flush reports false and nothing is created until the member picks a place.
  expect(await drafts.flush()).toBe('roomId' in chosen)
  const content = { title: 'Old', form: { body: { value: 'Tide' } } }
  expect(post.get()).toMatchObject({ hasLostPlace: !('roomId' in chosen), state: { ...place, content } })
  expect(services.createDraft).toHaveBeenCalledTimes('roomId' in chosen ? 1 : 0)
})
