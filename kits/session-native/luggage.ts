import { omit } from 'es-toolkit'
import { createStore } from 'kits/react-tools/createStore'
import { getMainDomain } from './mainDomain'
import { isHere, nameOf, setMember } from './member'
import { isNativeShell } from './nativeShell'
import { readStore, removeFromStore, writeStore } from './stores'
import { keepWantedPath } from './wantedPath'

/** A piece of work that the server doesn't have. */
export interface Parcel {
  /** Who takes it back asks for this name. */
  name: string
  /** As JSON keeps it. Absent where the work can't go along: files, or what belongs to no screen that is found again. */
  content?: unknown
  /** The path at which the member finds it again, unless it is where the page stands. */
  path?: string
  /** How the path of the screen begins that takes it back, where that needn't be the open one: nobody is led there. */
  screen?: string
  /** The server has all of it: it only leads back there. */
  isSaved?: boolean
  /** Of the form that it was written in, by which the member finds that again where it doesn't open by itself. */
  heading?: string
  /** Where that form opens by itself, if it was written elsewhere, as in a dialog. Nobody is led there unasked. */
  formPath?: string
}

interface FormPlace {
  heading: string
  /** Where it was opened, or opens by itself. */
  path: string
}

interface Luggage {
  memberId: number
  /** The address of the member's tenant: another one has members with the same ids. Older parcels lack it. */
  tenant?: string
  /** Where the member was, until they are back there. */
  path?: string
  /**
   * Where nothing was unsent: the names of what only leads back there. Another address that is opened before the next
   * sign-in takes its place.
   */
  saved?: string[]
  contents: Record<string, unknown>
  /** Where the contents belong that stand in forms. What an older release has kept doesn't say so. */
  forms?: Record<string, FormPlace>
}

export const STORE_KEY = 'unsent-work'
/** The tab's own. A phone ends that together with the app, often while somebody writes: there it is the lasting one. */
const storeName = () => (isNativeShell() ? 'localStorage' : 'sessionStorage')

/** Whose work it is; absent while nobody is signed in, and once the member has chosen to leave nothing behind. */
let owner: { memberId: number; tenant: string; getPath: () => string } | undefined

const isOf = ({ memberId, tenant }: Pick<Luggage, 'memberId' | 'tenant'>) =>
  memberId === owner?.memberId && (tenant ?? owner.tenant) === owner.tenant

const read = (): Luggage | undefined => {
  try {
    return JSON.parse(readStore(storeName(), STORE_KEY) ?? 'null') ?? undefined
  } catch {
    return undefined
  }
}
const write = (luggage: Luggage) => writeStore(storeName(), STORE_KEY, JSON.stringify(luggage))

/** Forms on the screen, whose words come back once their record is read. */
const openForms = new Set<string>()
/** The forms that aren't open while words of this member wait for them, by the names of their parcels. */
export const leftForms = createStore<{ forms: Record<string, FormPlace> }>({ forms: {} })
function findLeftForms() {
  const luggage = read()
  const forms = Object.entries((luggage && isOf(luggage) && luggage.forms) || {})
  const isLeft = (name: string) => name in luggage!.contents && !openForms.has(name)
  leftForms.set({ forms: Object.fromEntries(forms.filter(([name]) => isLeft(name))) })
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

function drop() {
  removeFromStore(storeName(), STORE_KEY)
  findLeftForms()
}
function keep(luggage: Luggage) {
  if (!Object.keys(luggage.contents).length) return drop()
  write(luggage)
  findLeftForms()
}

let isCalledAway = false
/** The member goes on at another screen now: what is packed waits until its own is opened. */
export const callAway = () => {
  isCalledAway = true
}

/** Keeps the parcels here until their member is back, and where that was. False: some can't be kept. */
export function pack(parcels: Parcel[]): boolean {
  if (owner === undefined) return parcels.every(({ isSaved }) => isSaved)
  const packed = parcels.filter(({ content }) => content !== undefined)
  const before = read()
  const here = owner.getPath()
  const lastPath = before?.path ?? packed.find((parcel) => parcel.path)?.path ?? here
  const contents = Object.fromEntries(packed.map(({ name, content }) => [name, content]))
  const forms = Object.fromEntries(
    packed.flatMap(({ name, heading, path = here, formPath = path }) =>
      heading ? [[name, { heading, path: formPath }]] : [],
    ),
  )
  const isSettledHere = ({ isSaved, screen = here }: Parcel) => isSaved || !here.startsWith(screen)
  const savedBefore = before?.path === undefined ? [] : before.saved
  const saved = packed.flatMap(({ name, isSaved }) => (isSaved ? name : []))
  // what an earlier sign-in has brought back waits until its screen is opened
  const isKept = write({
    memberId: owner.memberId,
    tenant: owner.tenant,
    path: isCalledAway ? undefined : lastPath,
    saved: packed.every(isSettledHere) ? savedBefore?.concat(saved) : undefined,
    contents: { ...before?.contents, ...contents },
    forms: { ...before?.forms, ...forms },
  })
  return packed.length === parcels.length && (isKept || !packed.length)
}

/** Keeps work for another screen that its member is being led to. False: it can't be kept. */
export function handOver(name: string, content: unknown): boolean {
  if (owner === undefined) return false
  const { memberId, tenant } = owner
  const before = read()
  return write({ memberId, tenant, ...before, contents: { ...before?.contents, [name]: content } })
}

/** Has the member go on at an address that was opened since their session ended, unless unsent work waits at the last one. */
export function expectAt(path: string) {
  const luggage = read()
  if (luggage?.path === undefined || luggage.path === path || !luggage.saved) return
  write({ ...luggage, path, contents: omit(luggage.contents, luggage.saved) }) // a draft would cover the other address
}

/** Whether a member's session has ended in this tab, who hasn't come back yet. */
export const isSomebodyExpected = () => read()?.path !== undefined

/**
 * To be called once a member is known, before anything of theirs is drawn. Returns the path where their work is taken up
 * again, and drops that of anybody else. `getPath` tells where the member is at a later moment.
 */
export function unpackFor(memberId: number, getPath: () => string): string | undefined {
  isClosed = false
  isCalledAway = false
  const member = { memberId, tenant: getMainDomain(), getPath }
  if (owner && isOf(member)) owner.getPath = getPath
  else owner = member
  setMember(nameOf(memberId))
  const luggage = read()
  if (!luggage) return undefined
  if (!isOf(luggage)) return void drop()
  const { path, ...rest } = luggage
  keep(rest)
  return path
}

/** Takes the owner's place once all that they left is packed: who sent it now would have it there twice. */
const nobody = {}
let isClosed = false

/** The same value as long as the same member is signed in; none once their screens only go. */
export const getKnownOwner = (): object | undefined => owner

/** The same value as long as the same member is signed in. */
export const getOwner = (): object | undefined => (isClosed ? nobody : owner)

const readContents = (): Record<string, unknown> => {
  const luggage = read()
  return luggage && isOf(luggage) ? luggage.contents : {}
}

/** What waits under this name, for who has to prepare its screen. */
export const peek = <Content>(name: string) => readContents()[name] as Content | undefined

/** Whether something waits under a name that is meant. */
export const isWaiting = (isMeant: (name: string) => boolean) => Object.keys(readContents()).some(isMeant)

/** Hands over what was packed under this name, once. */
export function takeBack<Content>(name: string): Content | undefined {
  const content = peek<Content>(name)
  if (content === undefined) return undefined
  const { contents, ...luggage } = read()!
  const { [name]: _, ...others } = contents
  keep({ ...luggage, contents: others })
  return content
}

/** For a tab whose member may have signed out in another one: what somebody else has left here stays. */
export function forgetWorkOf(gone?: string) {
  const luggage = read()
  const isTheirs = luggage && nameOf(luggage.memberId, luggage.tenant) === gone
  if (!gone || isHere(gone) || isTheirs) forgetOwner()
}

/** Nothing more is packed or sent: the member's screens go, and would leave half of what is packed already. */
export function closeLuggage() {
  owner = undefined
  isClosed = true
}

/** The next member in this tab is another one: nothing is packed any more, so that the browser asks about what is unsent. */
export function forgetOwner() {
  owner = undefined
  drop()
  keepWantedPath('/')
}
