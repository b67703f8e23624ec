import { decodeReferences } from 'kits/content/decodeReferences'
import { ErrorBoundary } from 'kits/error-boundary/ErrorBoundary'
import { formatDate } from 'kits/form-controls/dates/localTime'
import { Icon } from 'kits/icons/Icon'
import type { IconDefinition } from 'kits/icons/iconIndex'
import { ownValue } from 'kits/react-tools/ownValue'
import { readableInk, styled, T7, TextBody } from 'kits/settings-theme/themeIndex'
import type { ComponentType, ReactNode } from 'react'
import { MessageHTMLContent } from '~/_components/HTMLContent/MessageHTMLContent'
import { CheckboxAnswer } from '~/_components/Post/fieldTypes/Checkbox/CheckboxAnswer'
import type { DataItem } from '~/_components/Post/fieldTypes/DatasetSelect/dataSet'
import { FileAttachmentsViewMode } from '~/_components/Post/fieldTypes/FileAttachments/FileAttachmentsViewMode'
import { translateFileIntoFileItem } from '~/_components/Post/fieldTypes/FileAttachments/FileItem'
import type { SavedMention } from '~/_components/Post/fieldTypes/Mention/mentionForm'
import { CallTextComponents } from './CallTextComponents'

export interface UserProfileAttributeProps {
  /** Of the field that the value belongs to. */
  type?: string
  value?: unknown
  icon: IconDefinition
  label: ReactNode
  /** Stands in place of the value. */
  valueComponent?: ReactNode
  /** The name of the field. */
  name?: string
}

/** Its icon begins where the titles of other cards do. */
const Row = styled('div')({ display: 'flex', alignItems: 'flex-start', minWidth: 0, marginLeft: '-0.6875rem' })
const Column = styled('div')({ flex: 1, minWidth: 0, padding: '0.25rem 0' })
const Caption = styled(T7)(({ theme }) => ({ color: readableInk(theme.color.neutral[400], theme) }))
const Value = styled(TextBody)({ cursor: 'text', userSelect: 'text', overflowWrap: 'anywhere' })

export function DefaultValue({ value }: { value: unknown }) {
  if (typeof value === 'string') return decodeReferences(value)
  return typeof value === 'object' && value ? 'Profile Attribute not supported' : String(value ?? '')
}

/** Some servers store the markup itself as references. In a text with markup they are what the member has typed. */
const decodeHTML = (html: string) => (/<[a-z]/i.test(html) ? html : decodeReferences(html))

const Files = ({ value }: { value: unknown }) => (
  <FileAttachmentsViewMode fileItems={translateFileIntoFileItem(value)} />
)

/** How the value of a field reads, by the field's type. One in another form fails, and its row says so. */
// biome-ignore lint/suspicious/noExplicitAny: the type of the field tells what its value is
export const typeValueMap: Partial<Record<string, ComponentType<{ value: any }>>> = {
  textarea: ({ value }: { value: string }) => <MessageHTMLContent textContent={decodeHTML(value)} />,
  dataset_select: ({ value }: { value: DataItem[] }) => value.map(({ value }) => <div key={value}>{value}</div>),
  mention: ({ value }: { value: SavedMention[] }) =>
    value.map(({ user_id, alias, group_id, group_name }) => (
      <div key={user_id ?? `group-${group_id}`}>{alias ? `@${alias}` : group_name}</div>
    )),
  atoms: Files,
  images: Files,
  date: ({ value }: { value: number }) => (value ? formatDate(new Date(value * 1000), 'MM/DD/YYYY') : null),
  checkbox: CheckboxAnswer,
}

/** What a profile says of its member, for its readers. */
export function UserProfileAttribute({ type, value, icon, label, valueComponent, name }: UserProfileAttributeProps) {
  const ValueOfType = ownValue(typeValueMap, type) ?? DefaultValue
  return (
    <ErrorBoundary>
      <Row>
        <Icon icon={icon} />
        <Column>
          <Caption>{label}</Caption>
          <Value as="div">{valueComponent ?? <ValueOfType value={value} />}</Value>
        </Column>
        <CallTextComponents value={value} name={name} />
      </Row>
    </ErrorBoundary>
  )
}
