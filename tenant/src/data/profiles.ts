/*
 * Fills one member's profile in place with sample values for its custom fields and two more
 * addresses. The values are first wrapped in the stored shape, then merged into what the member
 * already has.
 */
import { checklist, photo } from './attachments.ts'
import type { Member } from './members.ts'

/**
 * `{ cabin: 'B 12' }` becomes `{ cabin: { name: 'cabin', value: 'B 12' } }`: the key is repeated
 * inside its entry.
 */
export const fieldsWith = (values: Record<string, unknown>): Member['customFormFields'] =>
  Object.fromEntries(Object.entries(values).map(([name, value]) => [name, { name, value }]))

/** Leaves no field of the profile out, and adds an address that isn't shown and one that isn't confirmed. */
export function fillProfile(member: Member, origin: string) {
  const values = {
    mobile_number: '+49 40 555 0123',
    my_office: 'North quay',
    biography: '<p>I keep the quays in order.</p><p>Tea &amp; biscuits on <strong>Fridays</strong>.</p>',
    on_board_since: Date.parse('2019-04-01T12:00') / 1000,
    boat_licence: true,
    deputies: [{ user_id: 2, alias: 'ben' }],
    languages: ['English', 'Finnish'].map((name) => ({ name, value: name })),
    certificates: [{ ...checklist(origin), id: 61 }],
    photos: [photo(origin, 'summer', 62)],
    cabin: 'B 12',
    external_user: 'External member',
    personnel_number: 'N-4711',
  }
  // Fields of the same name are replaced, the member's others stay.
  member.customFormFields = { ...member.customFormFields, ...fieldsWith(values) }
  const other = { valid: true, primary: false, showInProfile: false }
  member.emails.push(
    { ...other, id: 1001, address: 'nazari@harbour.example' },
    { ...other, id: 1002, address: 'farid@sails.example', valid: false },
  )
  // Built after the push, so that the two new addresses are in it too.
  member.email = member.emails.map(({ address }) => address).join(',')
}
