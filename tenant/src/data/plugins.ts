import { archiveLink, searchNotice } from './pluginTexts.ts'

export interface Plugin {
  id: number
  type: string
  label: string
  typeSpecificProps: Record<string, unknown>
  /** Whether an administrator has switched it on. */
  active: boolean
  deleted: boolean
  /** For everybody without it. */
  acl?: Audience | null
  [field: string]: unknown
}

export interface Audience {
  security: string
  /** Both count for `custom` alone. */
  includeUserGroupIds: AudienceEntry[]
  excludeUserGroupIds: AudienceEntry[]
}
export interface AudienceEntry {
  type: string
  id: number | string
}

/** A plugin for everybody. Most are set up by a record, `AdminOnlyEditPermissions` by a list of user names. */
export const createPlugin = (id: number, type: string, typeSpecificProps: object = {}, label = type): Plugin => ({
  id,
  type,
  label,
  description: '',
  typeSpecificProps: typeSpecificProps as Record<string, unknown>,
  options: typeSpecificProps,
  isLegacy: false,
  active: true,
  acl: { security: 'all', includeUserGroupIds: [], excludeUserGroupIds: [] },
  deleted: false,
})

const icon = (name: string) => ({ name, type: 'solid' })
const iconOf: Record<string, object> = {
  'Duty roster': icon('faClipboardList'),
  "Today's lunch": icon('faUtensils'),
  'Weather at sea': icon('faCloudSun'),
  Training: icon('faGraduationCap'),
  Tides: icon('faWater'),
}

/** Members may report what they see, and search over every screen, here and in the archive; beside that the tenant's menu links: one for each way of opening, with and without a single sign-on, and some odd ones. */
export function createPlugins(origin: string): Plugin[] {
  const page = (name: string) => `${origin}/plugin-pages/${name}`
  const signOn = (name: string) => ({ isSSOLink: true, submitType: 'POST', url: `${origin}/plugin-sign-on/${name}` })
  const member = [{ name: 'email', value: 'email' }]
  const links = [
    { routeAlias: '/apps/wide', title: 'Duty roster', screenType: 'wide', url: page('roster'), params: member },
    { routeAlias: '/apps/modal', title: "Today's lunch", screenType: 'modal', url: page('lunch'), params: member },
    {
      routeAlias: '/apps/external',
      title: 'Weather at sea',
      screenType: 'external',
      url: page('weather'),
      params: member,
    },
    { routeAlias: '/apps/wide-sso', title: 'Training', screenType: 'wide', ...signOn('training') },
    { routeAlias: '/apps/modal-sso', title: 'Parking', screenType: 'modal', ...signOn('parking') },
    { routeAlias: '/apps/external-sso', title: 'Payslips', screenType: 'external', ...signOn('payslips') },
    { routeAlias: '/apps/desktop', title: 'Sea charts', screenType: 'wide', url: page('charts'), desktopOnly: true },
    { routeAlias: '/apps/tides', title: 'Tides', screenType: 'wide', url: page('tides') },
    { routeAlias: '/apps/tides', title: 'Tides of last year', screenType: 'wide', url: page('oldtides') },
    // The client's own screen of that path wins.
    { routeAlias: '/calendar', title: 'Port calendar', screenType: 'wide', url: page('calendar') },
  ]
  return [
    ...links.map((link, index) =>
      createPlugin(index + 1, 'MenuLink', { ...link, svgIcon: iconOf[link.title] }, link.title),
    ),
    createPlugin(links.length + 1, 'UGCReporting'),
    createPlugin(links.length + 2, 'KeywordSearch', { listItemType: 'minimal' }, 'Quick search'),
    createPlugin(links.length + 3, 'SearchBlurb', { html: searchNotice }, 'Search notice'),
    createPlugin(
      links.length + 4,
      'AlternateSearchLink',
      { linkText: archiveLink, linkUrl: `${page('archive')}?q=` },
      'Archive',
    ),
  ]
}
