/*
 * Builds the resolvers that write to member records, changing the objects in `data` in place. The
 * table at the end is mostly made by small factories: `changeFor` ties a check to a callback, and
 * `changeEmail`, `changeManagers`, `changeFollowers` and `changeGroups` narrow that further. A
 * call runs from the check to the callback, which gets the member, the input and the caller.
 * Callbacks throw their refusals before they assign, as nothing here rolls a change back.
 * Addresses are kept twice on a member, and `setEmails` keeps both forms in step.
 */
import { mapValues } from 'es-toolkit'
import { GraphQLError } from 'graphql'
import type { Caller, TenantContext } from '../../context.ts'
import { type Attachment, isAttachment } from '../../data/attachments.ts'
import { followRule } from '../../data/badges.ts'
import type { Member } from '../../data/members.ts'
import { checkAccount, findMember } from '../accountRights.ts'
import { valueReader } from '../postWriting/writtenValues.ts'
import { findLocalGroup } from './groupAccess.ts'
import { isOpenField } from './seenMember.ts'

type Email = Member['emails'][number]
/**
 * `settingType` doubles as the key that is written on an entry of `detailSettings`, so its two
 * words have to match the properties there.
 */
type Switch = { settingName: string; settingType: 'email' | 'push'; active: boolean }
/**
 * Null counts as not given: a name then stays as it is, and the form fields are treated as an
 * empty set of changes.
 */
type WrittenProfile = Partial<Record<'firstName' | 'lastName', string | null>> & {
  customFormFields?: Record<string, unknown> | null
}

const without = (ids: number[], id: number) => ids.filter((each) => each !== id)
/**
 * Taking the id out first keeps it from being listed twice. It moves to the end: [3, 5, 8] with 5
 * becomes [3, 8, 5].
 */
const withId = (ids: number[], id: number) => [...without(ids, id), id]

export const memberChanges = ({ data, sessions }: TenantContext) => {
  /**
   * Makes changes for those whom `check` lets through. Each changes the member whose id comes along, and answers with the
   * member if it has no answer of its own.
   */
  const changeFor =
    (check: (callerId: number, memberId: number) => Member) =>
    <Input = unknown>(apply: (member: Member, input: Input, caller: Caller) => unknown) =>
    (given: { userId: number } | { input: { userId: number } }, caller: Caller) => {
      // Arguments come either flat or wrapped in `input`. The callback sees the same shape in both
      // cases.
      const input = 'input' in given ? given.input : given
      // The check has to throw in order to refuse, since its result is used as the member without
      // another test.
      const member = check(caller.userId, input.userId)
      // A callback without a return value answers with the member, while `true` or a settings
      // object is passed on. Null would be replaced by the member as well.
      return apply(member, input as Input, caller) ?? member
    }
  /** What members change themselves, and administrators for them. */
  const change = changeFor((callerId, memberId) => checkAccount(data, callerId, memberId))
  const changeAsTeam = changeFor((callerId, memberId) => checkAccount(data, callerId, memberId, 'team'))
  const changeAsApp = changeFor((callerId, memberId) => checkAccount(data, callerId, memberId, 'app'))

  // `deleteUser` uses this too, so the record of a deleted member stays in the list and its
  // addresses still count as in use.
  const setDisabled = (disabled: boolean) => (member: Member) => {
    member.disabled = disabled
    // Reactivating skips this and brings back none of the sessions that were revoked.
    if (disabled) sessions.revoke(member.id)
  }

  const allEmails = () => data.members.flatMap(({ emails }) => emails)
  // `email` is derived from the list: addresses a and b give "a,b". Assigning `emails` alone would
  // leave the joined text outdated.
  function setEmails(member: Member, emails: Email[]) {
    member.emails = emails
    member.email = emails.map(({ address }) => address).join(',')
  }
  /** Changes what is known of one of the member's addresses. */
  const changeEmail = (apply: (emails: Email[], chosen: Email) => Email[]) =>
    change<{ email: string }>((member, { email }) => {
      // The address has to be spelled as it is stored, upper and lower case included. What is
      // found is an element of the list itself, which is why the callbacks can pick it out with
      // `===`.
      const chosen = member.emails.find(({ address }) => address === email)
      if (!chosen) throw new GraphQLError('There is no such address')
      setEmails(member, apply(member.emails, chosen))
    })
  // Has to be called before the new list is built, so that an unconfirmed address leaves the
  // member as it was.
  function checkValid({ valid }: Email) {
    if (!valid) throw new GraphQLError('This address has to be confirmed first')
  }
  const setShown = (showInProfile: boolean) =>
    changeEmail((emails, chosen) => {
      // Hiding asks for no confirmation, so an address that isn't valid yet can still be hidden.
      if (showInProfile) checkValid(chosen)
      return emails.map((email) => (email === chosen ? { ...email, showInProfile } : email))
    })

  const changeManagers = (toIds: typeof withId) =>
    changeAsTeam<{ managerUserId: number }>((member, { managerUserId }) => {
      // Looking the manager up makes an unknown id fail before the list is assigned. This holds
      // for removing too.
      member.managerIds = toIds(member.managerIds, findMember(data, managerUserId).id)
      return true
    })
  // Here `userId` in the input is the member to be followed, and the follower is the caller.
  // Following takes no right over that member, so the check merely looks them up.
  const changeFollowers = (toIds: typeof withId) =>
    changeFor((_, memberId) => findMember(data, memberId))((member, _, { userId }) => {
      // The id comes from the caller and not from the input, so nobody can subscribe somebody
      // else.
      member.followerIds = toIds(member.followerIds, userId)
    })
  const changeGroups = (toIds: typeof withId) =>
    changeAsTeam<{ groupId: number }>((member, { groupId }) => {
      // The result is dropped: the call is there for the error it can throw before the ids change.
      findLocalGroup(data, groupId)
      member.groupIds = toIds(member.groupIds, groupId)
    })

  /** The values of the profile's fields as they are read, for those who may fill them. */
  function fieldsFrom(member: Member, written: Record<string, unknown>, { userId }: Caller) {
    const names = Object.keys(written)
    // One field that isn't open is enough to ask for the 'app' right for the whole write. With no
    // names at all, `every` is true and nothing more is asked.
    if (!names.every((name) => isOpenField(data, member, name))) checkAccount(data, userId, member.id, 'app')
    const fields = data.forms.find(({ id }) => id === member.form.id)?.fields ?? []
    // Fields that aren't editable are refused for administrators as well, and one of them stops
    // the whole write.
    const fixed = fields.find(({ name, editable }) => !editable && names.includes(name))
    if (fixed) throw new GraphQLError(`"${fixed.label.input}" can't be changed here`)
    // A field holds one value or a list of them. `flatMap` levels both, so that attachments are
    // found either way.
    const held = Object.values(member.customFormFields).flatMap(({ value }) => value)
    // The uploads of others can't be had by their numbers. One's own are drafts as long as nothing holds them.
    const uploads = data.attachments
      .filter(({ uploaderId }) => uploaderId === userId)
      .map((file) => ({ ...file, draft: false }))
    // Files that the profile holds already stay available even if somebody else uploaded them, for
    // instance an administrator. Without them, saving the same value again would find no file for
    // it.
    const files: Attachment[] = [...held.filter(isAttachment), ...uploads]
    const valueFrom = valueReader(data, { fields, files })
    // Covers the written names alone. The caller has to merge the result into the fields that the
    // member has.
    return mapValues(written, (value, name) => ({
      name,
      value: valueFrom(name, value, member.customFormFields[name]?.value),
    }))
  }

  return {
    addNewEmail: change<{ email: string }>((member, { email }) => {
      // Trimmed before the comparison and before storing, so that spaces around an address don't
      // make it a different one.
      const address = email.trim()
      if (!address) throw new GraphQLError('The address is missing')
      // whoever signs in with it would be one of the two
      if (allEmails().some((each) => each.address.toLowerCase() === address.toLowerCase()))
        throw new GraphQLError('This address is in use already')
      // Counted over the addresses of all members, because `validateUserEmailAddress` finds the
      // owner by this id alone. With 4, 9 and 7 in use the next is 10.
      const id = Math.max(...allEmails().map((each) => each.id)) + 1
      // A new address starts unconfirmed and hidden. It has to become valid before it can be made
      // primary or shown.
      setEmails(member, [...member.emails, { id, address, valid: false, primary: false, showInProfile: false }])
    }),
    deleteEmail: changeEmail((emails, chosen) => {
      // To get rid of the primary address, another one has to be made primary first.
      if (chosen.primary) throw new GraphQLError('Notices go to this address')
      return emails.filter((email) => email !== chosen)
    }),
    makeEmailPrimary: changeEmail((emails, chosen) => {
      checkValid(chosen)
      // Sets the flag on each address in one pass, so the former primary loses it in the same
      // step.
      return emails.map((email) => ({ ...email, primary: email === chosen }))
    }),
    setHideEmailInProfile: setShown(false),
    setShowEmailInProfile: setShown(true),
    sendEmailVerifyEmail: change(() => true),
    // Doesn't go through `change`, as the arguments name an address and not a member. The owner is
    // looked up first and then checked like elsewhere.
    validateUserEmailAddress({ emailId }: { emailId: number }, { userId }: Caller) {
      // An address id that nobody has leads to member id 0, and the answer is then left to
      // `checkAccount`.
      const { id = 0 } = data.members.find(({ emails }) => emails.some((email) => email.id === emailId)) ?? {}
      const member = checkAccount(data, userId, id, 'team')
      const emails = member.emails.map((email) => (email.id === emailId ? { ...email, valid: true } : email))
      setEmails(member, emails)
      return true
    },

    deleteUser: change(setDisabled(true)),
    disableUser: changeAsTeam(setDisabled(true)),
    reactivateUser: changeAsTeam(setDisabled(false)),
    setUserAdminLevel: changeAsApp<Pick<Member, 'adminLevel'>>((member, { adminLevel }) => {
      // Holds for any caller, whatever their own level is.
      if (adminLevel === 'super') throw new GraphQLError('Nobody can be made a super administrator here')
      member.adminLevel = adminLevel
    }),
    setUserAsExternal: changeAsTeam((member) => {
      const value = data.languageMap.profile_external_details
      member.external = true
      // The member's own fields are spread last, so an `external_user` entry that exists already
      // wins over this default.
      member.customFormFields = { external_user: { name: 'external_user', value }, ...member.customFormFields }
    }),
    setUserAsInternal: changeAsTeam((member) => {
      // Takes the entry out by copying the others, which leaves the former object untouched.
      const { external_user: _, ...others } = member.customFormFields
      member.external = false
      member.customFormFields = others
    }),
    resetUserPassword: change<{ password: string }>((member, { password }) => {
      member.password = password
      return true
    }),
    logUserOutOfAllDevices: changeAsTeam(({ id }) => {
      // Ends the sessions without disabling the account, unlike `setDisabled`.
      sessions.revoke(id)
      return true
    }),
    sendPasswordResetEmail: changeAsTeam(() => true),
    sendWelcomeEmail: changeAsTeam(() => true),

    addUserToGroup: changeGroups(withId),
    removeUserFromGroup: changeGroups(without),
    addUsersToGroup({ input }: { input: { userIds: number[]; groupId: number } }, { userId }: Caller) {
      const { userIds, groupId } = input
      findLocalGroup(data, groupId)
      // All members are checked before the first is changed. If the second of two ids is refused,
      // the first doesn't get the group either.
      const members = userIds.map((memberId) => checkAccount(data, userId, memberId, 'team'))
      for (const member of members) member.groupIds = withId(member.groupIds, groupId)
      return true
    },
    addUserToManagerInOrgCharts: changeManagers(withId),
    removeUserFromManagerInOrgCharts: changeManagers(without),
    updateBulkOrgCharts: true,
    subscribeToUser: changeFollowers(withId),
    unsubscribeFromUser: changeFollowers(without),

    updateUserProfile: change<WrittenProfile>((member, written, caller) => {
      // An empty text isn't null and therefore clears the name, while a missing one keeps it.
      const firstName = written.firstName ?? member.firstName
      const lastName = written.lastName ?? member.lastName
      // Trimming covers a single cleared name: "" and "Kim" give "Kim". Only when both are blank
      // is there nothing left to show.
      const displayName = `${firstName} ${lastName}`.trim()
      if (!displayName) throw new GraphQLError('A member needs a name')
      // Read before anything is assigned, so that a refused field keeps the names from changing
      // too.
      const changed = fieldsFrom(member, written.customFormFields ?? {}, caller)
      const customFormFields = { ...member.customFormFields, ...changed }
      Object.assign(member, { firstName, lastName, displayName, customFormFields })
      // Comes after the assignment because the rules have to meet the new values.
      for (const badge of data.badges) followRule([member], badge)
    }),
    updateUserAlias: changeAsApp<{ alias: string }>((member, { alias }) => {
      const isOf = (other: unknown) => `${other}`.toLowerCase() === alias.trim().toLowerCase()
      // Leaving out the member lets them save their own alias again, perhaps with other capitals.
      if (data.members.some((other) => other !== member && isOf(other.alias)))
        throw new GraphQLError('This alias is taken')
      member.alias = alias.trim()
    }),
    updateUserBackgroundImage: change<{ relativeUrl: string }>((member, { relativeUrl }) => {
      member.backgroundUrl = relativeUrl
    }),
    resetProfileAvatar: change((member) => {
      member.avatarSrc = `${data.origin}/cdn/members/${member.id}.svg`
    }),
    resetProfileBanner: change((member) => {
      member.backgroundUrl = null
    }),

    // Takes the member from the caller instead of the arguments, so nobody can accept for somebody
    // else.
    acceptTermsAndConditions: (_: unknown, { userId }: Caller) =>
      Object.assign(findMember(data, userId).clientSettings, { termsAndConditionsAccepted: true }),
    setUserClientHomefeedSettings: change<Pick<Member['clientSettings'], 'homefeedList'>>(
      ({ clientSettings }, { homefeedList }) => Object.assign(clientSettings, { homefeedList }),
    ),
    setUserClientTutorialSettings: change<{ type: string }>(({ clientSettings }, { type }) => {
      // An older entry of the same type goes first, so finishing a tutorial twice leaves one
      // entry.
      const others = clientSettings.redesignTutorials.filter((tutorial) => tutorial.type !== type)
      return Object.assign(clientSettings, { redesignTutorials: [...others, { type, value: true }] })
    }),
    resetClientTutorials: change(({ clientSettings }) =>
      Object.assign(clientSettings, { tutorials: {}, redesignTutorials: [] }),
    ),
    setUserChatInactiveTimeMinutes: change<{ minutes: number }>(({ notificationSettings }, { minutes }) =>
      Object.assign(notificationSettings, { chatInactiveTimeMinutes: minutes }),
    ),
    setUserNotificationSetting: change<Switch>(({ notificationSettings }, { settingName, settingType, active }) => {
      // The two global switches are properties of the settings themselves. Other names are looked
      // for in `detailSettings`.
      if (settingName === 'global')
        return Object.assign(notificationSettings, { [settingType === 'email' ? 'globalEmail' : 'globalPush']: active })
      const entry = notificationSettings.detailSettings.find(({ name }) => name === settingName)
      // A name without an entry changes nothing and raises no error; the settings come back as
      // they are.
      if (entry) entry[settingType] = active
      return notificationSettings
    }),
  }
}
