import type { Member } from './members.ts'

const badge = (id: number, name: string, description: string, icon: string, backgroundColor: string) => ({
  id,
  name,
  description: `<p>${description}</p>`,
  iconUrl: '',
  svgIcon: { name: icon, type: 'solid', color: '#ffffff', backgroundColor },
  associationType: 'manual',
  meta: {} as BadgeMeta | null,
})
export type Badge = ReturnType<typeof badge>

/** What decides who holds it, where it isn't given by hand, and how its holders are marked. */
interface BadgeMeta {
  attributeName?: string
  attributeValue?: string
  profileHighlight?: boolean
  profileHighlightColor?: string
}

/** A badge as one member holds it. */
export interface BadgeAward {
  id: number
  showInProfile: boolean
  deleted: boolean
  badge: Badge
}

type Holder = Pick<Member, 'id' | 'badges' | 'customFormFields'>

export const createBadges = (): Badge[] => [
  badge(1, 'First aider', 'Helps until the doctor comes.', 'faMedkit', '#B4441F'),
  badge(2, 'Ten years at sea', 'Has seen every harbour in every weather.', 'faAnchor', '#2F5D9B'),
  badge(3, 'Night owl', 'Takes the watches until dawn.', 'faMoon', '#5B4B8A'),
  {
    ...badge(4, 'Harbour pilot', 'Brings every ship to its berth.', 'faCompass', '#1F7A6C'),
    associationType: 'user_attribute',
    meta: { attributeName: 'job_title', attributeValue: 'Harbour pilot' },
  },
]

/** Who got one by hand, by the badge's id. The last first aider has left. */
const holders: Record<number, number[]> = { 1: [2, 15, 28], 2: [3, 15, 33, 40], 3: [41] }

export const holdsBadge = ({ badges }: Pick<Member, 'badges'>, badgeId: number) =>
  badges.some(({ badge }) => badge.id === badgeId)

export function giveBadge(member: Holder, badge: Badge, showInProfile = true) {
  if (!holdsBadge(member, badge.id))
    member.badges.push({ id: 1000 * member.id + badge.id, showInProfile, deleted: false, badge })
  return member.badges.find((award) => award.badge.id === badge.id)!
}

export function takeBadge(member: Holder, badgeId: number) {
  member.badges = member.badges.filter(({ badge }) => badge.id !== badgeId)
}

/** Gives a badge to those whom its rule fits, and takes it from the others. A rule without a value fits nobody. */
export function followRule(members: Holder[], badge: Badge) {
  if (badge.associationType !== 'user_attribute') return
  const { attributeName = '', attributeValue } = badge.meta ?? {}
  for (const member of members)
    if (attributeValue && member.customFormFields[attributeName]?.value === attributeValue) giveBadge(member, badge)
    else takeBadge(member, badge.id)
}

export function awardBadges(members: Holder[], badges: Badge[]) {
  for (const badge of badges) {
    // Ben doesn't show his.
    for (const member of members) if (holders[badge.id]?.includes(member.id)) giveBadge(member, badge, member.id !== 2)
    followRule(members, badge)
  }
}
