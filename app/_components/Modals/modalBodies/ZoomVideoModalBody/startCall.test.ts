/*
 * Runs `startCall` on a test meeting and compares what it does, in order, with a written list.
 * `call` builds the terms so that each callback adds a line to one log, which also shows what was
 * told twice or not at all. `startCall` remembers the current call in its module, so the tests
 * share that state: a call left open would change how the next one for its room begins.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { createTestMeeting } from './meeting/createTestMeeting'
import { startCall } from './startCall'

const admission = { meetingName: 'chat-1', signature: '', participantName: '', password: '' }
/**
 * What follows the last colon is the member's id. Ada's own name ends in 1, so Ben is somebody
 * else, while `elsewhere`, which ends in 1 too, is Ada on a second device.
 */
const ben = { name: 'Ben:2', isHost: true }
const elsewhere = { name: 'Ada: at home:1' }

/** Ada's call, and all that it tells and does. */
function call(others: Parameters<typeof createTestMeeting>[0] = [ben], roomId = 1) {
  const { meeting, close } = createTestMeeting([{ name: 'Ada: at work:1' }, ...others])
  const log: string[] = []
  const note = (text: string) => () => void log.push(text)
  // The spy puts the meeting's own leaving into the same log as the callbacks, so their order can
  // be compared.
  vi.spyOn(meeting, 'leave').mockImplementation(async (endForAll) => void log.push(endForAll ? 'end for all' : 'leave'))
  const terms = {
    roomId,
    loadMeeting: async () => meeting,
    getAdmission: async () => admission,
    mayStay: async () => true,
    onJoined: note('joined'),
    onJoinFailure: note('told failure'),
    onMicrophoneFailure: note('told silence'),
    onClosed: note('told end'),
    reportStart: note('report start'),
    reportEnd: (isForAll: boolean) => void log.push(`report end${isForAll ? ' for all' : ''}`),
    onLeft: note('gone'),
  }
  return { terms, meeting, close, log }
}
/**
 * A timer fires after the promise steps that are already due, so a chain with nothing left to wait
 * for has run to its end by then.
 */
const settle = () => new Promise((done) => setTimeout(done))

beforeEach(() => void vi.spyOn(console, 'error').mockImplementation(() => {}))

type Way = (call: ReturnType<typeof startCall>, service: ReturnType<typeof createTestMeeting>['close']) => void

// The end is reported unless Ada's other device is still in the meeting. With `elsewhere` the
// report is therefore missing, except where the host has ended the meeting, as that puts both
// devices out.
test.each<[string, object, Way, string[]]>([
  ['by the button', ben, ({ leave }) => leave(), ['leave', 'report end', 'gone']],
  ['as host', ben, ({ leave }) => leave({ endForAll: true }), ['end for all', 'report end for all', 'gone']],
  ['on one of two devices', elsewhere, ({ leave }) => leave(), ['leave', 'gone']],
  ['when the host ends it', elsewhere, (_, close) => close(true), ['told end', 'leave', 'report end', 'gone']],
  ['when removed', ben, (_, close) => close(false), ['told end', 'leave', 'report end', 'gone']],
  ['when removed by the other device', elsewhere, (_, close) => close(false), ['told end', 'leave', 'gone']],
])('whoever leaves %s is out once', async (_, other, leave, expected) => {
  const { terms, close, log } = call([other as typeof ben])
  const started = startCall(terms)
  await settle()
  leave(started, close)
  // Leaving again and a late closing must add nothing to the log: the first way out has already
  // settled it.
  started.leave()
  close(true)
  await settle()
  expect(log).toEqual(['report start', 'joined', ...expected])
})

test.each(['loadMeeting', 'getAdmission', 'join', 'mayStay'] as const)(
  'a call that is closed during %s leaves nobody in the meeting',
  async (step) => {
    const { terms, meeting, log } = call()
    let goOn = () => {}
    const wait = new Promise<void>((resolve) => {
      goOn = resolve
    })
    // Gives its answer only after `goOn`, which lets the test leave while the step is still under
    // way.
    const late = <Answer>(answer: Answer) => wait.then(() => answer)
    const join = vi.spyOn(meeting, 'join')
    const startAudio = vi.spyOn(meeting, 'startAudio')
    // `join` belongs to the meeting and not to the terms, so it is held back by its spy instead of
    // by `slow`.
    if (step === 'join') join.mockReturnValue(wait)
    const slow = { loadMeeting: () => late(meeting), getAdmission: () => late(admission), mayStay: () => late(true) }
    const { leave } = startCall({ ...terms, ...(step !== 'join' && { [step]: slow[step] }) })
    await settle()
    leave()
    goOn()
    await settle()
    // Only from `join` on does `startCall` hold a meeting that it has to leave. Before that the
    // member is out without `leave`, and `join` must not follow once the slow step answers.
    const hasEntered = step === 'join' || step === 'mayStay'
    expect(log).toEqual(['report start', ...(hasEntered ? ['leave'] : []), 'report end', 'gone'])
    expect(join).toHaveBeenCalledTimes(hasEntered ? 1 : 0)
    expect(startAudio).not.toHaveBeenCalled()
  },
)

test('a refused or unanswered join is told, and ends', async () => {
  const refused = call()
  vi.spyOn(refused.meeting, 'join').mockRejectedValue({ errorCode: 3009 })
  startCall(refused.terms)
  await settle()
  const expected = ['report start', 'told failure', 'leave', 'report end', 'gone']
  expect(refused.log).toEqual(expected)

  // The clock has to be faked before the call starts, or the time limit would run on a real timer.
  // The 60,000 ms are exactly `JOIN_LIMIT`.
  vi.useFakeTimers()
  const unanswered = call()
  vi.spyOn(unanswered.meeting, 'join').mockReturnValue(new Promise(() => {}))
  startCall(unanswered.terms)
  await vi.advanceTimersByTimeAsync(60_000)
  vi.useRealTimers()
  expect(unanswered.log).toEqual(expected)
})

test('a refused microphone is told, and the call goes on', async () => {
  const { terms, meeting, log } = call()
  vi.spyOn(meeting, 'startAudio').mockRejectedValue(new Error('Permission denied'))
  const { leave } = startCall(terms)
  await settle()
  expect(log).toEqual(['report start', 'joined', 'told silence'])
  // Clears the current call. Otherwise the next test's first call, also for room 1, would count as
  // going on and report no start.
  leave()
})

test('another call takes the place of the first, which ends before; the same room’s call just goes on', async () => {
  // The rooms are 1, 1 and 2. The second call takes over from the first, so neither `end 0` nor
  // `start 1` is reported. The third is for another room: call 1 ends, and only then does call 2
  // start.
  const calls = [call(), call(), call([ben], 2)]
  const order: string[] = []
  for (const [index, { terms }] of calls.entries()) {
    startCall({
      ...terms,
      reportStart: () => order.push(`start ${index}`),
      reportEnd: () => order.push(`end ${index}`),
    })
    await settle()
  }
  expect(order).toEqual(['start 0', 'end 1', 'start 2'])
  expect(calls.map(({ log }) => log.includes('gone'))).toEqual([true, true, false])
})
