const badge = (id: number, name: string, description: string, icon: string, backgroundColor: string) => ({
  id,
  name,
  description: `<p>${description}</p>`,
  iconUrl: '',
  svgIcon: { name: icon, type: 'solid', color: '#ffffff', backgroundColor },
  associationType: 'manual',
  meta: {},
})
export type Badge = ReturnType<typeof badge>

/** A badge as one member holds it. */
export interface BadgeAward {
  id: number
  showInProfile: boolean
  deleted: boolean
  badge: Badge
}

export const createBadges = () => [
  badge(1, 'First aider', 'Helps until the doctor comes.', 'faMedkit', '#B4441F'),
  badge(2, 'Ten years at sea', 'Has seen every harbour in every weather.', 'faAnchor', '#2F5D9B'),
  badge(3, 'Night owl', 'Takes the watches until dawn.', 'faMoon', '#5B4B8A'),
]

/** By the badge's id. Ben doesn't show his, and the last first aider has left. */
const holders: Record<number, number[]> = { 1: [2, 15, 28], 2: [15, 33, 40], 3: [41] }

export const awardsOf = (memberId: number, badges: Badge[]): BadgeAward[] =>
  badges
    .filter(({ id }) => holders[id]?.includes(memberId))
    .map((each) => ({ id: 10 * memberId + each.id, showInProfile: memberId !== 2, deleted: false, badge: each }))

export const holdsBadge = ({ badges }: { badges: BadgeAward[] }, badgeId: number) =>
  badges.some(({ badge }) => badge.id === badgeId)
