/*
 * Drives record forms against a server that is a plain object in memory. Tests write through
 * `form.change`, play the other users by assigning `server.badge`, and read the outcome from the
 * form, that object and the mocks. Many start from `edit`, which hands over a form whose first
 * read has ended. The order matters: a list without a merge rule closes the form to changes until
 * that read, so tests whose writing must count before the first answer give `holders` such a rule.
 * Services that call the form from within `save` stand for what happens while a save is on its
 * way.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import { createRecordForm, type RecordServices } from './createRecordForm'
import { MissingValue } from './MissingValue'
import { noList } from './noList'

interface Badge {
  name: string
  color: string
  holders: string[]
}
/**
 * Shared by all tests, so it must stay unchanged: they replace `server.badge` with spread copies
 * instead of writing into it. It is also compared by identity where a save must have left the
 * server alone.
 */
const stored: Badge = { name: 'Diver', color: 'blue', holders: ['Ada'] }

/** An edit of a badge that the server has, and that others change too. */
async function edit(services: Partial<RecordServices<Badge>> = {}) {
  // A holder, not a bare variable, so that tests can swap the badge after `edit` has returned and
  // the next `read` sees it.
  const server = { badge: stored }
  // The assignment is also the answer: the form gets back the stored badge, not a mere `true`.
  const save = vi.fn(async (badge: Badge) => (server.badge = badge))
  const read = async () => server.badge
  // What a test passes in comes last and so takes the place of the default `read` or `save`.
  const form = createRecordForm({ empty: stored, held: stored }, () => ({ read, save, ...services }))
  // `holders` has no merge rule here, so until this read has ended `change` would drop what it is
  // given without a word.
  await form.begin()
  const values = () => form.get().values
  return { form, server, save, values }
}

test('a save sends what others have changed along, and asks where it would replace that', async () => {
  const mayReplace = vi.fn(() => false)
  const { form, server, save } = await edit({ mayReplace })
  form.change(() => ({ name: 'Deep diver' }))
  // Another user changes a different key than the form did. The read before the save brings in
  // green, the typed name stays, and with no key changed on both sides there is nothing to ask.
  server.badge = { ...stored, color: 'green' }
  expect(await form.save()).toBe(true)
  expect(server.badge).toEqual({ ...stored, name: 'Deep diver', color: 'green' })
  expect(form.isUnsaved()).toBe(false)
  expect(mayReplace).not.toHaveBeenCalled()

  form.change(() => ({ color: 'red' }))
  server.badge = { ...server.badge, color: 'white' }
  // Both sides have changed the colour since the last save, and the answer is no. That ends the
  // save with `false` but without a failure, since the member decided it; red stays in the form
  // and white on the server.
  expect([await form.save(), form.get().failure]).toEqual([false, undefined])
  expect(mayReplace).toHaveBeenLastCalledWith(['color'])
  expect([server.badge.color, form.get().values.color]).toEqual(['white', 'red'])
  mayReplace.mockImplementation(() => {
    // After a yes the record is read once more, so this name, which was not changed here since the
    // last save, gets into what is sent instead of being overwritten with "Deep diver".
    server.badge = { ...server.badge, name: 'Pilot' } // while the question stands
    return true
  })
  expect(await form.save()).toBe(true)
  expect(server.badge).toMatchObject({ color: 'red', name: 'Pilot' })
  // The save that ended with a no didn't get as far as the service, so three presses make two
  // calls.
  expect(save).toHaveBeenCalledTimes(2)
})

test('a list that comes as null is no reason to take away what is known of it', async () => {
  const { form, server, values } = await edit()
  form.change(() => ({ name: 'Pilot' }))
  server.badge = { ...stored, holders: noList }
  // Handed over directly, such a record is ignored. The read within the save meets the same record
  // and throws, which is the failure expected next, and Ada is still there.
  form.takeOver(server.badge)
  expect([await form.save(), form.get().failure, values().holders]).toEqual([false, expect.any(Error), ['Ada']])

  server.badge = stored
  form.change(() => ({ holders: [] }))
  expect(await form.save()).toBe(true)
  // The stored list is known to be empty by now, so the same answer takes nothing away, and the
  // save goes through.
  server.badge = { ...server.badge, holders: noList }
  form.change(() => ({ holders: ['Ben'] }))
  expect(await form.save()).toBe(true)
  expect(server.badge).toEqual({ ...stored, name: 'Pilot', holders: ['Ben'] })
})

test('who goes back to how it was leaves what others have made of it', async () => {
  const { form, server, values } = await edit({ mayReplace: () => false })
  form.change(() => ({ name: 'Pilot', color: 'red' }))
  server.badge = { ...stored, color: 'green' }
  await form.readAnew()
  // Back to blue, where the edit began: the key counts as unchanged, and the save lets it give way
  // to green. Were it still a clash, `mayReplace` would say no and the save would return `false`.
  form.change(() => ({ color: stored.color }))
  expect(await form.save()).toBe(true)
  expect([server.badge, values()]).toEqual(Array(2).fill({ ...stored, name: 'Pilot', color: 'green' }))
})

test('who has taken over what others wrote follows them from there on', async () => {
  const { form, server, values } = await edit()
  form.change(() => ({ color: 'red' }))
  server.badge = { ...stored, color: 'green' }
  await form.readAnew()
  // Sets the colour to the stored one as last read, green, not to the blue the edit began with. It
  // equals what is stored from then on, so the next read may move it to white.
  form.restore('color')
  expect(values().color).toBe('green')
  server.badge = { ...stored, color: 'white' }
  await form.readAnew()
  expect(values().color).toBe('white')
})

test('of keys that belong together others’ don’t come between', async () => {
  const server = { badge: stored }
  const rules = { together: [['name', 'color'] as const] }
  const form = createRecordForm({ empty: stored, held: stored, rules }, () => ({
    read: async () => server.badge,
    save: async (badge) => (server.badge = badge),
  }))
  await form.begin()
  form.change(() => ({ name: 'Pilot' }))
  server.badge = { ...stored, color: 'green' }
  await form.save()
  // The name was changed here and the colour there, but the two go as a pair: the blue that
  // belonged to the typed name is sent, and green doesn't get between them.
  expect(server.badge).toEqual({ ...stored, name: 'Pilot' })
})

test.each([true, false])('who goes back after a save that failed halfway gets that stored: %s', async (isTold) => {
  let isAway = true
  const { form, server } = await edit({
    async save(badge, { settle }) {
      server.badge = badge
      // One run reports the colour as stored before the failure; the other leaves the form to find
      // that out by reading.
      if (isTold) settle({ color: badge.color })
      if (isAway) throw new Error('away')
      return true
    },
  })
  form.change(() => ({ name: 'Pilot', color: 'red' }))
  server.badge = { ...stored, color: 'green' }
  await form.save()
  isAway = false
  // Red has reached the server from here, so blue is now a change that must be sent. Taken for a
  // mere way back, it would leave red in the record.
  form.change(() => ({ color: stored.color }))
  expect(await form.save()).toBe(true)
  expect(server.badge).toEqual({ ...stored, name: 'Pilot' })
})

test('what the server said before a later answer is no news', async () => {
  let answerLate!: (badge: Badge) => void
  const late = new Promise<Badge>((answer) => (answerLate = answer))
  // Taken in order of asking: the first read of `begin` waits, the one before the save gets green,
  // and the one started within the save waits again.
  const answers = [late, { ...stored, color: 'green' }, late]
  const form = createRecordForm({ empty: stored, held: stored, rules: { merge: { holders: (mine) => mine } } }, () => ({
    read: async () => answers.shift()!,
    async save(badge) {
      // Asked before the save has answered, so what it brings later is older than the stored
      // record.
      asked.push(form.readAnew())
      return badge
    },
  }))
  const asked = [form.begin()]
  form.change(() => ({ name: 'Pilot' }))
  expect(await form.save()).toBe(true)
  // Both waiting reads now bring the blue Diver. Each was asked before an answer that has been
  // taken over since, so neither may undo the name or the green.
  answerLate(stored)
  await Promise.all(asked)
  expect(form.get().values).toEqual({ ...stored, name: 'Pilot', color: 'green' })
})

test('what is typed while a save goes on stays, and is unsaved', async () => {
  const { form, server, values } = await edit({
    async save(badge) {
      // Typed after the values were sent: the answer may update the colour, but must not put
      // "First" back or count "Later" as stored.
      form.change(() => ({ name: 'Later' }))
      return { ...badge, color: 'of the server' }
    },
  })
  form.change(() => ({ name: 'First' }))
  // The first call marks the form as saving before it waits for anything, so the second returns
  // `false` at once.
  const [first, second] = [form.save(), form.save()]
  expect(await Promise.all([first, second])).toEqual([true, false])
  expect(values()).toMatchObject({ name: 'Later', color: 'of the server' })
  expect(form.isUnsaved()).toBe(true)
  expect(server.badge).toBe(stored)
})

test('a save in steps goes on where it stopped', async () => {
  const sent: object[] = []
  let isAway = true
  const { form } = await edit({
    async save(_, { changes, settle }) {
      sent.push(changes)
      // The name counts as stored even though the step after it fails.
      settle({ name: 'Pilot' })
      if (isAway) throw new Error('away')
      return true
    },
  })
  form.change(() => ({ name: 'Pilot', color: 'red' }))
  // The server's badge is still the old one, so the look after the error finds no sign that the
  // save has arrived, and the error is told.
  expect(await form.save()).toBe(false)
  expect(form.get().failure).toMatchObject({ message: 'away' })
  isAway = false
  form.change(() => ({ holders: [] }))
  await form.save()
  expect(sent[0]).toEqual({ name: 'Pilot', color: 'red' })
  expect(form.isUnsaved()).toBe(false)
})

test('a step that ends when the next save is on its way takes nothing back that was typed since', async () => {
  const steps: RecordServices<Badge>['save'][] = [
    async (_, { settle }) => {
      settleLate = settle
      throw new Error('away') // another step
    },
    async () => {
      // The first save reports its red only while the second, which carries white, is under way.
      // The late report must not bring red back into the form, nor leave white as unsaved.
      settleLate({ color: 'red' })
      return true
    },
  ]
  let settleLate!: (stored: Partial<Badge>) => void
  const { form, values } = await edit({ save: (...record) => steps.shift()!(...record) })
  form.change(() => ({ name: 'Pilot', color: 'red' }))
  await form.save()
  form.change(() => ({ color: 'white' }))
  expect([await form.save(), values().color, form.isUnsaved()]).toEqual([true, 'white', false])
})

test.each([true, false])(
  'what others store during a save isn’t taken for typed here, also when its answer gets lost: %s',
  async (isLost) => {
    const { form, server, values } = await edit({
      async save(badge) {
        server.badge = { ...stored, color: 'green' }
        // The form learns of green while its own save, sent with blue, is still open. Neither the
        // answer nor its loss may turn that green into something typed here, or the white that
        // comes later would not be taken over.
        await form.readAnew()
        server.badge = { ...badge, color: 'green' }
        if (isLost) throw new Error('lost')
        return true
      },
    })
    form.change(() => ({ name: 'Pilot' }))
    expect(await form.save()).toBe(true)
    server.badge = { ...server.badge, color: 'white' }
    await form.readAnew()
    expect(values()).toEqual({ ...stored, name: 'Pilot', color: 'white' })
    expect([form.isUnsaved(), form.get().failure]).toEqual([false, undefined])
  },
)

test('a save that reached the server though its answer was lost is nobody else’s change', async () => {
  // Says no, so a save that took its own earlier values for somebody else's would fail here
  // instead of passing unnoticed.
  const mayReplace = vi.fn(() => false)
  let isLost = true
  const { form, server } = await edit({
    mayReplace,
    async save(badge) {
      server.badge = badge
      if (isLost) throw new Error('lost')
      return true
    },
  })
  form.change(() => ({ name: 'Pilot' }))
  await form.save()
  form.change(() => ({ name: 'Deep diver' }))
  isLost = false
  expect([await form.save(), server.badge.name]).toEqual([true, 'Deep diver'])
  expect(mayReplace).not.toHaveBeenCalled()

  isLost = true
  form.change(() => ({ name: 'Sailor' }))
  await form.save()
  // Goes back to what is stored, and the look after the lost answer has already found Sailor
  // there.
  form.reset()
  await form.begin()
  expect([form.get().values.name, form.isUnsaved()]).toEqual(['Sailor', false])
})

type Edit = Awaited<ReturnType<typeof edit>>
// Each row gives what reached the server, what the member does before it can be asked again, and
// what is expected then: `isTold` for a failure that still stands, `isOver` for a call of
// `onArrived`.
test.each<
  [string, Partial<Badge>, (edit: Edit) => void, { values: Partial<Badge>; isTold?: boolean; isOver?: boolean }]
>([
  ['arrived', { name: 'Pilot', color: 'red' }, () => {}, { values: { color: 'red' }, isOver: true }],
  [
    'arrived, and others have changed the rest',
    { name: 'Pilot', color: 'red', holders: ['Ben'] },
    () => {},
    { values: { holders: ['Ben'] }, isOver: true },
  ],
  [
    'arrived, and more is written by then',
    { name: 'Pilot', color: 'red' },
    ({ form }) => form.change(() => ({ color: 'white' })),
    { values: { color: 'white' } },
  ],
  [
    'arrived, and was given up',
    { name: 'Pilot', color: 'red' },
    ({ form }) => form.reset(),
    { values: { name: 'Pilot', color: 'red' } },
  ],
  ['arrived only in part', { name: 'Pilot' }, () => {}, { values: { color: 'red' }, isTold: true }],
])('a save without an answer has %s, as turns out once the server can be asked', async (_, arrived, goOn, expected) => {
  // The look is repeated over time until the server answers, so the clock is moved by hand.
  vi.useFakeTimers()
  onTestFinished(() => void vi.useRealTimers())
  let isDown = false
  const server = { badge: stored }
  const onArrived = vi.fn()
  const showStored = vi.fn()
  const edited = await edit({
    async read() {
      if (isDown) throw new TypeError('Failed to fetch')
      return server.badge
    },
    async save() {
      server.badge = { ...stored, ...arrived }
      // From here on reads fail too, so the form can't find out at once what has become of its
      // save.
      isDown = true
      throw new TypeError('Failed to fetch')
    },
    showStored,
  })
  const { form, values } = edited
  form.change(() => ({ name: 'Pilot', color: 'red' }))
  expect([await form.save(undefined, onArrived), form.get().failure]).toEqual([false, expect.any(TypeError)])
  goOn(edited)
  await vi.advanceTimersByTimeAsync(20_000)
  // The look reads the record first, and while that fails it gets no further: the list behind the
  // form isn't refreshed and no arrival is reported.
  expect([showStored, onArrived].map(({ mock }) => mock.calls.length)).toEqual([0, 0])
  isDown = false
  await vi.advanceTimersByTimeAsync(20_000)
  expect(values()).toMatchObject(expected.values)
  // Where all has arrived the failure goes, but `onArrived` runs only if nothing was written or
  // given up since. With just the name stored, red is still unsaved and the failure stays.
  expect([!!form.get().failure, onArrived.mock.calls.length]).toEqual([!!expected.isTold, expected.isOver ? 1 : 0])
  expect(showStored).toHaveBeenCalledOnce()
})

test('what has become incomplete since the press isn’t sent', async () => {
  const { form, save } = await edit()
  const saving = form.save(({ name }) => !!name)
  // Follows the press directly, while the save still waits. `isSavable` gets the values as they
  // are just before sending, finds the name empty and stops it.
  form.change(() => ({ name: '' }))
  expect([await saving, form.get().isSaving, save.mock.calls]).toEqual([false, false, []])
})

test.each([true, false])(
  'a save whose answer gets lost has succeeded where the record has it, as news have told before: %s',
  async (isBefore) => {
    const { form, server } = await edit({
      async save(badge) {
        server.badge = badge
        // The news comes before the error, so the look afterwards finds nothing new, yet the save
        // must still count as arrived.
        if (isBefore) form.takeOver(badge)
        throw new Error('lost')
      },
    })
    form.change(() => ({ name: 'Pilot' }))
    expect(await form.save()).toBe(true)
    expect([form.get().failure, form.isUnsaved()]).toEqual([undefined, false])
  },
)

test.each<[string, Partial<RecordServices<Badge>>, RegExp]>([
  ['the record can’t be read', { read: () => Promise.reject(new Error('away')) }, /away/],
  ['it is gone', { read: async () => null }, /gone/],
  ['it answers with no', { save: async () => false }, /refused/],
])('a save fails, and everything stays as written, when %s', async (_, services, message) => {
  let current: Partial<RecordServices<Badge>> = {}
  const { save } = await edit()
  const form = createRecordForm({ empty: stored, held: stored }, () => ({ read: async () => stored, save, ...current }))
  await form.begin()
  form.change(() => ({ name: 'Pilot' }))
  // Set after `begin`, so that the edit starts well and the trouble meets the save. The form asks
  // for its services anew each time, which is why the swap takes effect.
  current = services
  expect(await form.save()).toBe(false)
  expect(form.get()).toMatchObject({ values: { name: 'Pilot' }, failure: { message: expect.stringMatching(message) } })
  expect([save.mock.calls.length, form.isUnsaved()]).toEqual([0, true])
  current = {}
  expect([await form.save(), form.get().failure]).toEqual([true, undefined])
})

test('a record that is known but gone is not written on, unless somebody has begun', async () => {
  let badge: Badge | null = null
  const services = { read: async () => badge, save: async () => true }
  const rules = { merge: { holders: (mine: string[]) => mine } }
  const open = () => createRecordForm({ empty: stored, held: stored, rules }, () => services)
  const [looking, writing] = [open(), open()]
  const begun = [looking.begin(), writing.begin()]
  // Written before the answer that the record is gone. Having something to lose keeps this form
  // open, while the untouched one closes.
  writing.change(() => ({ name: 'Pilot' }))
  await Promise.all(begun)
  expect([looking.get().isReady, writing.get().isReady]).toEqual([false, true])
  badge = stored
  await looking.begin()
  expect(looking.get()).toMatchObject({ isReady: true, readFailure: undefined })
})

test('what can’t be read yet would be lost, too, and what is missing is told until somebody writes on', async () => {
  const missing = new MissingValue('name_missing', 'No name')
  const { form } = await edit()
  form.heldBack.add(() => missing)
  expect(form.isUnsaved()).toBe(true)
  await form.save()
  expect(form.get().failure).toBe(missing)
  // Writing on clears a failure that is a `MissingValue`; others stay until the next save.
  form.change(() => ({ name: 'Pilot' }))
  expect(form.get().failure).toBeUndefined()
})

test('fields hand over their last words, and a save waits for their uploads', async () => {
  const { form, save } = await edit()
  let answer: unknown
  form.heldBack.add(() => {
    form.change(() => ({ name: 'last words' }))
    return answer
  })
  // Asking makes the field hand over its name first, so the form counts as unsaved although no
  // upload or error is reported.
  expect(form.isUnsaved()).toBe(true)

  answer = new Error('No such date')
  await form.save()
  expect(form.get().failure).toBe(answer)

  answer = Promise.reject(new Error('The file is too large'))
  expect(form.isUnsaved()).toBe(true)
  await form.save()
  expect(form.get().failure).toMatchObject({ message: 'The file is too large' })
  expect(save).not.toHaveBeenCalled()

  // The upload ends by writing its result as a change and clearing `answer`, so when the field is
  // asked again there is nothing left to wait for.
  answer = Promise.resolve().then(() => {
    answer = undefined
    form.change(() => ({ color: 'uploaded' }))
  })
  expect(await form.save()).toBe(true)
  expect(save.mock.lastCall![0]).toMatchObject({ name: 'last words', color: 'uploaded' })
})

test('back at the start, what fields hand over as they go counts no more', async () => {
  const { form, save, values } = await edit()
  form.change(() => ({ name: 'Pilot' }))
  let endUpload!: () => void
  const upload = new Promise<void>((end) => (endUpload = end))
  form.heldBack.add(() => upload)
  const saving = form.save()
  form.reset()
  // After `reset` the form takes no changes until `open`, so a field that reports while it is
  // removed can't make the form unsaved again.
  form.change(() => ({ name: 'Last words' }))
  expect([values(), form.isUnsaved()]).toEqual([stored, false])
  endUpload()
  expect([await saving, save.mock.calls]).toEqual([false, []])
  form.heldBack.clear()
  form.open() // the fields are drawn anew
  form.change(() => ({ name: 'Sailor' }))
  expect(values().name).toBe('Sailor')
})

test.each([true, false])('a save that was cancelled on its way disturbs no later edit: %s', async (isStored) => {
  const { form, values } = await edit({
    async save() {
      // Cancelled and begun anew while the service is still at work: the old save has lost its say
      // over the result, and even a refusal is not shown in the new edit.
      form.reset()
      form.open()
      form.change(() => ({ color: 'red' }))
      return isStored
    },
  })
  form.change(() => ({ name: 'Pilot' }))
  expect([await form.save(), form.get().failure]).toEqual([false, undefined])
  // If the save was stored after all, its name becomes the new basis; if not, Diver remains. The
  // red of the later edit stays unsaved either way.
  expect(values()).toEqual({ ...stored, name: isStored ? 'Pilot' : 'Diver', color: 'red' })
  expect(form.isUnsaved()).toBe(true)
})

test('a list that nobody merges isn’t changed before the server has told what is in it', async () => {
  const holders = ['Ada', 'Ben']
  const services = { read: async () => ({ ...stored, holders }), save: async () => true }
  const form = createRecordForm({ empty: stored, held: stored }, () => services)
  const merging = createRecordForm(
    { empty: stored, held: stored, rules: { merge: { holders: (mine) => mine } } },
    () => services,
  )
  expect([form.get().isReady, merging.get().isReady]).toEqual([false, true])
  // Dropped, since the form knows only of Ada: emptying the list now would also remove Ben, of
  // whom nobody here has heard.
  form.change(() => ({ holders: [] }))
  await form.begin()
  expect(form.get()).toMatchObject({ isReady: true, values: { holders } })

  const nextEdit = form.begin()
  // A second edit closes the form again, as the list may have changed since the last read.
  expect(form.get().isReady).toBe(false)
  await nextEdit
  expect(form.get().isReady).toBe(true)
})

test('a new record is made once, and what the client fills in is no reason to ask', async () => {
  const save = vi.fn(async () => true)
  const form = createRecordForm({ empty: stored }, () => ({ read: undefined, save }))
  form.preset(() => ({ color: 'red' }))
  expect(form.isUnsaved()).toBe(false)
  form.change(({ holders }) => ({ holders: [...holders, 'Ben'] }))
  // Applied to the start as well as to the current values: Cy comes before Ada in both, and only
  // Ben is left as a change.
  form.preset(({ holders }) => ({ holders: ['Cy', ...holders] }))
  expect([form.get().values.holders, form.isUnsaved()]).toEqual([['Cy', 'Ada', 'Ben'], true])
  await form.save()
  // Without a `read` there is no stored record to go on with, so the second call returns `false`
  // before it reaches the service.
  await form.save()
  expect(save).toHaveBeenCalledOnce()
})
