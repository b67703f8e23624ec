/*
 * Shows one of the tenant's own fields in a member's profile, as a row with icon, label and value.
 * The field describes what to show, and the value is looked up among the member's custom fields by
 * the field's name. A field that is empty or has its place elsewhere gets no row, a test that is
 * exported so that others can ask the same question.
 */
import { faAt } from '@fortawesome/free-solid-svg-icons/faAt'
import { faBookOpen } from '@fortawesome/free-solid-svg-icons/faBookOpen'
import { faBriefcase } from '@fortawesome/free-solid-svg-icons/faBriefcase'
import { faBuilding } from '@fortawesome/free-solid-svg-icons/faBuilding'
import { faCircleInfo } from '@fortawesome/free-solid-svg-icons/faCircleInfo'
import { faEnvelope } from '@fortawesome/free-solid-svg-icons/faEnvelope'
import { faImages } from '@fortawesome/free-solid-svg-icons/faImages'
import { faLocationDot } from '@fortawesome/free-solid-svg-icons/faLocationDot'
import { faMobileScreen } from '@fortawesome/free-solid-svg-icons/faMobileScreen'
import { faPaperclip } from '@fortawesome/free-solid-svg-icons/faPaperclip'
import { faPhone } from '@fortawesome/free-solid-svg-icons/faPhone'
import { faUserGroup } from '@fortawesome/free-solid-svg-icons/faUserGroup'
import { faUserTag } from '@fortawesome/free-solid-svg-icons/faUserTag'
import type { IconDefinition } from 'kits/icons/glyphs/IconDefinition'
import { ownValue } from 'kits/react-tools/ownValue'
import type { FormField } from '~/_components/Post/fieldTypes/FieldComponentProps'
import { ShowHideWrapper } from '~/_components/ShowHide/ShowHideWrapper'
import type { MemberProfile } from '~/graphql/hooks/user/query/useMemberProfile'
import { UserProfileAttribute } from './UserProfileAttribute'

/**
 * Looked up before the icons by type: a field named location gets the pin whatever its type is.
 */
const fieldNameIconMap: Record<string, IconDefinition> = {
  office_number: faPhone,
  mobile_number: faMobileScreen,
  company: faBuilding,
  location: faLocationDot,
  biography: faBookOpen,
  alias: faAt,
  email: faEnvelope,
  external_user: faUserTag,
  my_office: faBriefcase,
}
/**
 * Used for names without an icon of their own: an unlisted name of type images gets the pictures
 * icon, and an unlisted type ends at faCircleInfo.
 */
const fieldTypeIconMap: Record<string, IconDefinition> = {
  atoms: faPaperclip,
  images: faImages,
  mention: faUserGroup,
}

/** The cover names the job, and the addresses have a row of their own. */
const excludeFormNames = ['job_title', 'email']

/**
 * Everything falsy is empty, so 0, false and null leave no row, and neither does an empty list.
 * The text "0" and an object without keys do count as values.
 */
const isEmpty = (value: unknown) => !value || (Array.isArray(value) && !value.length)

/** Whether a field has a row in the profile. */
export const isFieldShown = (name: string, value: unknown) => !isEmpty(value) && !excludeFormNames.includes(name)

interface CustomFieldProps {
  field: FormField
  user: MemberProfile
}

/** What a member's profile says in one of the tenant's own fields. */
export function CustomFieldUserProfileAttribute({ field, user }: CustomFieldProps) {
  const name = field.name ?? ''
  const type = field.type ?? ''
  // A member without custom fields, or without this one, gives undefined here, which counts as
  // empty.
  const value = user.customFormFields?.[name]?.value
  // Returns before the wrapper is drawn, so a field without a row leaves no empty frame behind.
  if (!isFieldShown(name, value)) return null
  return (
    <ShowHideWrapper id={`profile-field-${name}-view`} variant="inner">
      <UserProfileAttribute
        type={type}
        value={value}
        icon={ownValue(fieldNameIconMap, name) ?? ownValue(fieldTypeIconMap, type) ?? faCircleInfo}
        label={field.label?.post}
        name={name}
      />
    </ShowHideWrapper>
  )
}
