/*
 * Mounts a film with its cover, player and chapters, presses its buttons and fires the media
 * events a browser would, then looks at the video element. Each test starts with `showFilm`, whose
 * props win over its defaults, and waits with `findPlayer` until the player was told to play.
 * Reports and completed posts gather in `told`, requests in `sent`, so their order and number can
 * be checked.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { renderWithTenant } from 'tests/renderWithTenant'
import { beforeEach, expect, type Mock, test, vi } from 'vitest'
import { useUpdateVideoChapters } from '~/graphql/hooks/attachments/mutation/useUpdateVideoChapters'
import { useLazyAttachment } from '~/graphql/hooks/attachments/query/useLazyAttachment'
import { useVideoChapters } from '~/graphql/hooks/attachments/query/useVideoChapters'
import * as streams from './attachStream'
import { ProvisionedVideo, type ProvisionedVideoProps } from './ProvisionedVideo'

const src = 'https://films.test/voyage.mp4'

// Media don't play here.
beforeEach(() => {
  // `useFilm` calls `catch` on what `play` returns, so it has to be a promise.
  vi.spyOn(HTMLMediaElement.prototype, 'play').mockResolvedValue()
  vi.spyOn(HTMLMediaElement.prototype, 'load').mockReturnValue()
})

/**
 * `push` returns the new length, at least 1, so whether a report is accepted depends on
 * `isRefused` alone.
 */
function showFilm({ isRefused = false, ...props }: Partial<ProvisionedVideoProps> & { isRefused?: boolean } = {}) {
  /** Reports and completed posts, in their order. */
  const told: unknown[] = []
  const { sent } = renderWithTenant(
    <ProvisionedVideo
      attachmentId={20}
      src={src}
      typeSpecificProps={{ processing: false }}
      trackUserVideoViewTime={async (seconds) => told.push(seconds) > 0 && !isRefused}
      useVideoChaptersHook={useVideoChapters}
      useUpdateVideoChaptersHook={useUpdateVideoChapters}
      useLazyAttachmentHook={useLazyAttachment}
      useMarkTrainingCompletedHook={() => ({ markCompleted: (post) => void told.push(post) })}
      {...props}
    />,
  )
  return {
    told,
    reads: () => sent.filter((operation) => 'GetAttachment' in operation).length,
    play: () => screen.getByRole('button', { name: 'Play' }),
    /** It gets its film once it is in the page. */
    findPlayer: () =>
      waitFor(() => {
        // Until the cover has made way there is no video: `player?.play` is undefined, the
        // expectation throws and `waitFor` looks again.
        const player = document.querySelector('video')!
        expect(player?.play).toHaveBeenCalled()
        return player
      }),
  }
}

const hlsUrl = 'https://films.test/a.m3u8'
const answeringBy = (getAttachment: Mock) => () =>
  ({ getAttachment }) as unknown as ReturnType<typeof useLazyAttachment>

test('a stream plays from the addresses that are known when the server doesn’t tell them anew', async () => {
  // It has to return a function: `useFilm` takes nothing for a stream that can't be played, and
  // plays the uploaded file.
  const attach = vi.spyOn(streams, 'attachStream').mockReturnValue(() => {})
  const { play, findPlayer } = showFilm({
    typeSpecificProps: { hlsUrl, hlsFiles: [['https://films.test/1.ts?token=1']] },
    useLazyAttachmentHook: answeringBy(vi.fn().mockRejectedValue(new Error('Not now'))),
  })
  await userEvent.click(play())
  await findPlayer()
  const [[, { url, findFile }]] = attach.mock.calls as [Parameters<typeof streams.attachStream>]
  expect([url, findFile('https://films.test/1.ts')]).toEqual([hlsUrl, 'https://films.test/1.ts?token=1'])
})

test('a stream without known addresses stays a cover until the server has answered; without any the uploaded film plays', async () => {
  // The first answer fails, and no files are known to fall back on. The second names none, so
  // `hlsUrl` is dropped and `src` is left.
  const getAttachment = vi
    .fn()
    .mockRejectedValueOnce(new Error('Not now'))
    .mockResolvedValue({ getAttachment: { typeSpecificProps: { hlsUrl, hlsFiles: null } } })
  const { play, findPlayer } = showFilm({
    typeSpecificProps: { hlsUrl },
    useLazyAttachmentHook: answeringBy(getAttachment),
  })
  const user = userEvent.setup()
  await user.click(play())
  await waitFor(() => expect(screen.queryByRole('status')).toBeNull())
  expect(screen.queryByRole('alert')).toBeNull()
  await user.dblClick(play())
  expect((await findPlayer()).src).toBe(src)
  // One reading for the first press and one for the whole double click.
  expect(getAttachment).toHaveBeenCalledTimes(2)
})

test('a film starts at the chosen chapter, and goes on there when it breaks off', async () => {
  const { reads, findPlayer } = showFilm()
  const user = userEvent.setup()
  await user.click(screen.getByRole('button', { name: 'Chapters' }))
  await user.click(await screen.findByRole('button', { name: /Noon/ }))
  const player = await findPlayer()
  // No reading yet: without an `hlsUrl` the film starts from the properties it was given.
  expect([player.src, player.currentTime, reads()]).toEqual([src, 20, 0])
  // The second click of a double click on the chapter pauses nothing; those on the film itself are the browser's.
  expect([2, 1, 2].map((detail) => fireEvent.click(player, { detail }))).toEqual([false, true, true])

  player.currentTime = 31
  // Taken away so that the expectation below proves that the source was set anew.
  player.removeAttribute('src')
  fireEvent.error(player)
  await waitFor(() => expect([player.src, player.currentTime, reads()]).toEqual([src, 31, 1]))
  expect(player.play).toHaveBeenCalledTimes(2)

  // broken at that place, rather than the connection
  fireEvent.error(player)
  await user.click(await screen.findByRole('button', { name: 'Try again' }))
  expect(screen.queryByRole('alert')).toBeNull()
  // The second error came 0 s from the first, less than the 1 s that counts as the same place, so
  // nothing was read again before the message.
  expect([player.currentTime, reads()]).toEqual([31, 1])
  expect(player.play).toHaveBeenCalledTimes(3)
})

test('a film whose host refuses what captions ask for plays without them', async () => {
  const subtitles = [{ type: 'en', file: 'https://captions.test/en.vtt' }]
  const { play, findPlayer } = showFilm({ typeSpecificProps: { processing: false, subtitles } })
  await userEvent.click(play())
  const player = await findPlayer()
  expect(player.crossOrigin).toBe('anonymous')
  // The first error, at 0 s, only makes the film play again. The second, at the same place, takes
  // `crossOrigin` away before the third play.
  for (const plays of [2, 3]) {
    fireEvent.error(player)
    await waitFor(() => expect(player.play).toHaveBeenCalledTimes(plays))
  }
  expect(player.crossOrigin).toBeNull()
})

// Ending at 59.1 of 60 s still completes the post, ending at 40 s doesn't, nor does a refused
// report. The `undefined` is the report at the end, which comes before the completed post.
test.each([
  { postId: 96, endsAt: 59.1, told: [undefined, { postId: 96 }] },
  { postId: 96, endsAt: 60, isRefused: true, told: [undefined] },
  { postId: 96, endsAt: 40, told: [undefined] },
  { postId: undefined, endsAt: 60, told: [] },
])('a film of 60 s in post $postId that ends at $endsAt s tells $told', async ({ endsAt, told: atEnd, ...film }) => {
  const { told, play, findPlayer } = showFilm(film)
  await userEvent.click(play())
  const player = await findPlayer()
  Object.defineProperty(player, 'duration', { value: 60 })
  // Only now, as the click and `findPlayer` above wait on real timers.
  vi.useFakeTimers()
  const pass = (seconds: number) => act(() => vi.advanceTimersByTimeAsync(seconds * 1000))

  player.currentTime = 3
  fireEvent.play(player)
  fireEvent.playing(player)
  player.currentTime = 8
  await pass(6)
  fireEvent.pause(player)
  await pass(20)
  // `splice(0)` empties the list as well, so the last expectation sees only what the end adds. The
  // 20 s after the pause told nothing.
  expect(told.splice(0)).toEqual([3, 8])

  player.currentTime = endsAt
  fireEvent.ended(player)
  await pass(20)
  expect(told).toEqual(atEnd)
})
