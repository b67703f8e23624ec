import { useApolloClient } from '@apollo/client/react'
import { useRef } from 'react'
import { useMayReplace } from '~/_components/RecordForm/useMayReplace'
import { useRecordForm } from '~/_components/RecordForm/useRecordForm'
import { Translate } from '~/_translate/Translate'
import { GET_ALL_PLUGINS } from '~/graphql/gql/src/plugins/query/getAllPlugins'
import { useCreatePlugin, useUpdatePlugin } from '~/graphql/hooks/plugins/pluginsHooksIndex'
import { readAnew } from '~/graphql/polyfill/readAnew'
import { mergeAudience } from './mergeAudience'
import {
  type PluginRules,
  type PluginValues,
  type ReadOptions,
  readPlugin,
  type StoredPlugin,
  toStoredAudience,
  withoutIdleLists,
} from './pluginValues'

const pageQuestion = {
  message: (
    <Translate
      id="home_page_changed"
      defaultText="Somebody else has changed this page meanwhile. Do you want to replace theirs with yours?"
    />
  ),
  confirmButtonText: <Translate id="replace_page" defaultText="Replace the page" />,
  hasRest: true,
}

interface PluginForm {
  /** A new plugin has none. */
  pluginId?: number
  onCreated?: (pluginId: number) => void
  /** What the client knows of a stored plugin, or what a new one begins with. */
  known: StoredPlugin
  readOptions: ReadOptions
  rules?: PluginRules
  /** Sent along where there is one. */
  type?: string | null
}

/** A plugin while it is written. The server has it only within the list of all. */
export function usePluginForm({ pluginId, onCreated, known, readOptions, rules, type }: PluginForm) {
  const client = useApolloClient()
  const isNew = pluginId === undefined
  const { createPlugin } = useCreatePlugin()
  const { updatePlugin } = useUpdatePlugin({ pluginId: pluginId ?? 0 })
  /** As the server had it last: it may lack an audience although the form shows one. */
  const stored = useRef(known)
  const values = readPlugin(known, readOptions)

  return useRecordForm<PluginValues>({
    name: `plugin ${pluginId ?? type}`,
    empty: values,
    held: isNew ? undefined : values,
    rules: { records: { options: {} }, ...rules, merge: { acl: mergeAudience, ...rules?.merge } },
    /** A composed home page is one value: nobody's work is lost without a word. */
    mayReplace: useMayReplace('options.content', pageQuestion),
    read: isNew
      ? undefined
      : async () => {
          const { data } = await readAnew(client, { query: GET_ALL_PLUGINS, variables: {} })
          const plugin = data?.getAllPlugins?.find(({ id, deleted }) => id === pluginId && !deleted)
          if (plugin) stored.current = plugin
          return plugin && readPlugin(plugin, readOptions)
        },
    async save({ options, acl, label }, { changes }) {
      const isAudienceSent = changes.acl || !stored.current.acl
      const plugin = {
        options,
        label,
        ...(type && { type }),
        ...(isAudienceSent && { acl: toStoredAudience(isNew ? acl : withoutIdleLists(acl)) }),
      }
      const answer = isNew ? await createPlugin(plugin) : await updatePlugin(plugin)
      if (isNew) onCreated?.(answer.id)
      return readPlugin(answer, readOptions)
    },
  })
}
