/*
 * Builds the tenant's list of plugins from short tuples. `createPlugins` lines up those that are
 * switched on, then those that administrators can switch on later, and hands each to
 * `createPlugin` for the common defaults. The place in that joined list gives a plugin its id and
 * decides whether it is active, so the order of the entries is part of the data. Whatever a tuple
 * brings as its last element is laid over the result and wins.
 */
import { formOf } from './forms.ts'
import { createHomePage } from './homePage.ts'
import { archiveLink, searchNotice } from './pluginTexts.ts'

/**
 * `createPlugin` fills in the fields that are needed; the optional ones may be left out by whoever
 * writes a plugin by hand.
 */
export interface Plugin {
  /**
   * Counted from 1 in the order of the list.
   */
  id: number
  /**
   * Not unique: each menu link is a plugin of its own with the type `MenuLink`.
   */
  type: string
  /**
   * Falls back to the type where a setup gives none.
   */
  label: string
  /**
   * The same object as `options`, not a copy, so a change inside one shows in the other. In spite
   * of its type it can be an array, as with the tiles and the user names of the editors;
   * `createPlugin` casts it.
   */
  typeSpecificProps: Record<string, unknown>
  /** Whether an administrator has switched it on. */
  active: boolean
  deleted: boolean
  /** For everybody without it. */
  acl?: Audience | null
  /** By member: the links of their tiles above the home feed, in their order. */
  arranged?: Record<number, string[]>
  /**
   * Lets in `description`, `options`, `isLegacy` and whatever else a record carries. The price is
   * that the compiler doesn't notice a misspelt optional field, and that such values have to be
   * narrowed before use.
   */
  [field: string]: unknown
}

/**
 * Here it comes in two forms: `all` with two empty lists, and `custom` with a group to include.
 */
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

/**
 * Gives the shape that menu links carry as `svgIcon`.
 */
const icon = (name: string) => ({ name, type: 'solid' })
/**
 * Looked up by the title of a link, so a renamed link loses its icon unless the key is renamed
 * with it. Titles that are missing here, such as Parking, end up with `svgIcon` undefined.
 */
const iconOf: Record<string, object> = {
  'Duty roster': icon('faClipboardList'),
  "Today's lunch": icon('faUtensils'),
  'Weather at sea': icon('faCloudSun'),
  Training: icon('faGraduationCap'),
  Tides: icon('faWater'),
}

/** What administrators read of each plugin in their list; menu links have an address there. */
const descriptions: Record<string, string> = {
  UGCReporting: 'Members can report posts, comments and one another.',
  KeywordSearch: 'The search in the header finds posts and people at once.',
  SearchBlurb: 'A notice beside the search, with what is often looked for.',
  AlternateSearchLink: 'Leads from the search to the harbour archive.',
  HomeFeedApps: 'Tiles above the home feed, which members can rearrange.',
  HomeBlurb: 'A greeting on the home page.',
  TermsAndConditions: 'Everybody agrees to these before they go on board.',
  AdminOnlyEditPermissions: 'Only those named here may edit posts.',
  SalesBoost: 'Presentations and figures for sales listings.',
  RouteLinkRoomMemberExport: 'Room administrators get the list of members as a file.',
  ShowApproval: 'Briefings appear once somebody has approved them.',
  HomeScreen: 'The port authority’s news in place of the home page.',
  HeaderLeftLogo: 'Our logo in the header, on phones, too.',
  MainPane: 'The fleet’s dashboard in place of the whole home screen.',
  InjectableScript: 'A chat with support in the corner of every screen.',
  PostShareButton: 'Mails a post to clients who have no account.',
  RoomDescriptionLinks: 'Leads members to the listings that are their own.',
  CalendarDefaultView: 'The calendar opens with the current week.',
  PostPrinter: 'Prints a post with its pictures.',
  WhoViewedDownloader: 'Mails the list of those who have seen a post.',
  PostLanguageTranslator: 'Translates posts into the reader’s language.',
  SpecializedExtraAcknowledge: 'Members confirm that they have read a post.',
  LargeSchedulePostButton: 'Publishing and scheduling stand side by side.',
  MemberListExport: 'The list of members as a file.',
  HomePage: 'A home page put together from sections.',
  CustomLikeIcon: 'Members of Harbour news like with an anchor.',
}

/**
 * The order differs from that of `createPlugin`, which takes the options before the label. An
 * element left out arrives there as undefined and so gets the default: the type as label, an empty
 * object as options.
 */
type Setup = [type: string, label?: string, options?: object, more?: Partial<Plugin>]

/**
 * Replaces the default `acl` as a whole, because the fields are spread one level deep. That is why
 * it has to name both lists, even the empty one.
 */
const forBridge = { security: 'custom', includeUserGroupIds: [{ type: 'group', id: 2 }], excludeUserGroupIds: [] }
/** Without an own word on it, a tile is locked. */
const tiles = [
  { t: 'link', id: 'pl1' },
  { t: 'link', id: 'pl15', adminLocked: false }, // the bridge alone sees its log
  { t: 'room', id: '1', adminLocked: false },
  { t: 'link', id: 'calendar', adminLocked: false },
]

/**
 * Members may report what they see, and search over every screen, here and in the archive; beside that the tenant's menu
 * links: one for each way of opening, with a single sign-on, too (dialogs open without one), and some odd ones.
 */
export function createPlugins(origin: string): Plugin[] {
  const page = (name: string) => `${origin}/plugin-pages/${name}`
  // Brings the address along with the marks of a sign-on, so a link that spreads this needs no
  // `url` of its own.
  const signOn = (name: string) => ({ isSSOLink: true, submitType: 'POST', url: `${origin}/plugin-sign-on/${name}` })
  const member = [{ name: 'email', value: 'email' }]
  // Their order fixes the ids 1 to 10, and the tile `pl1` counts on the duty roster being first.
  // The path is no key: `/apps/tides` stands here twice, under the ids 8 and 9.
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
    { routeAlias: '/apps/parking', title: 'Parking', screenType: 'modal', url: page('parking') },
    { routeAlias: '/apps/external-sso', title: 'Payslips', screenType: 'external', ...signOn('payslips') },
    { routeAlias: '/apps/desktop', title: 'Sea charts', screenType: 'wide', url: page('charts'), desktopOnly: true },
    { routeAlias: '/apps/tides', title: 'Tides', screenType: 'wide', url: page('tides') },
    { routeAlias: '/apps/tides', title: 'Tides of last year', screenType: 'wide', url: page('oldtides') },
    // The client's own screen of that path wins.
    { routeAlias: '/calendar', title: 'Port calendar', screenType: 'wide', url: page('calendar') },
  ]
  // Ten menu links and five more make fifteen, so the bridge log gets id 15, which is the one that
  // the tile `pl15` means. An entry put in before it shifts that number, and the tile has to
  // follow. New ones are best added with this in mind, as the length of this list also marks where
  // the inactive plugins begin.
  const shown: Setup[] = [
    ...links.map((link): Setup => ['MenuLink', link.title, { ...link, svgIcon: iconOf[link.title] }]),
    ['UGCReporting', 'Reports'],
    ['KeywordSearch', 'Quick search', { listItemType: 'minimal' }],
    ['SearchBlurb', 'Search notice', { html: searchNotice }],
    ['AlternateSearchLink', 'Archive', { linkText: archiveLink, linkUrl: `${page('archive')}?q=` }],
    [
      'MenuLink',
      'Bridge log',
      { routeAlias: '/apps/bridge', screenType: 'wide', url: page('log'), svgIcon: icon('faBook') },
      { acl: forBridge },
    ],
  ]
  // Administrators switch these on as they please.
  const prepared: Setup[] = [
    ['HomeFeedApps', 'Tiles', tiles],
    ['HomeBlurb', 'Welcome', { html: '<h2>Ahoy!</h2>' }, { acl: null }],
    ['TermsAndConditions', 'House rules', { html: '<h2>House rules</h2><p>Wear a life jacket on deck.</p>' }],
    ['AdminOnlyEditPermissions', 'Editors', ['chiara']],
    ['SalesBoost', 'Presentations'],
    ['RouteLinkRoomMemberExport', 'Member lists'],
    ['ShowApproval', 'Approval', { roomIds: [72], formIds: [formOf('briefing').id] }],
    ['HomeScreen', 'Port news', { url: page('news') }],
    ['HeaderLeftLogo', 'Logo', { displayOnMobile: true }],
    ['MainPane', 'Dashboard', { url: page('dashboard') }],
    ['InjectableScript', 'Chat', { type: 'intercomChat', intercomAppId: 'harbour' }],
    ['PostShareButton', 'Mail to clients', { roomId: 72 }],
    ['RoomDescriptionLinks', 'Own posts', { roomId: 72, formId: formOf('property_sales').id }],
    ['CalendarDefaultView', 'Calendar by week', { location: 'all', viewType: 'week' }],
    ['PostPrinter', 'Printing'],
    ['WhoViewedDownloader', 'List of readers'],
    ['PostLanguageTranslator', 'Translations'],
    ['SpecializedExtraAcknowledge', 'Confirmations'],
    ['LargeSchedulePostButton', 'Scheduling'],
    ['MemberListExport', 'List of members'],
    ['HomePage', 'Composed page', createHomePage(origin)],
    ['CustomLikeIcon', 'Anchors', { faIcon: 'faAnchor', visibility: 'room', roomId: '1' }],
    [
      'MenuLink',
      'Old timetable',
      { routeAlias: '/apps/old', url: page('old'), iconName: 'faClock' },
      { isLegacy: true },
    ],
  ]
  // With fifteen shown, index 14 is still active and index 15, the tiles with id 16, is not.
  // `more` comes last so that it can override what stands above it: the welcome gets `acl: null`
  // in this way, and the old timetable `isLegacy: true`. Types without a description, such as menu
  // links, get an empty one.
  return [...shown, ...prepared].map(([type, label, options, more], index) => ({
    ...createPlugin(index + 1, type, options, label),
    description: descriptions[type] ?? '',
    active: index < shown.length,
    ...more,
  }))
}
