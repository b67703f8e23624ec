/*
 * Draws a portrait for a member from nothing but id and name, so the same member looks the same
 * each time. Of nine ids in a row one gets initials, the others a face put together from the lists
 * below. Adding to a list or reordering it changes the faces of members who exist already.
 */
import { escape as escapeHtml } from 'es-toolkit/string'
import { svg } from './pictures.ts'

interface Sitter {
  id: number
  displayName: string
}

const skies = ['#a9dbe8', '#f6cfa4', '#bfe5d6', '#bdd2ec', '#f3c3b0', '#ccd6da', '#f2d98b']
const clothes = ['#1f7a6c', '#b4441f', '#31446b', '#f2a93b', '#54628f', '#93adbb', '#3a6b86']
/** Skin and hair. */
const colours = [
  ['#9a6240', '#2b2320'],
  ['#f4d3bb', '#5a3825'],
  ['#f4d3bb', '#b4441f'],
  ['#f0c4a4', '#d9a949'],
  ['#f0c4a4', '#a5672f'],
  ['#e3b08b', '#8d8a88'],
  ['#7a4c32', '#1d1a1f'],
  ['#c98d62', '#1d1a1f'],
  ['#7a4c32', '#1d1a1f'],
  ['#e3b08b', '#2b2320'],
  ['#c98d62', '#5a3825'],
]

/** What one sees of it behind the head, and what before it. */
const longHair = [
  ['M23 44q0-30 25-30t25 30l3 36H20Z', 'M26 46q0-28 22-28t22 28q-4-14-13-18-12 10-31 18Z'],
  ['M20 40q0-27 28-27t28 27v18q0 9-9 9H29q-9 0-9-9Z', 'M27 41q-1-22 21-22t21 22q-8-2-10-9-15 4-32 9Z'],
  ['M39 12a9 9 0 0 1 18 0 9 9 0 0 1-18 0Z', 'M26 44q-2-27 22-27t22 27q-4-14-22-16-18 2-22 16Z'],
  ['M66 24q20 6 14 42-8-2-12-20Z', 'M26 43q-1-26 23-26t21 26q-5-9-10-14-20 2-34 14Z'],
  [
    'M30 22a13 13 0 0 1 36 0 13 13 0 0 1 10 22 13 13 0 0 1-6 20H26a13 13 0 0 1-6-20 13 13 0 0 1 10-22Z',
    'M28 38q4-18 20-18t20 18q-8-8-20-8t-20 8Z',
  ],
]
/**
 * Brought into the same pairs as the long hair, with an empty path behind the head, which draws
 * nothing.
 */
const shortHair = [
  'M26 43q-3-27 23-27t21 27q-3-6-4-11-18 2-32-3-5 5-8 14Z',
  'M26 42q-6-26 20-26 28-3 24 26-3-4-5-10-8-5-14-5-16 0-25 15Z',
  'M27 42a9 9 0 0 1 1-15 10 10 0 0 1 13-9 11 11 0 0 1 15 0 10 10 0 0 1 12 9 9 9 0 0 1 1 15q-3-9-8-11H35q-5 2-8 11Z',
  'M26 46q-2-10 2-16l2 12Zm44 0q2-10-2-16l-2 12Z',
  'M26 40q0-24 22-24t22 24q-2-8-8-9H34q-6 1-8 9Z',
].map((before) => ['', before])
/**
 * The space at the end makes it match whole first names; a name without a second word doesn't
 * match.
 */
const withLongHair = /^(Ada|Aino|Chiara|Dina|Eva|Freya|Greta|Hana|Julia|Lena|Nadia) /

/** Two of four have none. */
const beards = ['', '', 'M27 46q2 8 8 8 6-5 13-5t13 5q6 0 8-8 1 24-21 24t-21-24Z', 'M39 54q9-6 18 0-9 3-18 0Z']
const ears = '<circle cx="27" cy="45" r="4"/><circle cx="69" cy="45" r="4"/>'
const glasses = `<path d="M33 43a6 6 0 0 1 12 0 6 6 0 0 1-12 0Zm18 0a6 6 0 0 1 12 0 6 6 0 0 1-12 0Zm-6-1h6"
  fill="none" stroke="#22303a" stroke-width="2"/>`

/** A face that is put together by the member's id, and can be told from others in a small circle too. */
function face({ id, displayName }: Sitter) {
  const isLong = withLongHair.test(displayName)
  /** The steps differ, so that neighbours have little in common. */
  const pick = <Choice>(list: Choice[], step: number) => list[Math.floor(id * step) % list.length]!
  // For id 12 and the eleven colours: 12 × 3 is 36, and 36 % 11 is 3, the fourth pair. A step such
  // as 1.3 needs the rounding down. Ids must not be negative, or the index would be, too.
  const [skin, hair] = pick(colours, 3)
  const [behind, before] = pick(isLong ? longHair : shortHair, 1)
  const beard = isLong ? '' : pick(beards, 1.3)
  // Painted from back to front: hair behind, clothes, head, then fringe and beard, eyes and mouth.
  // Fringe and beard can be joined into one path because each starts with an absolute `M`. On a
  // beard the mouth is white, as a dark line would be lost there.
  return `<rect width="96" height="96" fill="${pick(skies, 3)}"/><g transform="translate(-8 -3) scale(1.17)">
    <path d="${behind}" fill="${hair}"/><path d="M10 96q2-24 38-24t38 24Z" fill="${pick(clothes, 2)}"/>
    <g fill="${skin}"><path d="M40 58h16v14q-8 8-16 0Z"/>${isLong ? '' : ears}<rect x="27" y="20" width="42" height="48" rx="20"/></g>
    <path d="${before}${beard}" fill="${hair}" stroke="${hair}"/>
    <g fill="#1d1a1f"><circle cx="39" cy="43" r="2.3"/><circle cx="57" cy="43" r="2.3"/></g>${id % 5 === 3 ? glasses : ''}
    <path d="M42 56q6 5 12 0" fill="none" stroke="${beard ? '#fff' : '#22303a'}" stroke-width="2" stroke-linecap="round"/></g>`
}

/**
 * Ids with initials lie nine apart, which turns the hue by 153 degrees: id 8 gets 16, id 17 gets
 * 169.
 */
const initials = ({ id, displayName }: Sitter) => {
  // One letter for each word, so three words give three; a doubled space adds nothing.
  const letters = displayName.split(' ').map((name) => name[0])
  return `<rect width="96" height="96" fill="hsl(${(id * 137) % 360} 45% 38%)"/>
    <text x="48" y="60" font-size="34" fill="#fff" text-anchor="middle">${escapeHtml(letters.join(''))}</text>`
}

/** As people do, some members show no picture of themselves. */
export const portrait = (member: Sitter) => svg(96, 96, member.id % 9 === 8 ? initials(member) : face(member))
