/*
 * Chooses the component that draws an attachment by looking its type up in a map, then hands on
 * the props unchanged. To support a further type, add an entry to the map with a component that
 * takes the same props.
 */
import { ownValue } from 'kits/react-tools/ownValue'
import type { ComponentType } from 'react'
import type { ChatMessage } from '~/graphql/hooks/chat/chatHooksIndex'
import { ChatAttachmentFileTemplate } from './ChatAttachmentFileTemplate'
import { ChatAttachmentImageTemplate } from './ChatAttachmentImageTemplate'
import { ChatAttachmentVideoTemplate } from './ChatAttachmentVideoTemplate'

/**
 * The image and video templates import this with "import type", which leaves no import at run time
 * and so no circular one.
 */
export interface ChatAttachmentTemplateProps {
  attachment: NonNullable<ChatMessage['attachments']>[number]
  userCanEdit: boolean
}

const atomTemplateMap: Partial<Record<string, ComponentType<ChatAttachmentTemplateProps>>> = {
  image: ChatAttachmentImageTemplate,
  file: ChatAttachmentFileTemplate,
  video: ChatAttachmentVideoTemplate,
}

/** A file of a message, by its type; of other types nothing shows. */
export function ChatAttachmentTemplate(props: ChatAttachmentTemplateProps) {
  // The type is a plain string, so the lookup may give undefined, and React then renders nothing.
  const Template = ownValue(atomTemplateMap, props.attachment.type)
  return Template && <Template {...props} />
}
