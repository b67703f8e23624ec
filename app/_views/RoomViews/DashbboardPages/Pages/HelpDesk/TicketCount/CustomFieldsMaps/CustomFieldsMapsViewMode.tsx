/*
 * Shows the ticket counts while nobody is editing. Without a custom choice it falls back to status
 * and urgency; otherwise there is one block per chosen field, in the order of customMaps.
 */
import { Loader } from 'kits/loaders/loaderIndex'
import { ownValue } from 'kits/react-tools/ownValue'
import { useHelpDeskContext } from '~/_views/RoomViews/DashbboardPages/Pages/HelpDesk/Context/HelpDeskContext'
import { CountBlock } from '../CountBlock'
import { Counts } from '../Counts'
import { useHelpDeskDashboardEditContext } from '../HelpDeskDashboardEditContext'

export function CustomFieldsMapsViewMode() {
  const { customMaps, status, urgency } = useHelpDeskContext()
  const { data, loading } = useHelpDeskDashboardEditContext().settings
  // Only a missing choice leads to the defaults; an empty array is truthy and shows no blocks.
  if (!customMaps)
    return (
      <>
        <Counts labelId="status" counts={status} />
        <Counts labelId="urgency" counts={urgency} />
      </>
    )
  if (loading) return <Loader isRelative />
  return customMaps.map(({ fieldName, fieldMap }) => {
    // Labels come from the settings, hence the wait above; a field unknown there is skipped.
    const field = ownValue(data.customHelpDeskDashboardFieldsMap, fieldName)
    return field && <CountBlock key={fieldName} label={field.label} counts={fieldMap ?? []} />
  })
}
