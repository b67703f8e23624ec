/*
 * Changes members in place: their emails, groups, managers, followers, profile, rights and
 * settings. The resolvers built on change share one path: it finds the member, applies the change
 * and answers with its result or, failing that, with the profile. Further helpers wrap change for
 * one kind of list, and are handed withId or without to tell adding from removing. A few resolvers
 * work on data directly, because they concern several members, the caller or an id under another
 * name.
 */
import { mapValues } from 'es-toolkit'
import type { Caller, TenantContext } from '../context.ts'
import type { Member } from '../data/members.ts'
import { profileOf } from './profileOf.ts'

type Email = Member['emails'][number]
type Switch = { settingName: string; settingType: 'email' | 'push'; active: boolean }
type Permissions = {
  toUserId: number
  accountRole?: Member['adminLevel']
  groupIds?: number[]
  rooms?: { id: number; isAdmin?: boolean }[]
}

const without = (ids: number[], id: number) => ids.filter((each) => each !== id)
/**
 * Taking the id out first keeps it from being there twice. Adding 3 to [3, 5] gives [5, 3], so a
 * repeated call does no more than move it to the end.
 */
const withId = (ids: number[], id: number) => [...without(ids, id), id]

export const memberChanges = ({ data, sessions }: TenantContext) => {
  const find = (userId: number) => data.members.find(({ id }) => id === userId)

  /** Changes the member whose id comes along, and answers with the profile if the change has no answer of its own. */
  const change =
    <Input = unknown>(apply: (member: Member, input: Input, caller: Caller) => unknown) =>
    (given: { userId: number } | { input: { userId: number } }, caller: Caller) => {
      // Some mutations wrap their arguments in input and others don't; both shapes are taken.
      const input = 'input' in given ? given.input : given
      const member = find(input.userId)
      // An unknown member gives undefined and no error. Because of ??, an answer of true or false
      // stands, and the profile is read after the change, so it shows the new state.
      return member && (apply(member, input as Input, caller) ?? profileOf(data, member.id, caller.userId))
    }
  // void discards what Object.assign returns. Otherwise the raw member would be the answer instead
  // of the profile.
  const set = (fields: Partial<Member>) => change((member) => void Object.assign(member, fields))

  // Addresses are held twice, as a list and joined by commas in email. Changes to the list have to
  // pass through here, or the two would drift apart.
  const changeEmails = (toEmails: (emails: Email[], address: string) => Email[]) =>
    change<{ email: string }>((member, { email }) => {
      member.emails = toEmails(member.emails, email)
      member.email = member.emails.map(({ address }) => address).join(',')
    })
  // toMark is asked about all emails and not just the chosen one, so a single call can set one and
  // unset the others. Making the second of three primary gives false, true, false; an empty object
  // leaves an email as it is.
  const markEmail = (toMark: (isChosen: boolean) => Partial<Email>) =>
    changeEmails((emails, chosen) => emails.map((email) => ({ ...email, ...toMark(email.address === chosen) })))
  const allEmails = () => data.members.flatMap(({ emails }) => emails)

  // Answers with true, so the profile isn't sent back.
  const changeManagers = (toIds: typeof withId) =>
    change<{ managerUserId: number }>((member, { managerUserId }) => {
      member.managerIds = toIds(member.managerIds, managerUserId)
      return true
    })
  // The follower is the caller, while the userId in the arguments names the member who is
  // followed.
  const changeFollowers = (toIds: typeof withId) =>
    change((member, _, { userId }) => {
      member.followerIds = toIds(member.followerIds, userId)
    })
  const changeGroups = (toIds: typeof withId) =>
    change<{ groupId: number }>((member, { groupId }) => {
      member.groupIds = toIds(member.groupIds, groupId)
    })

  return {
    addNewEmail: changeEmails((emails, address) => {
      // Counted over the emails of all members, because validateUserEmailAddress finds an email by
      // this id alone. If the highest is 12, the new one gets 13.
      const id = Math.max(...allEmails().map((email) => email.id)) + 1
      return [...emails, { id, address, valid: false, primary: false, showInProfile: false }]
    }),
    deleteEmail: changeEmails((emails, deleted) => emails.filter(({ address }) => address !== deleted)),
    makeEmailPrimary: markEmail((isChosen) => ({ primary: isChosen })),
    setHideEmailInProfile: markEmail((isChosen) => (isChosen ? { showInProfile: false } : {})),
    setShowEmailInProfile: markEmail((isChosen) => (isChosen ? { showInProfile: true } : {})),
    sendEmailVerifyEmail: true,
    validateUserEmailAddress({ emailId }: { emailId: number }) {
      const email = allEmails().find(({ id }) => id === emailId)
      if (email) email.valid = true
      return Boolean(email)
    },

    deleteUser: set({ disabled: true }),
    disableUser: set({ disabled: true }),
    reactivateUser: set({ disabled: false }),
    setUserAdminLevel: change<Pick<Member, 'adminLevel'>>((member, { adminLevel }) => {
      member.adminLevel = adminLevel
    }),
    setUserAsExternal: change((member) => {
      const value = data.languageMap.profile_external_details
      member.external = true
      // The held fields are spread last, so an external_user entry that is already there keeps its
      // value.
      member.customFormFields = { external_user: { name: 'external_user', value }, ...member.customFormFields }
    }),
    setUserAsInternal: change((member) => {
      // Takes external_user out by copying the other fields, the counterpart of setUserAsExternal.
      const { external_user: _, ...others } = member.customFormFields
      member.external = false
      member.customFormFields = others
    }),
    resetUserPassword: change<{ password: string }>((member, { password }) => {
      member.password = password
      return true
    }),
    logUserOutOfAllDevices: change(({ id }) => {
      sessions.revoke(id)
      return true
    }),
    sendPasswordResetEmail: true,
    sendWelcomeEmail: true,
    sendUserInvites: true,
    // Role and groups are replaced as a whole if they come along, whereas rooms are added to those
    // the member has. A room without isAdmin doesn't take away ownership held before, and unknown
    // rooms are passed over.
    copyUserPermissions({ input: { toUserId, accountRole, groupIds, rooms = [] } }: { input: Permissions }) {
      const member = find(toUserId)
      if (!member) return false
      member.adminLevel = accountRole ?? member.adminLevel
      member.groupIds = groupIds ?? member.groupIds
      for (const { id, isAdmin } of rooms) {
        const room = data.rooms.find((each) => each.id === id)
        // Owners are entered as members too, so an admin ends up in both lists of the room.
        if (room) room.memberIds = withId(room.memberIds, toUserId)
        if (room && isAdmin) room.ownerIds = withId(room.ownerIds, toUserId)
      }
      return true
    },

    addUserToGroup: changeGroups(withId),
    removeUserFromGroup: changeGroups(without),
    addUsersToGroup({ input: { userIds, groupId } }: { input: { userIds: number[]; groupId: number } }) {
      // Going through the members rather than the ids means that unknown ids are simply passed
      // over.
      for (const member of data.members)
        if (userIds.includes(member.id)) member.groupIds = withId(member.groupIds, groupId)
      return true
    },
    addUserToManagerInOrgCharts: changeManagers(withId),
    removeUserFromManagerInOrgCharts: changeManagers(without),
    updateBulkOrgCharts: true,
    subscribeToUser: changeFollowers(withId),
    unsubscribeFromUser: changeFollowers(without),

    updateUserProfile: change<Partial<Member>>((member, { firstName, lastName, customFormFields = {} }) => {
      member.firstName = firstName ?? member.firstName
      member.lastName = lastName ?? member.lastName
      // Built after both names are set, so changing one of them still gives the full name with the
      // other.
      member.displayName = `${member.firstName} ${member.lastName}`
      // Values come bare and are stored with their name: { city: "Oslo" } becomes { city: { name:
      // "city", value: "Oslo" } }. Fields that aren't mentioned keep their value.
      const changed = mapValues(customFormFields, (value, name) => ({ name, value }))
      member.customFormFields = { ...member.customFormFields, ...changed }
    }),
    updateUserAlias: change<{ alias: string }>((member, { alias }) => void Object.assign(member, { alias })),
    updateUserBackgroundImage: change<{ relativeUrl: string }>((member, { relativeUrl }) => {
      member.backgroundUrl = relativeUrl
    }),
    resetProfileAvatar: change((member) => {
      // Goes back to the picture that belongs to the member's id, which for member 7 ends in
      // /cdn/members/7.svg.
      member.avatarSrc = `${data.origin}/cdn/members/${member.id}.svg`
    }),
    resetProfileBanner: set({ backgroundUrl: null }),

    // Acts on the caller, whatever the arguments say, and so doesn't go through change.
    acceptTermsAndConditions: (_: unknown, { userId }: Caller) =>
      Object.assign(find(userId)!.clientSettings, { termsAndConditionsAccepted: true }),
    setUserClientHomefeedSettings: change<Pick<Member['clientSettings'], 'homefeedList'>>(
      ({ clientSettings }, { homefeedList }) => Object.assign(clientSettings, { homefeedList }),
    ),
    setUserClientTutorialSettings: change<{ type: string }>(({ clientSettings }, { type }) => {
      // The former entry of this type goes first, so a tutorial finished twice is still listed
      // once.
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
      // The global switches are two flags of their own outside detailSettings: "push" with active
      // false sets globalPush to false.
      if (settingName === 'global')
        return Object.assign(notificationSettings, { [settingType === 'email' ? 'globalEmail' : 'globalPush']: active })
      // A name without an entry changes nothing, and the settings come back as they are.
      const entry = notificationSettings.detailSettings.find(({ name }) => name === settingName)
      if (entry) entry[settingType] = active
      return notificationSettings
    }),
  }
}
