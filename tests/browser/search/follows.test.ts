/*
 * Ben and Ada share two rooms and each have a saved search of the same name. Ben follows one room,
 * finds it in the list of subscriptions and ends it at the second try, then ends the search; pages
 * reached through the history must show the change. Ada then ends Ben's subscription to the other
 * room from Ben's profile, and what Ada follows must be untouched.
 */
import type { Page } from 'playwright-core'
import type { Tenant } from 'tenant/src/tenant'
import { expect } from 'vitest'
import { openAs, openElsewhere } from '../member'
import { chooseInProfileMenu } from '../page'
import { expectProblems, test } from '../test'
import { drawWords } from '../writing'

type Member = Tenant['data']['members'][number]
type Room = Tenant['data']['rooms'][number]

const followsOn = (page: Page) => {
  const remove = (name: string) => page.getByRole('button', { name: `End subscription: ${name}`, exact: true })
  return {
    remove,
    async end(name: string) {
      await remove(name).click()
      const dialog = page.getByRole('dialog')
      await dialog.getByRole('button', { name: 'Confirm' }).click()
      await dialog.waitFor({ state: 'detached' })
    },
  }
}

test('what a member follows is listed without a reload, and ended once the server agrees, for that member alone', async ({
  page,
  browser,
  random,
  problems,
  server: { tenant },
}) => {
  const [ada, ben] = tenant.data.members as [Member, Member]
  // Both have to be members of the rooms, since each of them opens or follows one.
  const [other, room] = tenant.data.rooms.filter(({ memberIds }) =>
    [ada, ben].every(({ id }) => memberIds.includes(id)),
  ) as [Room, Room]
  const search = drawWords(random)
  for (const each of [room, other]) {
    each.name = drawWords(random, 2)
    // Emptying the lists of both rooms and their folders leaves no earlier subscription that could
    // make a button start out as “Subscribed”.
    for (const { subscriberIds } of [each, ...each.folders]) subscriberIds.splice(0)
  }
  // A new array for each room and folder: with a shared one, removing a member from one list would
  // remove them from the others too.
  for (const each of [other, ...other.folders]) each.subscriberIds = [ada.id, ben.id]
  for (const { id: userId } of [ada, ben]) {
    // Counting on from the length gives the two searches different ids, so ending Ben's can be
    // told from ending Ada's though they have the same name and query.
    const id = tenant.data.savedSearches.length + 1
    const name = search
    tenant.data.savedSearches.push({
      id,
      userId,
      name,
      searchValue: `q=${search}&`,
      subscribed: true,
      createdTimestamp: id,
    })
  }
  const { remove, end } = followsOn(page)
  // The label tells the state, and the match is exact because one label begins with the other.
  const follow = (on: Page, isFollowed: boolean) =>
    on
      .getByRole('main')
      .getByRole('button', { name: isFollowed ? 'Subscribed' : 'Subscribe', exact: true })
      .first()

  await openAs(page, tenant, ben, `/rooms/${room.id}`)
  await follow(page, false).click()
  await follow(page, true).waitFor()
  await chooseInProfileMenu(page, 'Subscriptions')
  await remove(room.name).waitFor()

  const reason = `Not ${drawWords(random, 1)}`
  tenant.reply('RemoveSubscription', { error: reason, times: 1 })
  await end(room.name)
  // The list takes the entry back after the refusal, which is why it is waited for again before
  // the second try.
  await page.getByRole('alert').getByText('Your changes have been reverted.').waitFor()
  await expectProblems(problems, new RegExp(reason))
  await remove(room.name).waitFor()
  await end(room.name)
  await remove(room.name).waitFor({ state: 'detached' })
  await page.goBack()
  await follow(page, false).waitFor()

  await chooseInProfileMenu(page, 'Subscriptions')
  await page.getByRole('link', { name: search }).click()
  await follow(page, true).waitFor()
  // Going back and forward instead of loading anew tests whether the search screen learns of a
  // subscription that was ended elsewhere in the app.
  await page.goBack()
  await end(search)
  await page.goForward()
  await follow(page, false).waitFor()

  // Ben's saved search is ended by now. Ada's of the same name must still count as followed.
  const atAda = await openElsewhere(browser, tenant, ada, `/search?q=${search}&`)
  await follow(atAda, true).waitFor()
  await atAda.getByRole('link', { name: other.name }).click()
  await follow(atAda, true).waitFor()
  await atAda.getByRole('tab', { name: 'Members' }).click()
  await atAda.locator('[data-rows]').getByText(ben.displayName).click()
  await atAda.getByRole('tab', { name: 'Subscriptions' }).click()
  await followsOn(atAda).end(other.name)
  await followsOn(atAda).remove(other.name).waitFor({ state: 'detached' })
  // The first room has lost Ben, who was its one subscriber; the other keeps Ada after Ben was
  // taken off.
  expect([room, other].map(({ subscriberIds }) => subscriberIds)).toEqual([[], [ada.id]])
  await follow(atAda, true).waitFor()
  await chooseInProfileMenu(atAda, 'Subscriptions')
  await atAda.getByRole('link', { name: search }).click()
  await follow(atAda, true).waitFor()
})
