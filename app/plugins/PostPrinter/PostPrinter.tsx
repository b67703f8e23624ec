import { lazyPart } from 'kits/loaders/lazyPart'
import type { RefObject } from 'react'
import { PluginType } from '~/graphql/hooks/plugins/pluginsHooksIndex'
import { useTargetedPlugin } from '~/plugins/PostTargeting/useTargetedPlugin'

const PostPrinterContent = lazyPart(() => import('./PostPrinterContent'), null, { isOptional: true })

interface PostPrinterProps {
  /** What is printed. */
  printableContentRef: RefObject<HTMLElement | null>
}

/** Prints a post where the tenant has a plugin for that. */
export function PostPrinter(props: PostPrinterProps) {
  const plugin = useTargetedPlugin(PluginType.PostPrinter)
  return plugin && <PostPrinterContent {...props} label={plugin.typeSpecificProps?.buttonLabel} />
}
