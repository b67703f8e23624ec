/*
 * Draws the participants' tiles and the call's footer around one test meeting and checks that both
 * follow its state. A test gets the meeting from `draw` and then either presses buttons, as the
 * member would, or changes the state directly, as if the news came from elsewhere. Direct changes
 * run inside `act`, so that React has rendered before the next line looks. Where the timing or
 * failure of a device matters, a spy on the meeting holds back, refuses or logs the answer.
 */
import { act, screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test, vi } from 'vitest'
import { createTestMeeting } from './meeting/createTestMeeting'
import { ParticipantsVideoContainer } from './ParticipantsVideoContainer'
import { ZoomContext } from './ZoomContext'
import { ZoomFooter } from './ZoomFooter'

/**
 * Ids follow the order, from 1, and the first is this client. Only the last colon parts name and
 * member id: 'Dr: Ben:2' must show as 'Dr: Ben'.
 */
const people = [{ name: 'Ada Abel:1', isHost: true }, { name: 'Dr: Ben:2' }, { name: 'Chiara:3' }]

function draw(participants: Parameters<typeof createTestMeeting>[0] = people) {
  const call = createTestMeeting(participants)
  renderWithTenant(
    <ZoomContext value={{ meeting: call.meeting, roomId: 101, end: vi.fn() }}>
      <ParticipantsVideoContainer />
      <ZoomFooter />
    </ZoomContext>,
  )
  return call
}
const press = (name: string) => userEvent.click(screen.getByRole('button', { name }))
/**
 * Goes before `draw`, so that the first render already takes the browser for a phone.
 */
const usePhone = () =>
  vi.spyOn(navigator, 'userAgent', 'get').mockReturnValue('Mozilla/5.0 (Linux; Android 16; Pixel) Mobile Safari/537.36')

test('the gallery shows everybody by their name, and the pictures of cameras that are on', async () => {
  const { changeParticipant, meeting } = draw()
  screen.getByText('Ada Abel')
  screen.getByText('Dr: Ben')
  expect(screen.getAllByRole('img', { name: 'Host' })).toHaveLength(1)

  act(() => changeParticipant(2, { isVideoOn: true }))
  await screen.findByTitle('Camera of 2')
  const detached = vi.spyOn(meeting, 'detachVideo')
  act(() => changeParticipant(2, { isVideoOn: false }))
  expect(screen.queryByTitle('Camera of 2')).toBeNull()
  // The picture goes at once, but detaching may come a little later, hence the wait.
  await waitFor(() => expect(detached).toHaveBeenCalledWith(2))
})

test('a camera that is switched off before its picture has come leaves none behind', async () => {
  const { changeParticipant, meeting } = draw()
  const log: string[] = []
  let arrive = () => {}
  vi.spyOn(meeting, 'attachVideo').mockImplementation(async (id) => {
    log.push(`attach ${id}`)
    // Keeps the picture pending until the test calls `arrive`; each further attach puts its own
    // resolver there.
    await new Promise<void>((resolve) => (arrive = resolve))
    return document.createElement('div')
  })
  vi.spyOn(meeting, 'detachVideo').mockImplementation(async (id) => void log.push(`detach ${id}`))
  // Each change has its own `act`: batched into one, the tile would only see the last value and
  // the switching would go untested.
  for (const isVideoOn of [true, false, true]) await act(async () => changeParticipant(2, { isVideoOn }))
  expect(log).toEqual(['attach 2'])
  await act(async () => arrive())
  // Nothing overlaps: the late picture is detached first, and only then is the camera, on again by
  // now, attached anew.
  expect(log).toEqual(['attach 2', 'detach 2', 'attach 2'])
})

test('a phone shows one of the others: who speaks, else the first', async () => {
  usePhone()
  const { change, meeting } = draw()
  screen.getByText('Dr: Ben')
  screen.getByText('Total participants: 3')
  act(() => change({ activeId: 3 }))
  screen.getByText('Chiara')
  // Participant 1 is this client, whose own speaking must not fill the only tile, so the first of
  // the others is back.
  act(() => change({ activeId: 1 }))
  screen.getByText('Dr: Ben')
  await act(async () => {
    await meeting.remove(2)
    await meeting.remove(3)
  })
  // With nobody else left, the member sees themselves.
  screen.getByText('Ada Abel')
  screen.getByText('Total participants: 1')
})

test('the buttons follow the meeting, whoever has changed it', async () => {
  const { change, changeParticipant, meeting } = draw()
  await press('Mute my audio')
  expect(meeting.getAudio()).toBe('muted')
  await press('UnMute')
  expect(meeting.getAudio()).toBe('on')
  act(() => change({ audio: 'muted' }))
  screen.getByRole('button', { name: 'UnMute' })

  expect(screen.queryByRole('button', { name: 'Cameras' })).toBeNull()
  await press('Start video')
  screen.getByRole('button', { name: 'Stop video' })
  screen.getByRole('button', { name: 'Cameras' })
  // No button is pressed here: the camera goes off in the meeting's state alone, and the label
  // must still change.
  act(() => changeParticipant(1, { isVideoOn: false }))
  screen.getByRole('button', { name: 'Start video' })
})

test('a refused microphone is told, and the next press starts the audio', async () => {
  const { change, meeting } = draw()
  act(() => change({ audio: 'none' }))
  // Only the first call fails; later ones reach the test meeting's own `startAudio`.
  const start = vi.spyOn(meeting, 'startAudio').mockRejectedValueOnce(new Error('NotAllowedError'))
  await press('UnMute')
  await screen.findByText(/^The microphone could not be started/)
  expect(meeting.getAudio()).toBe('none')
  await press('UnMute')
  await screen.findByRole('button', { name: 'Mute my audio' })
  expect(start).toHaveBeenCalledTimes(2)
  await waitFor(() => expect(screen.queryByText(/^The microphone could not be started/)).toBeNull())
})

test('while a device starts, further presses are ignored', async () => {
  const { meeting } = draw()
  let finish = () => {}
  // The mock never changes the meeting, so the button still says 'Start video' after `finish`, and
  // a third press can show that presses count again.
  const start = vi.spyOn(meeting, 'startVideo').mockReturnValue(new Promise((resolve) => (finish = resolve)))
  await press('Start video')
  await press('Start video')
  expect(start).toHaveBeenCalledTimes(1)
  await act(async () => finish())
  await press('Start video')
  expect(start).toHaveBeenCalledTimes(2)
})

test('the menu of a device switches to another one', async () => {
  const { meeting } = draw()
  const change = vi.spyOn(meeting, 'switchDevice')
  await press('Microphones and speakers')
  // The devices come from a promise, so the item has to be awaited.
  await userEvent.click(await screen.findByRole('menuitem', { name: 'Loudspeaker' }))
  expect(change).toHaveBeenCalledWith('audiooutput', 'loudspeaker')
  expect(screen.queryByRole('menu')).toBeNull()
})
