import { isEqual } from 'es-toolkit'
import { useRunningCount } from 'kits/react-tools/useRunningCount'
import { useStore } from 'kits/react-tools/useStore'
import { createContext, type ReactNode, useCallback, useContext, useMemo } from 'react'
import type { RecordForm } from '~/_components/RecordForm/createRecordForm'
import {
  type AudienceRules,
  type PluginRules,
  type PluginValues,
  type ReadOptions,
  readAudience,
  type StoredPlugin,
} from './pluginValues'
import { usePluginForm } from './usePluginForm'

interface OptionChange {
  /** Without it the value takes the place of all options. */
  name?: string
  /** An updater gets what is there by then. */
  // biome-ignore lint/suspicious/noExplicitAny: whatever the option holds
  value: any
}

interface PluginSettings extends PluginValues {
  pluginId?: number
  setOption: (change: OptionChange) => void
  /** There is something to save, be it only what the server has nothing of yet. */
  hasChanged: boolean
  type?: string | null
  setACL: (acl: AudienceRules | ((before: AudienceRules) => AudienceRules)) => void
  hasACLChanged: boolean
  /** As the server has it; not every plugin has one. */
  storedACL?: AudienceRules
  active?: boolean | null
  setLabel: (label: string) => void
  /** Takes the end of an upload: until then there is something to save, too. */
  noteUpload: (end: Promise<unknown>) => void
  form: RecordForm<PluginValues>
}

const PluginSettingsContext = createContext<PluginSettings | null>(null)

/** The plugin that is being written; null where there is none. */
export const usePluginSettings = () => useContext(PluginSettingsContext)

interface PluginSettingsContextProviderProps {
  defaultOptions?: StoredPlugin['options']
  pluginId?: number
  onCreated?: (pluginId: number) => void
  type?: string | null
  acl?: StoredPlugin['acl']
  active?: boolean | null
  label?: string | null
  readOptions?: ReadOptions
  /** They never change. */
  rules?: PluginRules
  children: ReactNode
}

const asTheyAre: ReadOptions = (options) => options

/** Holds one plugin for as long as it is written: another one needs another `key`. */
export function PluginSettingsContextProvider({
  defaultOptions,
  pluginId,
  onCreated,
  type,
  acl,
  active,
  label,
  readOptions = asTheyAre,
  rules,
  children,
}: PluginSettingsContextProviderProps) {
  const known = { options: defaultOptions, acl, label }
  const form = usePluginForm({ pluginId, onCreated, type, known, readOptions, rules })
  const values = useStore(form, ({ values }) => values)
  const isChanged = useStore(form, form.isChanged)
  /** What a save adds although nobody has changed it. */
  const isIncomplete = !acl || label == null || !isEqual(values.options, defaultOptions ?? {})
  const storedACL = useMemo(() => (acl ? readAudience(acl) : undefined), [acl])
  const hasACLChanged = !isEqual(storedACL, values.acl)

  const setOption = useCallback<PluginSettings['setOption']>(
    ({ name, value }) =>
      form.change(({ options }) => {
        const next = typeof value === 'function' ? value(name ? options?.[name] : options) : value
        return { options: name ? { ...options, [name]: next } : next }
      }),
    [form],
  )
  const setACL = useCallback<PluginSettings['setACL']>(
    (rules) => form.change(({ acl }) => ({ acl: typeof rules === 'function' ? rules(acl) : rules })),
    [form],
  )
  const setLabel = useCallback((label: string) => form.change(() => ({ label })), [form])
  const { count: uploads, note: noteUpload } = useRunningCount()
  const hasChanged = isChanged || isIncomplete || uploads > 0
  const settings = {
    ...values,
    pluginId,
    type,
    active,
    form,
    hasChanged,
    hasACLChanged,
    storedACL,
    setOption,
    setACL,
    setLabel,
    noteUpload,
  }
  return <PluginSettingsContext value={settings}>{children}</PluginSettingsContext>
}
