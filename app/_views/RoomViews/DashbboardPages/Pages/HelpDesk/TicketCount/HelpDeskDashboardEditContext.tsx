import { useApolloClient } from '@apollo/client/react'
import { difference, isEmpty, union } from 'es-toolkit/compat'
import { createContext, type ReactNode, useContext, useState } from 'react'
import { useRecordForm } from '~/_components/RecordForm/useRecordForm'
import { GET_HELP_DESK_DASHBOARD } from '~/graphql/gql/src/dashboards/query/getHelpDeskDashboard'
import { useSetCustomHelpDeskDashboardFields } from '~/graphql/hooks/dashboards/mutations/useSetCustomHelpDeskDashboardFields'
import type { HelpDeskFigures } from '~/graphql/hooks/dashboards/query/useHelpDeskDashboard'
import { useHelpDeskDashboardCustomMapsSettings } from '~/graphql/hooks/dashboards/query/useHelpDeskDashboardCustomMapsSettings'
import { readAnew } from '~/graphql/polyfill/readAnew'
import { useHelpDeskContext } from '../Context/HelpDeskContext'

interface Choice {
  /** The names of the fields, in their order. */
  customHelpDeskDashboardFields: string[]
}
const empty: Choice = { customHelpDeskDashboardFields: [] }

const rules = {
  merge: {
    /** Another owner may choose at the same time: what either side has added or removed holds, in the order of this one. */
    customHelpDeskDashboardFields: (written: string[], before: string[], now: string[]) => [
      ...written.filter((name) => now.includes(name) || !before.includes(name)),
      ...difference(now, union(before, written)),
    ],
  },
}

function useEdit() {
  const { roomId, daysBack, customMaps, hasFigures } = useHelpDeskContext()
  const [editMode, setEditMode] = useState(false)
  const settings = useHelpDeskDashboardCustomMapsSettings({ roomId })
  const { customHelpDeskDashboardFieldsMap: known, customHelpDeskDashboardFields: chosen } = settings.data
  const { setCustomHelpDeskDashboardFields } = useSetCustomHelpDeskDashboardFields({ roomId, daysBack })
  const client = useApolloClient()

  /** What the page shows, as far as it can be chosen. */
  const toChoice = (maps: HelpDeskFigures['customMaps']): Choice => ({
    customHelpDeskDashboardFields: maps?.map(({ fieldName }) => fieldName).filter((name) => name in known) ?? chosen,
  })
  const isKnown = hasFigures && settings.isComplete
  const form = useRecordForm({
    empty,
    held: isKnown ? toChoice(customMaps) : undefined,
    rules,
    async read() {
      const variables = { input: { roomId, daysBack } }
      const { data } = await readAnew(client, { query: GET_HELP_DESK_DASHBOARD, variables })
      return data?.getHelpDeskDashboard && toChoice(data.getHelpDeskDashboard.customMaps)
    },
    save: async (choice, { changes }) => isEmpty(changes) || !!(await setCustomHelpDeskDashboardFields(choice)),
  })
  return { editMode, setEditMode, settings, form }
}

const HelpDeskDashboardEditContext = createContext<ReturnType<typeof useEdit> | null>(null)

/** How the owners choose what the tickets are counted by. */
export const useHelpDeskDashboardEditContext = () => useContext(HelpDeskDashboardEditContext)!

export const HelpDeskDashboardEditContextProvider = ({ children }: { children: ReactNode }) => (
  <HelpDeskDashboardEditContext value={useEdit()}>{children}</HelpDeskDashboardEditContext>
)
