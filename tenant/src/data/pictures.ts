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

/** A ship at another time of the day for each number. */
export const cover = (number: number) => {
  const hue = (number * 67 + 190) % 360
  return svg(
    320,
    320,
    `<rect width="320" height="320" fill="hsl(${hue} 60% 78%)"/>
    <circle cx="${60 + number * 34}" cy="${70 + (number % 3) * 24}" r="30" fill="#fff8dc"/>
    <path d="M40 196h240l-34 52H74Z" fill="#1f7a6c"/><path d="M84 158h150v38H84Zm26-32h84v32h-84Z" fill="#fff"/>
    <path d="M166 92h26v34h-26Z" fill="#f2a93b"/>
    <path d="M0 236q40-20 80 0t80 0 80 0 80 0v84H0Z" fill="hsl(${hue} 48% 38%)"/>`,
  )
}
