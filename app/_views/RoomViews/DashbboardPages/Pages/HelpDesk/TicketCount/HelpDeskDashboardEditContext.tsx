import { useApolloClient } from '@apollo/client/react'
import { difference, isEmpty, union, without } from 'es-toolkit/compat'
import { createContext, type ReactNode, useContext, useState } from 'react'
import { useRecordForm } from '~/_components/RecordForm/useRecordForm'
import { GET_HELP_DESK_DASHBOARD } from '~/graphql/gql/src/dashboards/query/getHelpDeskDashboard'
import { useSetCustomHelpDeskDashboardFields } from '~/graphql/hooks/dashboards/mutations/useSetCustomHelpDeskDashboardFields'
import type { HelpDeskFigures } from '~/graphql/hooks/dashboards/query/useHelpDeskDashboard'
import { useHelpDeskDashboardCustomMapsSettings } from '~/graphql/hooks/dashboards/query/useHelpDeskDashboardCustomMapsSettings'
import { readAnew } from '~/graphql/polyfill/readAnew'
import { useHelpDeskContext } from '../Context/HelpDeskContext'
import { DaysBackMap } from '../Context/helpDeskState'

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
  const { setCustomHelpDeskDashboardFields } = useSetCustomHelpDeskDashboardFields({ roomId, daysBack })
  const client = useApolloClient()

  /** What the page shows, with fields that no form has any more: they stay until the choice is changed. */
  const toChoice = (maps: HelpDeskFigures['customMaps']): Choice => ({
    customHelpDeskDashboardFields:
      maps?.map(({ fieldName }) => fieldName) ?? settings.data.customHelpDeskDashboardFields,
  })
  /** What is held of them counts by the fields of before. */
  function forgetOtherPeriods() {
    for (const other of without(Object.values(DaysBackMap), daysBack)) {
      const args = { input: { roomId, daysBack: other } }
      client.cache.evict({ id: 'ROOT_QUERY', fieldName: 'getHelpDeskDashboard', args })
    }
  }
  const form = useRecordForm<Choice>({
    name: `ticket counts ${roomId}`,
    empty,
    // The figures of another period may be held from before the last choice: an edit goes by what the server says.
    held: hasFigures && settings.isComplete && !editMode ? toChoice(customMaps) : undefined,
    rules,
    async read() {
      const variables = { input: { roomId, daysBack } }
      const { data } = await readAnew(client, { query: GET_HELP_DESK_DASHBOARD, variables })
      return data?.getHelpDeskDashboard && toChoice(data.getHelpDeskDashboard.customMaps)
    },
    async save(choice, { changes }) {
      return isEmpty(changes) || !!(await setCustomHelpDeskDashboardFields(choice))
    },
    showStored: forgetOtherPeriods,
  })
  const endEdit = () => {
    form.reset()
    setEditMode(false)
  }
  return { editMode, setEditMode, settings, form, endEdit }
}

const HelpDeskDashboardEditContext = createContext<ReturnType<typeof useEdit> | null>(null)

/** How the owners choose what the tickets are counted by. */
export const useHelpDeskDashboardEditContext = () => useContext(HelpDeskDashboardEditContext)!

export const HelpDeskDashboardEditContextProvider = ({ children }: { children: ReactNode }) => (
  <HelpDeskDashboardEditContext value={useEdit()}>{children}</HelpDeskDashboardEditContext>
)
