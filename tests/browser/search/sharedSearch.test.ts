/*
 * Checks that the address of a search carries all of it: whoever opens it sees the same results.
 * One test goes through tags with awkward characters, the other fills a whole form and adds the
 * filters common to posts. Both compare the first member's screen with that of a second one, who
 * is given nothing but the address.
 */
import { holdsBadge } from 'tenant/src/data/badges'
import { publishPost } from 'tests/publishPost'
import { expect } from 'vitest'
import { listOf } from '../feed'
import { openAs, openElsewhere } from '../member'
import { searchOf } from '../searching'
import { test } from '../test'
import { drawWords } from '../writing'

test('a tag leads to its search, and on to that of another one, whose addresses show others the same', async ({
  page,
  browser,
  random,
  server: { tenant },
}) => {
  const [ada, , chiara] = tenant.data.members
  const word = () => drawWords(random, 1)
  const [both, first, second, half, tag, part] = [word(), word(), word(), word(), word(), word()]
  // The tag contains characters with a meaning in addresses. If it were cut at the &, only its
  // first part would be left, which is a tag of its own on the post called half; that post would
  // then turn up in the results.
  const oddTag = `${part}&${word()}+%#`
  const { id } = await publishPost(tenant, { title: both, tags: [tag, oddTag] })
  await publishPost(tenant, { title: first, tags: [tag] })
  await publishPost(tenant, { title: second, tags: [oddTag] })
  await publishPost(tenant, { title: half, tags: [part] })

  const { shown } = searchOf(page)
  const article = page.getByRole('article')
  await openAs(page, tenant, ada!, `/posts/${id}`)
  await article.getByRole('button', { name: `# ${tag}` }).click()
  // The newest comes first: the post with both tags was published before the other.
  const ofTag = [`#${tag}`, [first, both]]
  await expect.poll(shown).toEqual(ofTag)
  await listOf(page).row(both).click()
  await article.getByRole('button', { name: `# ${oddTag}` }).click()
  const ofOddTag = [`#${oddTag}`, [second, both]]
  await expect.poll(shown).toEqual(ofOddTag)
  const address = page.url()
  await page.reload()
  await expect.poll(shown).toEqual(ofOddTag)
  await page.goBack()
  await expect.poll(shown).toEqual(ofTag)

  const other = await openElsewhere(browser, tenant, chiara!, address)
  await expect.poll(searchOf(other).shown).toEqual(ofOddTag)
  // The first page has gone back by now, so its address is that of the plain tag, while the one
  // noted earlier was for the odd tag.
  await other.goto(page.url())
  await expect.poll(searchOf(other).shown).toEqual(ofTag)
  await other.context().close()
})

// One post meets every condition, two copies differ only where the search allows it or in their
// room, and the rest each miss one condition. If a filter were lost on its way through the
// address, its near miss would appear in the list.
test('a search by all that a form can ask for shows others the same, who add to it', async ({
  page,
  browser,
  random,
  server: { tenant },
}) => {
  const { data } = tenant
  const [ada, ben, chiara, dmitri, eva, ...others] = data.members
  const awarded = others.find((member) => holdsBadge(member, 1))!
  const ship = `${drawWords(random, 1)} & 100% +#`
  const passengers = 100 + Math.floor(random() * 1000)
  const [lounge, timetables, dockyard] = [4, 5, 8].map((roomId) => data.rooms.find(({ id }) => id === roomId)!)
  for (const room of [lounge, timetables, dockyard]) room!.name = drawWords(random, 2)
  // Seconds, at noon local time: far enough from midnight that the day is beyond doubt.
  const noon = (day: string) => Date.parse(`${day}T12:00`) / 1000
  const form = {
    ship: `MS ${ship}`,
    passengers,
    berth: 'South quay',
    due_date: noon('2031-03-05'),
    seaworthy: true,
    inspectors: `users-${dmitri!.id}`,
    harbours: '45',
    weather: 'Rough%20sea',
    checked: 'Deep%20sea%20gear',
    insured: 1,
  }
  // No author is given here, yet the search below asks for posts by Ben, so the default of
  // publishPost has to remain Ben.
  const post = await publishPost(tenant, { roomId: 8, folderId: 26, title: drawWords(random), form })
  post.createdTimestamp = noon('2026-03-05')
  /** The same post once more, with these changes. */
  const addPost = (changes: Partial<typeof post>, values: Record<string, unknown> = {}) => {
    // A deep copy, since title and form values are changed afterwards and would otherwise change
    // in the original too. The id follows that of the last post.
    const copy = Object.assign(structuredClone(post), { id: data.posts.at(-1)!.id + 1 }, changes)
    copy.content.title = drawWords(random)
    for (const [name, value] of Object.entries(values)) copy.content.form[name] = { name, value }
    data.posts.push(copy)
    return copy.content.title
  }
  // With 350 passengers the search runs from 350 to 351: the first post lies on the lower bound,
  // this one on the upper, and the near miss has 349. Of the ticked “Deep sea gear” and “100%”
  // this copy has just the second, so one match among them must do.
  const inLounge = addPost({ roomId: lounge!.id }, { checked: ['100%', 'Hull'], passengers: passengers + 1 })
  const inTimetables = addPost({ roomId: timetables!.id })
  // Each of the others lacks one thing.
  for (const changes of [
    { userId: awarded.id },
    { createdTimestamp: noon('2026-03-03') },
    { createdTimestamp: noon('2026-03-08') },
  ])
    addPost(changes)
  // One copy for each field, in which that field alone has a value the search rules out. The date,
  // for instance, is 7 March, while the range ends on the 5th.
  for (const [name, value] of Object.entries({
    ship: 'MS',
    passengers: passengers - 1,
    berth: 'North quay',
    due_date: noon('2031-03-07'),
    seaworthy: false,
    inspectors: [{ user_id: eva!.id }],
    harbours: [{ name: 'Kiel', value: 10 }],
    weather: 'Calm',
    checked: 'Hull',
    insured: 0,
  }))
    addPost({}, { [name]: value })

  const { filters, field, choose, pick, held, shown, show } = searchOf(page)
  await openAs(page, tenant, ada!, '/search')
  await choose('Filter options', 'Inspection')
  await pick('Badge of the inspector', 'First aider')
  await field('Ship').fill(ship)
  await field('Min').fill(`${passengers}`)
  await field('Max').fill(`${passengers + 1}`)
  await choose('Berth', 'South quay')
  await field('From').fill('03/04/2031')
  // The post is due at noon on this last day, so the range must include the day itself and not
  // stop where it begins.
  await field('To').fill('03/05/2031')
  await filters.getByRole('checkbox', { name: 'Seaworthy' }).check()
  await pick('Inspectors', dmitri!.displayName)
  await pick('Harbours', 'Visby')
  await filters.getByRole('radio', { name: 'Rough sea' }).check()
  for (const name of ['Deep sea gear', '100%', 'Insured']) await filters.getByRole('checkbox', { name }).check()
  await filters.getByRole('switch', { name: 'More filters' }).check()
  await pick('Written by', ben!.displayName)
  await pick('Rooms', dockyard!.name)
  await pick('Rooms', lounge!.name)
  // The form's own date has fields of the same names, so the last pair is the one for the date of
  // the post. A range from a day to the same day must find what was written at its noon.
  await field('From').last().fill('03/05/2026')
  await field('To').last().fill('03/05/2026')
  // Taken before leaving the tab, to be compared with what the second member's filters hold.
  const filled = await held()
  await show('Results')
  // The copies keep the original's creation time, and the one added later is listed first.
  const inTwoRooms = [inLounge, post.content.title]
  await expect.poll(shown).toEqual(['', inTwoRooms])

  const other = await openElsewhere(browser, tenant, chiara!, page.url())
  const search = searchOf(other)
  await expect.poll(search.shown).toEqual(['', inTwoRooms])
  await search.show('Filters')
  // the names in a data set can't be looked up
  await expect.poll(search.held).toBe(filled.replace(' Visby', ''))
  await search.pick('Rooms', timetables!.name)
  await search.show('Results')
  // The copy in the third room met all else from the start. Adding its room brings it in, which
  // shows that the filters taken from the address still work and can be built on.
  await expect.poll(search.shown).toEqual(['', [inTimetables, ...inTwoRooms]])
  await other.context().close()
})
