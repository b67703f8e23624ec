import { GraphQLError } from 'graphql'
import type { Member } from '../../data/members.ts'
import { isAdministrator } from '../accountRights.ts'
import { namesOf } from '../search/searchedValues.ts'
import { isOpenField, type Reader } from './seenMember.ts'

/** What is known of each member beside the fields of the profile. */
const accountFields = new Map<string, keyof Member>([
  ['username', 'username'],
  ['first_name', 'firstName'],
  ['last_name', 'lastName'],
  ['user_avatar_src', 'avatarSrc'],
])

/** Under which names something finds a member by one field. */
export function profileNamesOf(member: Member, name: string) {
  const field = accountFields.get(name)
  return namesOf(field ? member[field] : member.customFormFields[name]?.value)
}

/** Whether members have all texts in these fields of their profile, of those that the reader may see. An empty text asks for nothing. */
export function hasInProfile(reader: Reader, texts: Record<string, unknown>) {
  const { data, userId } = reader
  const known = data.forms.find(({ id }) => id === data.appSettings.profile_form_id)?.fields ?? []
  const wanted = Object.entries(texts).map(([name, text]) => ({ name, text: `${text ?? ''}`.trim().toLowerCase() }))
  for (const { name } of wanted)
    if (!accountFields.has(name) && !known.some((field) => field.name === name))
      throw new GraphQLError(`There is no field "${name}" in profiles`)
  const isSeen = (member: Member, name: string) =>
    accountFields.has(name) || isAdministrator(data, userId) || isOpenField(data, member, name)
  return (member: Member) =>
    wanted.every(
      ({ name, text }) =>
        !text ||
        (isSeen(member, name) && profileNamesOf(member, name).some((each) => `${each}`.toLowerCase().includes(text))),
    )
}
