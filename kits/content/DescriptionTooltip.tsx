/*
 * Wraps its children in a tooltip with a title and a description in stored HTML. The renderer for
 * that HTML is loaded apart from this module, with `PlainText` handed to the loader as the simple
 * form of the same content. A description also changes the tooltip's look to that of a page.
 */
import { lazyPart } from 'kits/loaders/lazyPart'
import { T6, T7, useTheme } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'
import type { ContentRendererOptions } from './ContentRendererOptions'
import { stripTags } from './stripTags'
import { Tooltip, type TooltipProps } from './Tooltip'

/**
 * Takes the renderer's props, so that either can stand in the same place, but reads only the text.
 */
const PlainText = ({ textContent = '' }: ContentRendererOptions) => stripTags(textContent)

// Avatars stand on every screen, and few of them are ever asked about their badges.
const HTMLContent = lazyPart<ContentRendererOptions>(
  async () => ({ default: (await import('./HTMLContent')).HTMLContent }),
  (props) => <PlainText {...props} />,
  { isOptional: true },
)

interface DescriptionTooltipProps extends Omit<TooltipProps, 'title' | 'children'> {
  title?: string | null
  /** Stored HTML. */
  description?: string | null
  children: ReactNode
}

export function DescriptionTooltip({ title, description, children, slotProps, ...rest }: DescriptionTooltipProps) {
  const { color, shadows } = useTheme()
  // Whoever wrote the description chose its colours for a page.
  const page = {
    maxHeight: '50vh',
    overflowY: 'auto',
    backgroundColor: color.white,
    color: color.neutral[600],
    boxShadow: shadows[1],
  } as const
  // The description stands in a `div`, since stored HTML may hold blocks such as paragraphs and
  // lists.
  const explanation = (
    <>
      <T6>{title}</T6>
      {description && (
        <T7 as="div">
          <HTMLContent textContent={description} />
        </T7>
      )}
    </>
  )
  // With a description, `page` replaces the caller's `tooltip` slot as a whole, while other slots
  // are kept; with a title alone the caller's slots pass unchanged. If both texts are missing or
  // empty, the title is an empty string instead of an element without content.
  return (
    <Tooltip
      describeChild
      {...rest}
      slotProps={{ ...slotProps, ...(description && { tooltip: { style: page } }) }}
      title={title || description ? explanation : ''}
    >
      <span style={{ display: 'block' }}>{children}</span>
    </Tooltip>
  )
}
