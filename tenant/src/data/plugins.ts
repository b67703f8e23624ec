export interface Plugin {
  id: number
  type: string
  label: string
  typeSpecificProps: Record<string, unknown>
  /** Whether an administrator has switched it on. */
  active: boolean
  deleted: boolean
  [field: string]: unknown
}

/** The tenant's menu links: one for each way of opening, with and without a single sign-on, and some odd ones. */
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
  return links.map((link, index) => ({
    id: index + 1,
    type: 'MenuLink',
    label: link.title,
    description: '',
    typeSpecificProps: link,
    options: link,
    isLegacy: false,
    active: true,
    acl: { security: 'all', includeUserGroupIds: [], excludeUserGroupIds: [] },
    deleted: false,
  }))
}
