import { escape as escapeHtml } from 'es-toolkit/string'

/** Small drawings in place of image files. */
const svg = (width: number, height: number, content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}" font-family="sans-serif" font-weight="700">${content}</svg>`
const beam = '<path d="M32 10 50 46H14Z" fill="#f2a93b"/><path d="M8 50q12-8 24 0t24 0v6H8Z" fill="#fff"/>'

export const icon = () => svg(64, 64, `<rect width="64" height="64" rx="14" fill="#1f7a6c"/>${beam}`)

export const logo = (name: string) =>
  svg(
    440,
    120,
    `<rect width="440" height="120" fill="#1f7a6c"/><g transform="translate(28 28)">${beam}</g>
    <text x="112" y="71" font-size="32" fill="#fff">${escapeHtml(name)}</text>`,
  )

export const portrait = ({ id, displayName }: { id: number; displayName: string }) => {
  const initials = displayName.split(' ').map((name) => name[0])
  return svg(
    96,
    96,
    `<rect width="96" height="96" fill="hsl(${(id * 137) % 360} 45% 38%)"/>
    <text x="48" y="60" font-size="34" fill="#fff" text-anchor="middle">${escapeHtml(initials.join(''))}</text>`,
  )
}

export const storeBadge = (name: string) =>
  svg(
    150,
    44,
    `<rect width="150" height="44" rx="7"/><path d="m14 12 16 10-16 10Z" fill="#fff"/>
    <text x="40" y="28" font-size="17" fill="#fff">${escapeHtml(name)}</text>`,
  )

const skies = [
  ['#a9dbe8', '#33808e'],
  ['#f6cfa4', '#3a6b86'],
  ['#31446b', '#16233f'],
  ['#f3b9b0', '#54628f'],
  ['#ccd6da', '#5d747f'],
  ['#bfe5d6', '#2f8577'],
]
const ship = `<path d="M40 196h240l-34 52H74Z" fill="#1f7a6c"/><path d="M84 158h150v38H84Zm26-32h84v32h-84Z" fill="#fff"/>
  <path d="M166 92h26v34h-26Z" fill="#f2a93b"/>`
const lighthouse = `<path d="M134 250 146 96h36l12 154Z" fill="#fff"/><path d="m143 140 42 0 3 34h-48Zm-5 68h53l3 34h-59Z" fill="#b4441f"/>
  <path d="M146 72h36v24h-36Z" fill="#f2a93b"/><path d="m140 72 24-22 24 22Z" fill="#b4441f"/>`

/** Pictures for the tops of posts: what one sees at sea, at each time of the day. */
export const covers = () =>
  skies.map(([sky, sea], index) =>
    svg(
      320,
      320,
      `<rect width="320" height="320" fill="${sky}"/><circle cx="${56 + index * 40}" cy="64" r="28" fill="#fff8dc"/>
      ${index % 2 ? lighthouse : ship}
      <path d="M0 236q40-20 80 0t80 0 80 0 80 0v84H0Z" fill="${sea}"/>`,
    ),
  )

/** For the tops of rooms: the same coast, as wide as it looks from the bridge. */
const banner = ([sky, sea]: [sky: string, sea: string]) =>
  svg(
    1200,
    260,
    `<rect width="1200" height="260" fill="${sky}"/><circle cx="760" cy="76" r="34" fill="#fff8dc"/>
    <path d="M0 190 150 120 260 170 420 90 600 190Z" fill="${sea}" opacity=".45"/>
    <g transform="translate(560 42) scale(.6)">${ship}</g><g transform="translate(920 20) scale(.72)">${lighthouse}</g>
    <path d="M0 190q50-14 100 0t100 0 100 0 100 0 100 0 100 0 100 0 100 0 100 0 100 0 100 0 100 0v70H0Z" fill="${sea}"/>`,
  )
export const banners = { evening: banner(['#f6cfa4', '#3a6b86']), morning: banner(['#a9dbe8', '#33808e']) }
