import { attributesToProps, type Element } from 'html-react-parser'
import type { ComponentProps } from 'react'
import type { InlineAttachment } from './ContentRendererOptions'
import { inlineImageId } from './inlineImageId'
import { openContentLink } from './links/contentAddress'

interface ResolveInlineImageOptions {
  /** An `img` of the stored text. */
  node: Element
  inlineAttachments?: InlineAttachment[]
  /** A click is for the link around it: browsers open one window for each. */
  isLinked?: boolean
}

/** The picture that a stored `INLINE_IMAGE:<id>` stands for, or nothing where it can't be told. */
export function resolveInlineImage({ node: { attribs }, inlineAttachments, isLinked }: ResolveInlineImageOptions) {
  const id = inlineImageId(attribs.src)
  const attachment = id !== undefined && inlineAttachments?.find((each) => each.id === id)
  if (!attachment) return
  const { url, typeSpecificProps } = attachment
  const { style, className = '', alt, ...rest } = attributesToProps(attribs)
  const draw = (look: ComponentProps<'img'>) => (
    <img
      {...rest}
      {...look}
      src={url}
      alt={String(alt ?? '')}
      className={`${className} inline-image`}
      onClickCapture={isLinked ? undefined : () => openContentLink(url)}
    />
  )

  const [, width] = /(?:^|;)\s*width:\s*([\d.]+)(?:px)?\s*(?:;|$)/.exec(attribs.style ?? '') ?? []
  const { width: naturalWidth, height: naturalHeight } = typeSpecificProps ?? {}
  if (!Number(width) || !naturalWidth || !naturalHeight)
    return <span className="inline-image-box">{draw({ style })}</span>
  // The page keeps the picture's place while it loads, and its shape on narrow screens.
  const height = (naturalHeight * Number(width)) / naturalWidth
  return draw({ width: Number(width), height, style: { ...style, height: 'auto' } })
}
