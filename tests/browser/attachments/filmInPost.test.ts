/*
 * Follows one film from its upload by the author to a reader who watches it as a stream. The
 * notice that processing is done gets lost on purpose, so the author's page has to find out by
 * itself after the server's return. Then chapters, a thumbnail and subtitles are added, and a
 * second browser page checks each of them after publishing.
 */
import { readFileSync } from 'node:fs'
import { expect } from 'vitest'
import { drawMember, openAs, openElsewhere } from '../member'
import { forgiveProblems, test, UNREACHABLE } from '../test'
import { drawWords, readPost, writingOf } from '../writing'
import { playerOf } from './films'

test('a film that gets ready while its author is offline plays all the same, and its readers find what was added to it', async ({
  page,
  browser,
  random,
  problems,
  server,
}) => {
  const { tenant } = server
  const draw = () => drawWords(random, 1)
  const [title, name, early, late, label, line] = [draw(), draw(), draw(), draw(), draw(), draw()]
  const [author, reader] = [7, 8].map((id) => drawMember(tenant, random, { id }))
  await openAs(page, tenant, author!, '/calendar')
  const { drawer, begin, press, expectClosed, ...written } = writingOf(page)
  const pick = (group: string, file: { name: string; mimeType: string; buffer: Buffer }) =>
    drawer.getByRole('group', { name: group }).locator('input[type=file]').setInputFiles(file)

  await begin('Timetables', 'Films')
  await written.title.fill(title)
  // Held before the upload so that the notice cannot reach the page while the server is still
  // running.
  const finishProcessing = tenant.hold('attachmentDoneProcessing')
  const film = readFileSync('tenant/films/voyage.mp4')
  await pick('Film', { name: `${name}.mp4`, mimeType: 'video/mp4', buffer: film })
  await drawer.getByText('Video is processing').waitFor()
  const further = await openElsewhere(browser, tenant, reader!)
  // what the page asks by itself has been answered: now only the notice could tell
  await expect.poll(() => tenant.received('GetAttachment').length).toBeGreaterThan(1)
  // The order matters: the server stops first, and the notice is let go only when no page is
  // connected to receive it.
  await server.stop()
  finishProcessing()
  const { id, url: file } = tenant.data.attachments.at(-1)!
  // The film is ready in the data before the server returns, so what the page asks then can be
  // answered with a finished film.
  await expect.poll(() => tenant.data.films.get(id)!.processing).toBe(false)
  await server.restart()
  await press('Play')
  const own = playerOf(page)
  await expect.poll(own.position).toBeGreaterThan(0)

  await press('Chapters')
  await press('Edit chapters')
  const dialog = page.getByRole('dialog', { name: 'Add chapter' })
  // Entered in the wrong order and in two ways of writing time. The reader gets them sorted and
  // written alike, as 00:00:02 and 00:00:11.
  for (const [chapter, time] of Object.entries({ [late]: '11', [early]: '00:02' })) {
    await press('Add chapter')
    await dialog.getByRole('textbox', { name: 'Label' }).fill(chapter)
    await dialog.getByRole('textbox', { name: 'Timestamp' }).fill(time)
    await page.keyboard.press('Enter')
    await dialog.waitFor({ state: 'detached' })
  }
  const position = await own.position()
  await press('Pick thumbnail')
  await press('Picture 3')
  // The position is taken before the thumbnail is picked. A player that was built anew would start
  // from zero and fall behind it.
  expect(await own.position(), 'the film goes on').toBeGreaterThan(position)
  await press('Save changes')
  await press('Options')
  // The line is shown from second 10 to 59, so it is there when the reader jumps to the chapter at
  // 11.
  const subtitles = Buffer.from(`1\n00:00:10,000 --> 00:00:59,000\n${line}`)
  await pick('Manage subtitles', { name: `${name}-en.srt`, mimeType: 'text/plain', buffer: subtitles })
  // The language is taken from the end of the file name, here "-en".
  await press('Edit: en')
  await page.keyboard.press('ControlOrMeta+A')
  // The "-!" at the end is not kept: the button that appears carries the label alone.
  await page.keyboard.type(`${label}-!`)
  await page.keyboard.press('Enter')
  await drawer.getByRole('button', { name: `Edit: ${label}`, exact: true }).waitFor()
  await press('Publish')
  await expectClosed()

  const post = await readPost(further, tenant.data.posts.at(-1)!.id)
  const picture = post.getByRole('img', { name: 'Video preview' })
  // The third picture was picked, and the address of the preview ends in its number.
  expect(await picture.getAttribute('src')).toMatch(/-3\.jpg$/)
  const continueStream = tenant.hold(`GET /streams/${id}/3.m4s`) // from second 12 on
  await post.getByRole('button', { name: 'Chapters' }).click()
  const chapters = post.getByRole('region', { name: 'Chapters' }).getByRole('listitem')
  await expect.poll(() => chapters.allInnerTexts()).toEqual([`00:00:02\n${early}`, `00:00:11\n${late}`])
  await post.getByRole('button', { name: late }).click()
  const player = playerOf(further)
  // Paused so that the film stays within the subtitle while the menus are gone through.
  await player.press(/pause/)
  for (const entry of [/more/, /captions/, RegExp(`^${label}$`)]) await player.press(entry)
  await expect.poll(player.subtitles).toEqual([line])
  // The streams expire while a piece is still held, so getting past second 12.5 shows that playing
  // goes on after that.
  tenant.expireStreams()
  continueStream()
  await player.press(/play/)
  await expect.poll(player.position).toBeGreaterThan(12.5)
  // The uploaded file itself must not have been asked for, or the film could have played without
  // the stream.
  expect(tenant.received(`GET ${new URL(file!).pathname}`), 'all comes from the stream').toEqual([])
  for (const ofOutage of [UNREACHABLE, /^WebSocket connection/]) forgiveProblems(problems, ofOutage)
})
