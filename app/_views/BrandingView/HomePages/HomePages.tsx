/*
 * Shows the tenant's active home pages and edits one of them, beneath the button that creates
 * another. The plugin lists are read first and narrowed to active home pages, and the chosen-page
 * hook then decides which one the settings form gets. That hook also receives the form through a
 * ref, so that it can hold back a change of page while edits are unsaved.
 */
import { Select } from 'kits/form-controls/formControlsIndex'
import { Loader } from 'kits/loaders/loaderIndex'
import { Column, T6 } from 'kits/settings-theme/themeIndex'
import { useMemo } from 'react'
import { ReadFailure } from '~/_components/ReadFailure/ReadFailure'
import { usePluginLists } from '~/_views/PluginManager/usePluginLists'
import { type PluginDetails, PluginType } from '~/graphql/hooks/plugins/pluginsHooksIndex'
import { HomePageSettings } from '~/plugins/HomePage/homePageIndex'
import { ACLOptionsMap } from '~/plugins/PluginSettings/ACLOptions'
import { CreateNewHomePageButton } from './CreateNewHomePageButton'
import { useChosenPage } from './useChosenPage'

/**
 * The place counts from 0, so the second page is "Homepage 2", followed by its audience in
 * brackets. A page without an acl, or with a security value that the map lacks, has no brackets.
 */
function labelOf({ acl }: PluginDetails, place: number) {
  const audience = ACLOptionsMap[acl?.security as keyof typeof ACLOptionsMap]
  return `Homepage ${place + 1} ${audience ? `(${audience})` : ''}`
}

function EditedPage({ active: activePages }: { active: PluginDetails[] }) {
  const { page, pages, choose, formRef } = useChosenPage(activePages)
  if (!page) return <T6>~No active homepages~</T6>
  // The form is keyed by the id: another page gets a form of its own, while a newer state of the
  // same page reaches the form that is already mounted.
  const { id, options, acl, active, label } = page
  return (
    <>
      {pages.length > 1 && (
        <Select
          label="Multiple HomePages detected (please select one your would like to edit)"
          options={pages.map((each, place) => ({ value: each.id, label: labelOf(each, place) }))}
          value={id}
          onChange={({ target }) => choose(Number(target.value))}
        />
      )}
      <HomePageSettings key={id} {...{ options, acl, active, label, formRef }} pluginId={id} hideCancel />
    </>
  )
}

/** The home pages that members have now, one of which is edited here. */
export default function HomePages() {
  const { hasCome, error, redesignPlugins, read } = usePluginLists()
  // The array has to stay the same between renders, because an effect in the chosen-page hook
  // depends on it and would run again with each new one.
  const active = useMemo(
    () => redesignPlugins.filter((plugin) => plugin.type === PluginType.HomePage && plugin.active),
    [redesignPlugins],
  )
  // A failure replaces the tab only before the first lists have come. Later ones leave the editor,
  // and what is typed in it, on the screen.
  if (!hasCome)
    return error ? (
      <ReadFailure error={error} onRetry={read} />
    ) : (
      <Loader size={32} isRelative text="Loading homepages..." />
    )
  return (
    <Column gap={1}>
      <CreateNewHomePageButton redesignPlugins={redesignPlugins} isMain={!active.length} />
      <EditedPage active={active} />
    </Column>
  )
}
