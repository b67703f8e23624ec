import { groupBy, omit, partition } from 'es-toolkit'
import { createStore } from 'kits/react-tools/createStore'
import { nameOf, setMember } from './member'
import { isNativeShell } from './nativeShell'
import {
  asidePlace,
  copyPlace,
  emptyingListeners,
  type FormPlace,
  getKnownOwner,
  joinLuggage,
  type Luggage,
  luggagePlace,
  type Owner,
  openPacking,
  personOf,
} from './packing'

export type { Luggage, Parcel } from './packing'

interface WaitingWork {
  /** The forms that aren't open while words of this member wait for them, by the names of their parcels. */
  forms: Record<string, FormPlace>
  /** What waits until its administrator goes on as another member. */
  aside: readonly Luggage[]
}
const nothing: WaitingWork = { forms: {}, aside: [] }
export const waitingWork = createStore(nothing)
emptyingListeners.add(() => waitingWork.set(nothing))

const isAtSameTenant = ({ tenant = getKnownOwner()?.tenant }: Owner) => tenant === getKnownOwner()?.tenant
const isOf = (luggage: Owner) => luggage.memberId === getKnownOwner()?.memberId && isAtSameTenant(luggage)

const read = () => {
  const luggage = luggagePlace.read()
  return luggage && isOf(luggage) ? luggage : undefined
}

/** Forms on the screen, whose words come back once their record is read. */
const openForms = new Set<string>()
function findLeftForms() {
  const { contents = {}, forms = {} } = read() ?? {}
  const isLeft = (name: string) => name in contents && !openForms.has(name)
  waitingWork.set({ forms: Object.fromEntries(Object.entries(forms).filter(([name]) => isLeft(name))) })
}
/** For a form that takes its parcel back later on; returns what ends that. */
export function expectParcel(name: string) {
  openForms.add(name)
  findLeftForms()
  return () => {
    openForms.delete(name)
    findLeftForms()
  }
}

function keep(luggage?: Luggage) {
  if (luggage && Object.keys(luggage.contents).length) luggagePlace.write(luggage)
  else luggagePlace.remove()
  findLeftForms()
}
function setAside(aside: readonly Luggage[]) {
  if (aside.length) asidePlace.write([...aside])
  else asidePlace.remove()
  waitingWork.set({ aside })
}

const toOwner = ({ memberId, tenant, memberName, actorId }: Owner): Owner => ({ memberId, tenant, memberName, actorId })

/** Keeps work for another screen that its member is being led to. False: it can't be kept. */
export function handOver(name: string, content: unknown): boolean {
  const owner = getKnownOwner()
  if (!owner) return false
  const before = read() ?? { ...toOwner(owner), contents: {} }
  return luggagePlace.write({ ...before, contents: { ...before.contents, [name]: content } })
}

/** What only leads back to what the server has is nothing to wait for. */
const holdsWork = ({ contents, saved = [] }: Luggage) => Object.keys(omit(contents, saved)).length > 0

/**
 * To be called once a member is known, before anything of theirs is drawn. Returns the path where their work is taken up
 * again. What an administrator has left as another member waits until they go on as that one again, and what they have left
 * as themselves until they are back; that of anybody else is dropped. `getPath` tells where the member is at a later moment.
 */
export function unpackFor(memberId: number, getPath: () => string, memberName?: string): string | undefined {
  const owner = openPacking(memberId, memberName, getPath)
  setMember(nameOf(memberId))
  const copy = copyPlace.read()
  const all = [...(asidePlace.read() ?? []), luggagePlace.read() ?? [], copy ?? []].flat()
  const [own, others] = partition(all, (each) => isOf(each) && (!owner.actorId || each.actorId === owner.actorId))
  const waiting = others.filter((each) => isAtSameTenant(each) && personOf(each) === personOf(owner) && holdsWork(each))
  copyPlace.remove()
  setAside(Object.values(groupBy(waiting, ({ memberId }) => memberId)).map((each) => each.reduce(joinLuggage)))
  // A browser loads the page at its own address. The shell begins at the start page, unless a message or a link has opened it.
  const leads = (each: Luggage) => each !== copy || (isNativeShell() && getPath() === '/')
  const path = own.find((each) => each.path && leads(each))?.path
  // what an administrator wrote as this member is the member's own from now on, as is all that joins it
  keep(own.length ? { ...omit(own.reduce(joinLuggage), ['path']), ...toOwner(owner) } : undefined)
  return path
}

/** For a member who doesn't want to go on with it. */
export const dropAside = (luggage: Luggage) => setAside(waitingWork.get().aside.filter((each) => each !== luggage))

/** What waits under this name, for who has to prepare its screen. */
export const peek = <Content>(name: string) => read()?.contents[name] as Content | undefined

/** Of all that waits for this member, the latest last. */
export const getWaitingNames = () => Object.keys(read()?.contents ?? {})

/** Hands over what was packed under this name, once. */
export function takeBack<Content>(name: string): Content | undefined {
  const luggage = read()
  const content = luggage?.contents[name] as Content | undefined
  if (content === undefined) return undefined
  keep({ ...luggage!, contents: omit(luggage!.contents, [name]) })
  return content
}
