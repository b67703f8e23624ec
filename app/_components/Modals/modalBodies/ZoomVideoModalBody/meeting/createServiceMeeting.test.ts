/*
 * Drives the service meeting with a fake SDK that logs its steps in order, so that tests can check
 * sequences as well as results. Starting audio changes the fake's record of Ada, which the meeting
 * reads back after each step, while `tell` plays an event of the service. The client's turn is
 * shared by all meetings of the module, so each test has to leave its meetings, or the next join
 * would wait forever.
 */
import type ZoomVideo from '@zoom/videosdk'
import { expect, test, vi } from 'vitest'
import { createServiceMeeting } from './createServiceMeeting'

const admission = { meetingName: 'chat-1', signature: 's', participantName: 'Ada:1', password: 'p' }
const options = { enforceMultipleVideos: true }

/** The part of the service's client that a meeting uses, with Ada as its only participant. */
function createSdk() {
  const log: string[] = []
  const listeners = new Map<string, (payload: unknown) => void>()
  const ada = {
    userId: 16,
    displayName: 'Ada:1',
    isHost: true,
    isManager: false,
    bVideoOn: false,
    audio: '',
    muted: undefined as boolean | undefined,
    isSpeakerOnly: false,
  }
  const step = (name: string) =>
    vi.fn(async (..._: unknown[]): Promise<unknown> => {
      // The empty string stands for success: only an `Error` or an object with an `errorCode`
      // counts as failure.
      log.push(name)
      return ''
    })
  const stream = {
    startAudio: vi.fn(async ({ speakerOnly = false } = {}) => {
      log.push(speakerOnly ? 'listen' : 'start audio')
      // Listening only counts as 'none' for the meeting, whereas `muted: false` with a microphone
      // is 'on'.
      Object.assign(ada, { audio: 'computer', muted: speakerOnly ? undefined : false, isSpeakerOnly: speakerOnly })
      return '' as unknown
    }),
    stopAudio: step('stop audio'),
  }
  const client = {
    // Holds one listener for each event, so a second meeting's replace those of the first.
    on: (event: string, listener: (payload: unknown) => void) => listeners.set(event, listener),
    init: step('init'),
    join: step('join'),
    leave: step('leave'),
    getMediaStream: () => stream,
    getCurrentUserInfo: () => ({ ...ada }),
    getAllUser: () => [{ ...ada }],
  }
  const sdk = {
    createClient() {
      log.push('create')
      return client
    },
    destroyClient: step('destroy'),
  }
  return {
    sdk: sdk as unknown as typeof ZoomVideo,
    client,
    stream,
    log,
    tell: (event: string, payload: unknown) => listeners.get(event)!(payload),
  }
}

test('a meeting that is left while it is joined is left after that, and the next waits until the client is free', async () => {
  const { sdk, client, log } = createSdk()
  let admit = () => {}
  // This one join bypasses the logging step, so the only 'join' in the log below is the second
  // meeting's.
  client.join.mockImplementationOnce(() => new Promise((resolve) => (admit = () => resolve(''))))
  const first = createServiceMeeting(sdk, options)
  const joining = first.join(admission)
  // `admit` gets its resolver only when the client's `join` is called, which happens some promises
  // later.
  await vi.waitFor(() => expect(client.join).toHaveBeenCalled())
  const left = first.leave()
  const second = createServiceMeeting(sdk, options)
  const joined = second.join(admission)
  admit()
  await Promise.all([joining, left, joined])
  // The first meeting leaves only after it was admitted, and the second creates its client only
  // after the first was destroyed.
  expect(log).toEqual(['create', 'init', 'leave', 'destroy', 'create', 'init', 'join'])
  expect(second.getSelf()).toEqual({ id: 16, name: 'Ada:1', isHost: true, isManager: false, isVideoOn: false })
  await second.leave(true)
  expect(client.leave).toHaveBeenLastCalledWith(true)
})

test('a failure that the service only answers with rejects', async () => {
  const { sdk, client } = createSdk()
  const failure = { type: 'JOIN_MEETING_FAILED', reason: '', errorCode: 3009 }
  client.join.mockResolvedValue(failure)
  const meeting = createServiceMeeting(sdk, options)
  // The client's promise resolves, yet the meeting must reject, with the very same object, so that
  // its `errorCode` survives.
  await expect(meeting.join(admission)).rejects.toBe(failure)
  // Never having been in, it skips the client's `leave` but still destroys the client and hands it
  // back.
  await meeting.leave()
})

test('who has no microphone hears the others, and can try again', async () => {
  const { sdk, stream, log } = createSdk()
  const meeting = createServiceMeeting(sdk, options)
  await meeting.join(admission)
  stream.startAudio.mockRejectedValueOnce(new Error('Permission denied'))
  await expect(meeting.startAudio()).rejects.toThrow('Permission denied')
  // The refusal reaches the caller although the fallback to listening worked.
  expect([log.at(-1), meeting.getAudio()]).toEqual(['listen', 'none'])
  await Promise.all([meeting.startAudio(), meeting.startAudio()])
  // Two calls at once make one attempt; listening has to stop before the microphone can start. Run
  // twice, the log wouldn't end in this pair.
  expect([log.slice(-2), meeting.getAudio()]).toEqual([['stop audio', 'start audio'], 'on'])
  await meeting.leave()
})

test('it tells who is in front, and how the meeting has closed', async () => {
  const { sdk, tell } = createSdk()
  const meeting = createServiceMeeting(sdk, options)
  await meeting.join(admission)
  const active = (event: string, payload: unknown) => {
    tell(event, payload)
    return meeting.getActiveParticipant()
  }
  expect(active('active-speaker', [{ userId: 2 }, { userId: 3 }])).toBe(2)
  expect(active('video-active-change', { state: 'Active', userId: 4 })).toBe(4)
  // An empty list of speakers clears nothing: 4 is still in front, and speaker 2 is remembered for
  // when that video goes inactive.
  expect(active('active-speaker', [])).toBe(4)
  expect(active('video-active-change', { state: 'Inactive', userId: 4 })).toBe(2)

  const closed = vi.fn()
  meeting.onClosed(closed)
  tell('connection-change', { state: 'Reconnecting' })
  expect(closed).not.toHaveBeenCalled()
  tell('connection-change', { state: 'Closed', reason: 'ended by host' })
  tell('connection-change', { state: 'Closed' })
  // The first 'Closed' takes the meeting out, so the second is ignored, and `true` comes from the
  // reason 'ended by host'.
  expect(closed.mock.calls).toEqual([[true]])
  await meeting.leave()
})
