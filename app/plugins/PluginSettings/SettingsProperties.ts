import type { Ref } from 'react'
import type { RecordForm } from '~/_components/RecordForm/createRecordForm'
import type { PluginValues, StoredPlugin } from './pluginValues'

/** What every settings component takes, and hands on to its type's editor. */
export interface SettingsProperties {
  /** The stored options, or what a new plugin begins with. */
  options?: StoredPlugin['options']
  /** A new plugin has none. */
  pluginId?: number
  /** Ends the edit; also called once it is saved. */
  onCancel?: () => void
  /** Gets the id of a new plugin, before `onCancel` is called. */
  onCreated?: (pluginId: number) => void
  /** Sent along where there is one. */
  type?: string | null
  acl?: StoredPlugin['acl']
  mode?: 'create' | 'edit'
  active?: boolean | null
  /** For a place that can't be left by the frame itself. */
  hideCancel?: boolean
  label?: string | null
  /** For whoever may put another plugin in its place: what is unsaved would go. */
  formRef?: Ref<RecordForm<PluginValues>>
}
