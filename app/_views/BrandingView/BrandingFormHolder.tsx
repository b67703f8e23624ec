/*
 * Keeps the form for the tenant's look alive and connects it to the preview, the floating bar and
 * the guard against lost work. The form starts from the current settings and is put into the
 * shared edit store, where the page's parts find it. While a preview is on, each change of the
 * values flows through `toPreviewSettings` into the settings of the whole app. The component
 * itself draws just the guard.
 */
import { useStore } from 'kits/react-tools/useStore'
import { getMainDomainAsync } from 'kits/session-native/mainDomain'
import { fetchAppSettings, useSettings } from 'kits/settings-theme/settingsIndex'
import { useEffect, useMemo } from 'react'
import { type Location, useLocation, useNavigate } from 'react-router'
import { useFloatingBar } from '~/_components/FloatingActionIndicator'
import { useRecordForm } from '~/_components/RecordForm/useRecordForm'
import { PhraseError } from '~/_translate/PhraseError'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { useSaveThemeSettings } from '~/graphql/hooks/settings/theme/useSaveThemeSettings'
import { UnsavedWorkGuard } from '~/navigation/RouteLeavingGuard'
import { brandingPaths, routes } from '~/navigation/routes'
import { useBrandingEdit } from './BrandingPageContext'
import { type BrandingValues, brandingRules, type Picture, toBrandingValues, toPreviewSettings } from './brandingValues'

const notSaved = new PhraseError('theme_not_saved', 'Updating of the theme settings unsuccessful')
const asPicked = (color: string | null) => (color ? { hex: color } : null)

function useBrandingForm() {
  const { settings, storedTheme: theme, refetch } = useSettings()
  const { app } = settings
  const { saveThemeSettings } = useSaveThemeSettings()
  // The same object until `app` or `theme` changes, so a mere render doesn't hand the form new
  // held values.
  const held = useMemo(() => toBrandingValues({ app, theme }), [app, theme])
  return useRecordForm<BrandingValues>({
    name: 'branding',
    empty: held,
    held,
    rules: brandingRules,
    // Asks the server anew instead of taking `settings`, which may be older than a colleague's
    // last change.
    read: async () => toBrandingValues(await fetchAppSettings(await getMainDomainAsync())),
    async save(values) {
      const result = await saveThemeSettings({
        primaryColor: { hex: values.primaryColor },
        secondaryColor: asPicked(values.secondaryColor),
        errorColor: asPicked(values.errorColor),
        neutralPalette: values.customNeutralPalette,
        sidebarPalette: values.sidebarPalette,
        appIconFile: values.appIcon.file,
        appLogoFile: values.appBanner.file,
        appName: values.appName,
      })
      // Three outcomes: no result throws the general phrase, a text other than 'success' is thrown
      // as the message, and 'success' goes on.
      if (!result) throw notSaved
      if (result !== 'success') throw new Error(result)
      // Drops the file that has just been sent and keeps the picture's address: `{ file, url }`
      // becomes `{ file: null, url }`.
      const sent = ({ url }: Picture) => ({ file: null, url })
      // an empty name isn't taken
      const appName = values.appName || app.app_name
      // The values as they stand after saving. With the name left empty, that is the name the app
      // had before.
      return { ...values, appName, appIcon: sent(values.appIcon), appBanner: sent(values.appBanner) }
    },
    showStored: () => void refetch(),
  })
}

/** Holds what administrators change in the look of their tenant, and shows it to them in the whole app on request. */
export function BrandingFormHolder() {
  const edit = useBrandingEdit()
  const form = useBrandingForm()
  const look = useStore(form, ({ values }) => toPreviewSettings(values))
  const { isPreview, setPreviewSettings, exitPreview, revertPreview } = useSettings()
  const navigate = useNavigate()

  // The page's parts read the form from this store, and `useBrandingPageContext` takes for granted
  // that it is there.
  useEffect(() => edit.set({ form }), [edit, form])
  // Runs when the preview starts and again whenever `look` changes, so edits made during a preview
  // show at once.
  useEffect(() => {
    if (isPreview) setPreviewSettings(look)
  }, [isPreview, look, setPreviewSettings])
  useEffect(() => exitPreview, [exitPreview]) // the next member has a look of their own

  const revert = () => {
    // Taken out before the reset and handed back to it, so that reverting leaves picked pictures
    // alone.
    const { appIcon, appBanner } = form.get().values // no preview shows them
    form.reset({ appIcon, appBanner })
    revertPreview()
  }
  useFloatingBar({
    labelId: 'preview_mode',
    isShown: isPreview,
    actions: [
      { id: 'exitPreview', label: <Translate id="exit_preview_mode" />, onClick: exitPreview },
      { id: 'revertPreview', label: <Translate id="revert" />, onClick: revert },
      {
        id: 'returnToBranding',
        label: <Translate id="branding_return" />,
        onClick: () => void navigate(routes.brandingPage),
        hideOnPathnameMatch: brandingPaths,
        extraButtonProps: { secondary: true },
      },
    ],
  })

  // Where the administrator is now. Without a preview, going from a branding page to another page
  // of the app loses the edits, while moving between branding pages doesn't. During a preview just
  // logging out or leaving the app does.
  const { pathname } = useLocation()
  /** During a preview the edits wait for their administrator, who may end it anywhere. */
  const isLost = (next?: Location) =>
    !next ||
    next.pathname === routes.logout ||
    (!isPreview && brandingPaths.includes(pathname) && !brandingPaths.includes(next.pathname))
  const heading = useTranslate({ id: 'customize_app' })
  const pack = () => {
    // May be empty, and is then returned as it is. Otherwise the heading is added, and away from
    // the branding pages also the path that leads back to the edits.
    const parcel = form.work.pack()
    const isElsewhere = !brandingPaths.includes(pathname)
    return parcel && { ...parcel, heading, ...(isElsewhere && { path: routes.brandingThemePage }) }
  }
  // `pack` has to come after the spread, or the one in `form.work` would replace it and the
  // heading and path would be missing.
  return <UnsavedWorkGuard when={(next) => isLost(next) && form.isUnsaved()} {...form.work} pack={pack} />
}
