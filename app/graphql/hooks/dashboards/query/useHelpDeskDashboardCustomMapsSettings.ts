/*
 * Works out by which drop-down fields a room counts its tickets, and by which it could. The room
 * gives its stored choice and the ids of its folders' forms. Those forms are fetched one after
 * another into the Apollo cache and picked up from there, again after each reconnect. Their fields
 * become the options, and the choice is cut down to names found among them.
 */
import { useApolloClient } from '@apollo/client/react'
import { uniq, uniqBy } from 'es-toolkit'
import { ownValue } from 'kits/react-tools/ownValue'
import { useKept } from 'kits/react-tools/useKept'
import { useCallback, useEffect, useMemo, useState } from 'react'
import { getDropdownOptions } from '~/_helpers/getDropdownOptions'
import { onReconnect } from '~/graphql/client/websocket/transports'
import { GET_FORM } from '~/graphql/gql/src/forms/query/getForm'
import { type FormDetails, useLazyForm } from '~/graphql/hooks/forms/formsHooksIndex'
import { type RoomDetails, useRoom } from '~/graphql/hooks/rooms/query/useRoom'

/** What every help desk counts until its owners choose otherwise. */
const defaultFields = ['ticket_status', 'urgency']

/**
 * `default` marks a field that is counted where the room has stored no choice.
 */
export interface CountedField {
  name: string
  label: string
  default: boolean
  options: string[]
}

/** The drop-down fields of the forms, each name once. */
const getAvailableOptions = (forms: FormDetails[]): CountedField[] =>
  uniqBy(
    forms.flatMap(({ fields }) => fields ?? []).filter(({ type }) => type === 'dropdown'),
    ({ name }) => name,
  ).map(({ name, label, values }) => ({
    name: name!,
    label: label?.post ?? '',
    default: defaultFields.includes(name!),
    options: getDropdownOptions({ values })
      .map(({ value }) => value)
      .filter((value) => (name === 'ticket_status' ? value !== 'Closed' : value)),
  }))

function getChoice({ typeSpecificProps }: Partial<RoomDetails>): string[] {
  const { dashboards = [] } = typeSpecificProps ?? {}
  const { customSettings } = dashboards?.find(({ key }: { key: string }) => key === 'helpdesk') ?? {}
  // An empty list is a choice too and stays empty; the default fields stand in only for null or
  // undefined.
  return customSettings?.customHelpDeskDashboardFields ?? defaultFields
}

/** The room's forms, as held at first and then as the server has them. Those that are known from neither are missing. */
function useFormsOf({ folders }: Partial<RoomDetails>) {
  const client = useApolloClient()
  const { getForm } = useLazyForm('network-only')
  // Folders may share a form: ids 4, 4 and 7 become 4 and 7, or the count in `isComplete` could
  // never match. The array has to stay the same object while its ids do, because the effect
  // depends on it and `isRead` compares by identity.
  const formIds = useKept(uniq(folders?.flatMap(({ form }) => form?.id ?? []) ?? []))
  // The ids are kept with the forms, so that a result for an earlier set of ids isn't taken for
  // the present one.
  const [read, setRead] = useState<{ formIds: number[]; forms: FormDetails[] }>()
  // A form that the cache can't give in full is left out, which makes the list shorter than
  // `formIds`.
  const findHeld = useCallback(
    () => formIds.flatMap((formId) => client.readQuery({ query: GET_FORM, variables: { formId } })?.getForm ?? []),
    [client, formIds],
  )
  useEffect(() => {
    let newest = 0
    async function readAll() {
      const turn = ++newest
      for (const formId of formIds) {
        // A form that fails doesn't stop the others; it counts as missing unless the cache already
        // holds it.
        await getForm({ formId }).catch(() => {})
        // A reconnect during round 1 raises `newest` to 2, so round 1 stops here and leaves the
        // result to round 2.
        if (turn !== newest) return
      }
      setRead({ formIds, forms: findHeld() })
    }
    void readAll()
    const stopListening = onReconnect(() => void readAll())
    return () => {
      // Ends a round still under way, so that it sets nothing after the ids have changed or the
      // element has gone.
      newest++
      stopListening()
    }
  }, [formIds, getForm, findHeld])
  const held = useMemo(findHeld, [findHeld])
  const isRead = read?.formIds === formIds
  const forms = isRead ? read.forms : held
  // A room without forms is complete at once, as 0 equals 0.
  const isComplete = forms.length === formIds.length
  // Ends after a full round even if forms are missing, so one that can't be read doesn't keep the
  // screen waiting.
  return { forms, isComplete, loading: !isComplete && !isRead }
}

/** By which fields a room counts its tickets, and by which it could. They are read anew at each opening. */
export function useHelpDeskDashboardCustomMapsSettings({ roomId }: { roomId: number }) {
  const { data: room, error, loading: loadingRoom } = useRoom({ roomId, fetchPolicy: 'cache-and-network' })
  const { forms, isComplete, loading } = useFormsOf(room)
  const choice = useKept(getChoice(room))
  const data = useMemo(() => {
    const availableOptions = getAvailableOptions(forms)
    const customHelpDeskDashboardFieldsMap = Object.fromEntries(availableOptions.map((field) => [field.name, field]))
    // Keeps the room's order: with no field `region`, a choice of `region` and `ship` leaves
    // `ship`.
    const customHelpDeskDashboardFields = choice.filter((name) => ownValue(customHelpDeskDashboardFieldsMap, name))
    return { availableOptions, customHelpDeskDashboardFields, customHelpDeskDashboardFieldsMap }
  }, [forms, choice])
  // Before the room is there, it has no forms and the two default fields as its choice. Without
  // the check of its id, 0 found of 2 would already count as missing.
  const isMissing = !!room.id && isComplete && data.customHelpDeskDashboardFields.length < choice.length
  // Depends on the flag alone, so the warning isn't repeated at each render.
  useEffect(() => {
    if (isMissing) console.warn('Unknown form field names in your customHelpDeskDashboardFields room meta setting')
  }, [isMissing])
  return {
    data,
    error,
    loading: (loadingRoom && !room.id) || loading,
    /** All that the room could count by is known: without that, a choice would drop the rest. */
    isComplete: !!room.id && isComplete,
  }
}
