/*
 * Checks, for a table of mutation hooks, that a change counts as done when the server answers null
 * or false, and as refused when it answers an error. Each entry names a GraphQL operation and
 * gives a hook that returns the call and, where a query or state can reveal the change, a flag for
 * it. A single parametrised test renders that hook in a tenant of its own, has the server refuse
 * once, repeats the call, and polls the flag after each step. The ids used by the entries have to
 * fit what a fresh tenant holds.
 */
import { act } from '@testing-library/react'
import { useState } from 'react'
import { formOf } from 'tenant/src/data/forms'
import { profitCenters } from 'tenant/src/data/profitCenters'
import { createTenant } from 'tenant/src/tenant'
import { answerWith } from 'tests/answerWith'
import { renderHookWithTenant } from 'tests/renderHookWithTenant'
import { expect, test } from 'vitest'
import { useAddVideoChapters } from './attachments/mutation/useAddVideoChapters'
import { useDeleteSubtitle } from './attachments/mutation/useDeleteSubtitle'
import { useDeleteVideoChapters } from './attachments/mutation/useDeleteVideoChapters'
import { useUpdateSubtitleLabel } from './attachments/mutation/useUpdateSubtitleLabel'
import { useUpdateVideoChapters } from './attachments/mutation/useUpdateVideoChapters'
import { useSubtitles } from './attachments/query/useSubtitles'
import { useVideoChapters } from './attachments/query/useVideoChapters'
import { useReindexGroups } from './groups/mutations/useReindexGroups'
import { useGroupMembers } from './groups/query/useGroupMembers'
import { useGroupRooms } from './groups/query/useGroupRooms'
import { useGroupsByRoomId } from './groups/query/useGroupsByRoomId'
import { FAVORITES, useAddLinkToFavorites, useMenu, useRemoveLinkFromFavorites } from './menu'
import { useDeleteMiniApp } from './miniApps/mutations/useDeleteMiniApp'
import { useSendWendrelAcknowledgement } from './miniApps/mutations/useSendWendrelAcknowledgement'
import { useMiniApps } from './miniApps/query/useMiniApps'
import { useAdminCheckInUser, useAdminSetViewerInput, useMarkAllRead } from './posts/postsHooksIndex'
import { usePostViewerInputStats } from './posts/query/usePostViewerInputStats'
import { useCreateUGCReport } from './report/mutations/useCreateUGCReport'
import { useAddRoomsToGroup } from './rooms/mutations/useAddRoomsToGroup'
import { useAddRoomToGroups } from './rooms/mutations/useAddRoomToGroups'
import { useCreateNewLanguage } from './settings/mutations/useCreateNewLanguage'
import { useSetLanguage } from './settings/mutations/useSetLanguage'
import { useUpdateLanguageValue } from './settings/mutations/useUpdateLanguageValue'
import { useStartSync } from './sync/mutations/useStartSync'
import { useSyncJobStatus } from './sync/query/useSyncJobStatus'
import { useAddUsersToGroup } from './user/mutations/useAddUsersToGroup'
import { useRemoveUserFromManagerInOrgCharts } from './user/mutations/useRemoveUserFromManagerInOrgCharts'
import { useUser } from './user/query/useUser'
import { useUserOrgCharts } from './user/query/useUserOrgCharts'

/**
 * Ids of members, not positions in a list: EVA is 5, and no name here stands for 4.
 */
const [ADA, BEN, CHIARA, EVA] = [1, 2, 3, 5]
/**
 * A group id that happens to equal EVA's member id; the two have nothing to do with each other.
 */
const GROUP = 5
const film = { attachmentId: 20 }
const profitCenter = { __typename: 'ProfitCenter' as const, ...profitCenters[0]! }
/**
 * The label is the part after the dash. Setting it to sv is expected to turn this name into
 * voyage-sv.vtt, and the deletion waits until exactly this name is gone.
 */
const subtitleTrack = 'voyage-de.vtt'
/**
 * Used for adding as well as updating. The film must not have a chapter called Fog beforehand, or
 * the first check of either entry would fail.
 */
const fog = { chapters: [{ label: 'Fog', time: '12' }] }
/**
 * This tenant serves only to find the id, while each test creates its own. It works because every
 * fresh tenant has to give the same post the same id. If no post fits, the destructuring throws as
 * the module loads.
 */
const { id: postId } = createTenant().data.posts.find(
  ({ formId, roomId, draft }) => formId === formOf('event').id && roomId && !draft,
)!

/** For those who tell by a toast, and resolve to false. */
const orReject = async (change: Promise<boolean>) => {
  // Turns a false into a rejection, so that the shared test can expect the same thing of these
  // hooks as of those that reject by themselves.
  if (!(await change)) throw new Error('refused')
}
/**
 * Stays undefined until the chapters have been read, so a list that is still missing isn't taken
 * for an empty one.
 */
const useChapterLabels = () => useVideoChapters(film).data?.chapters?.map(({ label }) => label)
/**
 * Asks for all responses, because EVA has to be found before her answer changes as well as after
 * it.
 */
const useAnswerOfEva = () =>
  usePostViewerInputStats({ postId, responseFilter: 'all' }).data?.users?.find(({ user }) => user?.id === EVA)
const useFavorites = () => useMenu().data?.menuItems[FAVORITES]?.children

interface Change {
  /**
   * Must be the name of the operation that the hook sends, since the prepared answers are matched
   * by it. It can differ from the hook's name: useAddVideoChapters sends AddChapters.
   */
  operation: string
  /**
   * `change` rejects where the member is told of a failure. `isShown` is what the screen knows of the change, once it has
   * read; some changes show by news of the server alone.
   */
  useScreen: () => { change: () => Promise<unknown>; isShown?: boolean }
  /**
   * The signed-in member, ADA where it is left out. The entries for chapters and subtitles run as
   * BEN.
   */
  userId?: number
}
const changes: Change[] = [
  {
    operation: 'StartSync',
    useScreen() {
      const job = useSyncJobStatus({ syncSettingId: 1 }).data
      // The comparison gives false even before the job has been read, so the first check of this
      // entry doesn't wait for the query.
      return { change: useStartSync({ syncSettingId: 1 }).startSync, isShown: job?.status === 'SUBMITTED' }
    },
  },
  {
    operation: 'SetLanguage',
    useScreen() {
      const { setLanguage } = useSetLanguage()
      // Without isShown the test checks only that the call resolves or rejects.
      return { change: () => setLanguage('de-DE') }
    },
  },
  {
    operation: 'CreateNewLanguage',
    useScreen() {
      const { createNewLanguage } = useCreateNewLanguage()
      return {
        // This hook reports a failure inside its result, so the error is thrown here to become the
        // rejection that the test expects.
        async change() {
          const { error } = await createNewLanguage({ name: 'Dansk', code: 'da', region: 'DK' })
          if (error) throw error
        },
      }
    },
  },
  {
    operation: 'UpdateLanguageValue',
    useScreen() {
      const { updateLanguageValue } = useUpdateLanguageValue()
      return { change: () => updateLanguageValue({ key: 'tide', value: 'Flut', languageId: 1 }) }
    },
  },
  {
    operation: 'AddUsersToGroup',
    useScreen() {
      const { addUsersToGroup } = useAddUsersToGroup()
      const members = useGroupMembers({ groupId: GROUP }).data
      // Two members are added, but BEN alone is looked for.
      return { change: () => addUsersToGroup(GROUP, [BEN, EVA]), isShown: members?.some(({ id }) => id === BEN) }
    },
  },
  {
    operation: 'RemoveUserFromManagerInOrgCharts',
    useScreen() {
      const { removeUserFromManagerInOrgCharts } = useRemoveUserFromManagerInOrgCharts()
      return {
        // every() also holds for an empty list, so the change shows even if CHIARA was the only
        // manager.
        change: () => removeUserFromManagerInOrgCharts({ userId: BEN, managerUserId: CHIARA }),
        isShown: useUserOrgCharts({ userId: BEN }).data.directManagerUsers?.every(({ id }) => id !== CHIARA),
      }
    },
  },
  { operation: 'ReindexGroups', useScreen: () => ({ change: useReindexGroups().reindexGroups }) },
  {
    operation: 'AddLinkToFavorites',
    useScreen() {
      // l2 has to start outside the favourites and l1, in the next entry, inside them. Otherwise
      // the flag would be true before anything was changed.
      const { addLink } = useAddLinkToFavorites({ id: 'l2' })
      return { change: () => orReject(addLink()), isShown: useFavorites()?.includes('l2') }
    },
  },
  {
    operation: 'RemoveLinkFromFavorites',
    useScreen() {
      const { removeLink } = useRemoveLinkFromFavorites({ id: 'l1' })
      return { change: () => orReject(removeLink()), isShown: useFavorites()?.every((id) => id !== 'l1') }
    },
  },
  { operation: 'MarkAllRead', useScreen: () => ({ change: useMarkAllRead({ type: 'home' }).markAllRead }) },
  {
    operation: 'CreateUGCReport',
    useScreen() {
      const { createReport } = useCreateUGCReport()
      return { change: () => createReport({ reportType: 'profile', reportedUserId: BEN, description: '' }) }
    },
  },
  {
    operation: 'AdminSetViewerInput',
    useScreen() {
      const { adminSetViewerInput } = useAdminSetViewerInput({ postId, userId: EVA })
      const answer = useAnswerOfEva()
      // The flag is undefined until EVA's answer has been read. The first check wants false, so it
      // waits for loaded data instead of passing on an empty screen.
      return {
        change: () => adminSetViewerInput('Not Attending'),
        isShown: answer && answer.response === 'Not Attending',
      }
    },
  },
  {
    operation: 'AdminCheckInUser',
    // A checkedIn of null becomes undefined and so counts as not known. The first check passes
    // only on a real false.
    useScreen: () => ({
      change: useAdminCheckInUser({ postId, userId: EVA }).adminCheckInUser,
      isShown: useAnswerOfEva()?.checkedIn ?? undefined,
    }),
  },
  {
    operation: 'AddRoomToGroups',
    useScreen() {
      const { addRoomToGroups } = useAddRoomToGroups({ roomId: 1 })
      const groups = useGroupsByRoomId({ roomId: 1 }).data
      // The same link between room 1 and GROUP as in the next entry, here seen from the room and
      // there from the group.
      return { change: () => addRoomToGroups({ groupIds: [GROUP] }), isShown: groups?.some(({ id }) => id === GROUP) }
    },
  },
  {
    operation: 'AddRoomsToGroup',
    useScreen() {
      const { addRoomsToGroup } = useAddRoomsToGroup({ groupId: GROUP })
      const rooms = useGroupRooms({ groupId: GROUP }).data
      return { change: () => addRoomsToGroup({ roomIds: [1] }), isShown: rooms?.some(({ id }) => id === 1) }
    },
  },
  {
    operation: 'AddChapters',
    useScreen() {
      const { addVideoChapters } = useAddVideoChapters(film)
      return { change: () => addVideoChapters(fog), isShown: useChapterLabels()?.includes('Fog') }
    },
    userId: BEN,
  },
  {
    operation: 'UpdateChapters',
    useScreen() {
      const { updateVideoChapters } = useUpdateVideoChapters(film)
      return { change: () => updateVideoChapters(fog), isShown: useChapterLabels()?.includes('Fog') }
    },
    userId: BEN,
  },
  {
    operation: 'DeleteChapters',
    useScreen() {
      // An empty list means deleted and undefined means not read yet, which the flag below keeps
      // apart. The film therefore needs at least one chapter to start with.
      const labels = useChapterLabels()
      return { change: useDeleteVideoChapters(film).deleteChapters, isShown: labels && !labels.length }
    },
    userId: BEN,
  },
  {
    operation: 'UpdateSubtitleLabel',
    useScreen() {
      const { updateSubtitleLabel } = useUpdateSubtitleLabel({ ...film, subtitleTrack })
      const tracks = useSubtitles(film).data
      return { change: () => updateSubtitleLabel({ label: 'sv' }), isShown: tracks?.includes('voyage-sv.vtt') }
    },
    userId: BEN,
  },
  {
    operation: 'DeleteSubtitle',
    useScreen() {
      const tracks = useSubtitles(film).data
      return {
        change: useDeleteSubtitle({ ...film, subtitleTrack }).deleteSubtitle,
        isShown: tracks?.every((track) => track !== subtitleTrack),
      }
    },
    userId: BEN,
  },
  {
    operation: 'SendWendrelAcknowledgement',
    useScreen() {
      const { sendAcknowledgement } = useSendWendrelAcknowledgement()
      // No query here reveals an acknowledgement, so the entry remembers by itself that the call
      // went through. A refusal throws before the state is set and leaves it false. The flag also
      // depends on the signed-in member, so the test sends nothing until that member has been
      // read.
      const [isSent, setIsSent] = useState(false)
      return {
        async change() {
          await sendAcknowledgement({ postId, profitCenter, contentUrl: '/' })
          setIsSent(true)
        },
        isShown: useUser().data && isSent,
      }
    },
  },
  {
    operation: 'DeleteMiniApp',
    useScreen() {
      const { deleteMiniApp } = useDeleteMiniApp()
      const apps = useMiniApps({ accountId: 1 }).data
      return {
        change: () => deleteMiniApp({ accountId: 1, miniAppId: 101 }),
        isShown: apps?.every(({ id }) => id !== 101),
      }
    },
  },
]

// Each entry runs twice, once with null and once with false as the answer, giving two separately
// named tests per operation.
test.each(changes.flatMap((change) => [null, false].map((answer) => ({ ...change, answer }))))(
  '$operation is done where the server answers $answer, and refused where it answers an error',
  async ({ operation, useScreen, userId = ADA, answer }) => {
    const tenant = createTenant()
    // This answer remains for the second call, after the single error prepared below has been used
    // up.
    answerWith(tenant, operation, answer)
    const { latest } = renderHookWithTenant(useScreen, { tenant, userId })
    // An entry with a flag has to go from false to true, one without it has to stay undefined
    // throughout. Polling also bridges the time in which a flag is undefined because its query is
    // still loading.
    const expectShown = (isChanged: boolean) =>
      expect.poll(() => latest().isShown).toBe('isShown' in latest() ? isChanged : undefined)
    await expectShown(false)

    // The error is given once, so the identical call further down gets the null or false.
    tenant.reply(operation, { error: 'The sea is rough', times: 1 })
    await act(() => expect(latest().change()).rejects.toThrow())
    // Still false after the refusal: a hook that shows its change early must have taken it back by
    // now.
    await expectShown(false)

    // The same mounted hook is used again, so a refusal must not leave it unable to send.
    await act(() => latest().change())
    await expectShown(true)
  },
)
