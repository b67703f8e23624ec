import type { Tenant } from 'tenant/src/tenant'

const starts = ['Ærø', 'Brücke', 'Côte', 'Delta', 'Fjord', 'Łódź', "O'Hara", 'Zürich']
const ends = ['& Sons', 'Clinic', 'Crew', 'Ferries', '<Labs>', 'Wërke']

/** How an organisation shows itself: everything drawn, so that nothing built into the client can pass for it. */
export function drawLook(random: () => number) {
  const pick = <T>(list: T[]) => list[Math.floor(random() * list.length)]!
  const digits = () => String(Math.floor(random() * 9000) + 1000)
  // Clearly dark or clearly light: then only one text colour can be read on it.
  const [low, high] = pick([
    [0, 90],
    [190, 255],
  ])
  const channel = () =>
    Math.round(low + random() * (high - low))
      .toString(16)
      .padStart(2, '0')
  return {
    name: `${pick(starts)} ${pick(ends)} ${digits()}`,
    color: `#${channel()}${channel()}${channel()}`,
    isLight: low > 0,
    phrases: {
      log_in: `Enter ${digits()}`,
      login_msg_email_or_usr: `Who ${digits()}`,
      login_password: `Secret ${digits()}`,
    },
  }
}
export type Look = ReturnType<typeof drawLook>

/** A drawn colour the way the browser tells it. */
export const rgb = (color: string) =>
  `rgb(${[1, 3, 5].map((at) => Number.parseInt(color.slice(at, at + 2), 16)).join(', ')})`

export const configure = ({ name, color }: Look) => ({ app_name: name, theme_color_a: color })

export function applyLook({ data }: Tenant, look: Look) {
  Object.assign(data.appSettings, configure(look))
  data.themeSettings = undefined // saved colours would win over the drawn one
  Object.assign(data.languageMap, look.phrases)
}
