/*
 * Gathers the actions on a post into one record of menu rows, each pairing a label, icon and state
 * with the callback from that action's own hook. Every row is built on each render, whoever may
 * use it; the header and floating menus then pick the rows to show and their order. Rows pass
 * through useItem, which keeps a row's identity while its fields are unchanged, so this pays off
 * only as long as the action hooks return stable callbacks.
 */
import { faBookmark as faNoBookmark } from '@fortawesome/free-regular-svg-icons/faBookmark'
import { faStar as faNoStar } from '@fortawesome/free-regular-svg-icons/faStar'
import { faBookmark } from '@fortawesome/free-solid-svg-icons/faBookmark'
import { faBoxArchive } from '@fortawesome/free-solid-svg-icons/faBoxArchive'
import { faBoxOpen } from '@fortawesome/free-solid-svg-icons/faBoxOpen'
import { faClone } from '@fortawesome/free-solid-svg-icons/faClone'
import { faEnvelope } from '@fortawesome/free-solid-svg-icons/faEnvelope'
import { faFlag } from '@fortawesome/free-solid-svg-icons/faFlag'
import { faMessage } from '@fortawesome/free-solid-svg-icons/faMessage'
import { faShare } from '@fortawesome/free-solid-svg-icons/faShare'
import { faStar } from '@fortawesome/free-solid-svg-icons/faStar'
import { faTrash } from '@fortawesome/free-solid-svg-icons/faTrash'
import { useMemo } from 'react'
import type { ActionMenuItem } from '~/_components/Menus/ActionMenu'
import { useCreatePrivateMessageToAuthor } from '~/_components/Post/useCreatePrivateMessageToAuthor'
import { useTranslate } from '~/_translate/useTranslate'
import type { PostAction } from './PostAction'
import { useClonePost } from './useClonePost'
import { useDeletePost } from './useDeletePost'
import { useEnableCommentsToggle } from './useEnableCommentsToggle'
import { useReportPost } from './useReportPost'
import { useSendPostClientEmail } from './useSendPostClientEmail'
import { useSharePost } from './useSharePost'
import { useToggleArchivePost } from './useToggleArchivePost'
import { useToggleBookmark } from './useToggleBookmark'
import { useToggleFeaturePost } from './useToggleFeaturePost'

/** The same record until something in it changes. */
const useItem = ({ id, label, icon, active, isToggle, onClick }: ActionMenuItem) =>
  useMemo(
    (): ActionMenuItem => ({ id, label, icon, active, isToggle, onClick }),
    [id, label, icon, active, isToggle, onClick],
  )

/**
 * Exported so that a share button outside the menu can carry the same icon as the row.
 */
export const shareIcon = faShare

/**
 * The address matters to the email row alone. The floating menu leaves it out and doesn't list
 * that row, and the header menu lists it only when there is an address.
 */
interface PostItems extends PostAction {
  /** Of the author. */
  userEmail?: string | null
}

/** All that can be done to a post, as rows of a menu. */
export function usePostActionHookMenuItems({ post, userEmail }: PostItems) {
  // Null, missing and false all become false here, so a change between them doesn't rebuild a row.
  // A post whose bookmarked is null gets 'Bookmark post', the outlined icon and active false; true
  // gives 'Un-Bookmark post', the solid icon and active true.
  const bookmarked = !!post.bookmarked
  const archived = !!post.archived
  const featured = !!post.featured
  // The hooks run inside this literal, so the order of the properties is the order of the hooks: a
  // row must not be made conditional here, but left out by the menus. The record itself is new on
  // each render; only its rows are stable. The comments row keeps one label and shows its state as
  // a switch, inverted from the post: prohibitComments true gives active false, and missing gives
  // active true.
  return {
    bookmarkPostItem: useItem({
      id: 'bookmarkPost',
      label: bookmarked ? 'Un-Bookmark post' : 'Bookmark post',
      icon: bookmarked ? faBookmark : faNoBookmark,
      active: bookmarked,
      onClick: useToggleBookmark({ post }).toggleBookmark,
    }),
    createPrivateMessageItem: useItem({
      id: 'createPrivateMessage',
      label: useTranslate({ id: 'message_author' }),
      icon: faMessage,
      onClick: useCreatePrivateMessageToAuthor({ post }).createPrivateMessage,
    }),
    sendEmailToClientItem: useItem({
      id: 'sendEmailToClient',
      label: useTranslate({ id: 'email_author' }),
      icon: faEnvelope,
      onClick: useSendPostClientEmail({ post, userEmail }).sendEmailToClient,
    }),
    clonePostItem: useItem({
      id: 'clonePost',
      label: 'Clone post',
      icon: faClone,
      onClick: useClonePost({ post }).clonePost,
    }),
    archivePostItem: useItem({
      id: 'archivePost',
      label: archived ? 'Un-Archive post' : 'Archive post',
      icon: archived ? faBoxOpen : faBoxArchive,
      active: archived,
      onClick: useToggleArchivePost({ post }).openArchivePostModal,
    }),
    featurePostItem: useItem({
      id: 'featurePost',
      label: featured ? 'Un-Feature post' : 'Feature post',
      icon: featured ? faStar : faNoStar,
      active: featured,
      onClick: useToggleFeaturePost({ post }).openFeaturePostModal,
    }),
    deletePostItem: useItem({
      id: 'deletePost',
      label: 'Delete post',
      icon: faTrash,
      onClick: useDeletePost({ post }).openDeletePostModal,
    }),
    toggleEnableCommentsItem: useItem({
      id: 'toggleEnableComments',
      label: 'Enable comments',
      isToggle: true,
      active: !post.prohibitComments,
      onClick: useEnableCommentsToggle({ post }).toggleEnableComments,
    }),
    sharePostItem: useItem({
      id: 'sharePost',
      label: 'Share post',
      icon: shareIcon,
      onClick: useSharePost({ post }).createPrivateMessageWithShareLink,
    }),
    reportPostItem: useItem({
      id: 'reportPost',
      label: 'Report post',
      icon: faFlag,
      onClick: useReportPost({ post }).reportPost,
    }),
  }
}

/**
 * Derived from the hook, so a row added or renamed there reaches the code that picks rows without
 * a second list to maintain.
 */
export type PostMenuItems = ReturnType<typeof usePostActionHookMenuItems>
