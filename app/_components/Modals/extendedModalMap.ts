/*
 * Ties each feature's modal type to a body whose code is loaded on demand. The entries hold
 * functions that import, not the imported modules, so loading this map does not load the bodies.
 * `satisfies` makes the compiler ask for an entry for each `ExtendedModalType` and refuse unknown
 * keys, yet keeps the exact type of each body. `BodyProps` reads those types to work out what an
 * opener must pass, so annotating the map as `ExtendedModalMap` instead would lose them. The
 * second argument of `lazyModalBody` swaps in parts such as `Missing` or `Close` for single
 * modals.
 */
import { lazyModalBody, MissingBodyWithWayOut } from 'kits/editor/modals/modalIndex'
import type { ExtendedModalMap } from './ModalBodies'
import { CloseOffer } from './modalBodies/CloseOffer'

/**
 * Stands apart from the map but takes part in it like the others, under the key `menuSaveConfirm`;
 * openers go by that key and not by this constant's name. The import sits inside an arrow
 * function, so it starts when `lazyModalBody` calls it and not when this module is evaluated.
 * Called at the top level instead, it would fetch the dialog's code along with the map, whether or
 * not the dialog is ever opened.
 */
const MenuEditConfirmBody = lazyModalBody(
  () => import('~/_components/MenuRedesign/MenuEditor/Dialogs/MenuSaveConfirmBody'),
)

/** With the picker's code: coming later, it would move the fields below, and a quick Tab would go past it. */
const withPicker =
  <Body>(load: () => Promise<Body>) =>
  async () => {
    // Two steps in a row: the `AutoComplete` module has to be there before its own `fetchPicker`
    // can be called, and the promise returned here settles only when that inner call has. The
    // import is dynamic, so this map does not pull in `AutoComplete` for modals that have no
    // picker. A module that has loaded once is kept by the module system, so later calls get the
    // same one.
    const fetchPicker = async () => (await import('~/_components/AutoComplete/AutoComplete')).fetchPicker()
    // Both loads start before either is awaited, so the wait is as long as the slower one: 80 ms
    // for the body and 200 ms for the picker make 200 ms, not 280. `Promise.all` keeps the order
    // of its array, which is why the body is the first element, whichever load ends first. If
    // either load fails the whole loader rejects, so a body never arrives here without its picker.
    const [body] = await Promise.all([load(), fetchPicker()])
    // The picker's result is dropped and the body's module handed on as it came. A wrapped loader
    // therefore resolves to the same type as the bare `load`, and `lazyModalBody` can take either.
    // `Body` is inferred from the import, so the props of a wrapped body stay known to the map as
    // well.
    return body
  }

/** The body of each feature's modal, fetched when such a modal first opens. A feature adds its own. */
export const extendedModalMap = {
  addBadgeToUser: lazyModalBody(withPicker(() => import('./modalBodies/AddBadgeToUserModalBody'))),
  addChapterItem: lazyModalBody(() => import('./modalBodies/AddChapterItemModalBody')),
  addDirectReportUserInOrgCharts: lazyModalBody(() => import('./modalBodies/AddDirectReportUserInOrgChartsModalBody')),
  alertMessage: lazyModalBody(() => import('./modalBodies/AlertMessageModalBody')),
  appInfo: lazyModalBody(() => import('./modalBodies/AppInfoModalBody')),
  authServer: lazyModalBody(() => import('./modalBodies/AuthServerModalBody')),
  autoLogout: lazyModalBody(() => import('./modalBodies/AutoLogoutModalBody')),
  badgeMembers: lazyModalBody(withPicker(() => import('./modalBodies/BadgeMemberModalBody'))),
  biometrics: lazyModalBody(() => import('./modalBodies/biometrics/BiometricsModalBody')),
  biometricsLogin: lazyModalBody(() => import('./modalBodies/biometrics/BiometricsLoginModalBody')),
  changeLockedRoom: lazyModalBody(() => import('./modalBodies/ChangeLockedRoomModalBody')),
  chatRoomCreator: lazyModalBody(withPicker(() => import('./modalBodies/ChatRoomCreatorModalBody'))),
  cloneGroup: lazyModalBody(() => import('./modalBodies/CloneGroupModalBody')),
  createEditGroup: lazyModalBody(() => import('./modalBodies/GroupCreateEditModals'), {
    Missing: MissingBodyWithWayOut,
  }),
  createForm: lazyModalBody(() => import('~/_views/FormBuilder/FormList/CreateFormModalBody')),
  createFormFieldTemplate: lazyModalBody(() => import('./modalBodies/CreateFormFieldTemplateModalBody')),
  createMiniApp: lazyModalBody(() => import('./modalBodies/MiniApps/CreateMiniApp')),
  createMiniAppAccount: lazyModalBody(() => import('./modalBodies/CreateMiniAppAccount')),
  createNewBadge: lazyModalBody(() => import('~/_views/BadgesView/CreateNewBadgeModalBody')),
  createNewLanguage: lazyModalBody(() => import('~/_views/LanguageAdmin/CreateNewLanguageModalBody')),
  createPlugin: lazyModalBody(() => import('~/_views/PluginManager/CreatePluginModalBody')),
  customRepeat: lazyModalBody(() => import('./modalBodies/CustomRepeatModalBody'), { Missing: MissingBodyWithWayOut }),
  dataSetSettings: lazyModalBody(() => import('./modalBodies/DataSetSettingsModalBody')),
  dateRange: lazyModalBody(() => import('~/_views/EngagementAnalyticsView/DateRangeModalBody')),
  deleteForm: lazyModalBody(() => import('~/_views/FormBuilder/FormList/DeleteFormModalBody')),
  downloadOverlay: lazyModalBody(() => import('./modalBodies/DownloadOverlayModalBody'), { Close: CloseOffer }),
  downloadReport: lazyModalBody(() => import('./modalBodies/DownloadReportModalBody')),
  editMenuItem: lazyModalBody(
    () => import('~/_components/MenuRedesign/MenuEditor/Dialogs/MenuEditorEditItemModalBody'),
  ),
  editRoomName: lazyModalBody(() => import('./modalBodies/EditRoomNameModalBody')),
  emailTemplateEditor: lazyModalBody(() => import('./modalBodies/EmailTemplateEditorModalBody')),
  expandGridRow: lazyModalBody(() => import('~/_views/AuditLogView/ExpandedGridRowModalBody')),
  externalSync: lazyModalBody(() => import('./modalBodies/ExternalSyncModalBody')),
  folderEmail: lazyModalBody(() => import('./modalBodies/FolderEmailModalBody/FolderEmailModalBody')),
  groupMembers: lazyModalBody(() => import('./modalBodies/GroupMembersModalBody'), {
    Missing: MissingBodyWithWayOut,
  }),
  groupPlugins: lazyModalBody(() => import('./modalBodies/GroupPluginsModalBody'), {
    Missing: MissingBodyWithWayOut,
  }),
  groupRooms: lazyModalBody(() => import('./modalBodies/GroupRoomsModalBody'), {
    Missing: MissingBodyWithWayOut,
  }),
  groupSyncCheck: lazyModalBody(() => import('./modalBodies/GroupSyncModalBody')),
  iconCreator: lazyModalBody(() => import('./modalBodies/IconCreatorModalBody')),
  iconFromUrl: lazyModalBody(() => import('./modalBodies/IconFromUrlModalBody')),
  imagePreview: lazyModalBody(() => import('./modalBodies/ImagePreviewModalBody')),
  keywordSearch: lazyModalBody(() => import('~/_views/KeywordSearch/KeywordSearchModalBody')),
  learnersFilter: lazyModalBody(
    () => import('~/_views/RoomViews/DashbboardPages/Pages/Training/LearnersFilterModalBody'),
  ),
  linkClipboard: lazyModalBody(() => import('./modalBodies/LinkClipboardModalBody')),
  manageDraft: lazyModalBody(() => import('./modalBodies/ManageDraftModalBody')),
  manageViewerInput: lazyModalBody(() => import('./modalBodies/ManageViewerInputModalBody')),
  miniappDatabaseCredentials: lazyModalBody(() => import('./modalBodies/MiniApps/MiniappDatabaseCredentials')),
  miniappDelete: lazyModalBody(() => import('./modalBodies/MiniApps/MiniappDeleteBody')),
  miniappDeploy: lazyModalBody(() => import('./modalBodies/MiniApps/MiniappDeployBody')),
  miniappDisplayDetails: lazyModalBody(() => import('./modalBodies/MiniApps/MiniappDisplayDetailsBody')),
  miniappDockerDetails: lazyModalBody(() => import('./modalBodies/MiniApps/MiniappDockerDetails')),
  miniappSetEndpoint: lazyModalBody(() => import('./modalBodies/MiniApps/MiniappSetEndpointBody')),
  miniappSetGroups: lazyModalBody(withPicker(() => import('./modalBodies/MiniApps/MiniappSetGroupsBody'))),
  mobileAutoComplete: lazyModalBody(() => import('./modalBodies/MobileAutoCompleteModalBody')),
  menuEditSwitchAccount: lazyModalBody(
    () => import('~/_components/MenuRedesign/MenuEditor/Dialogs/MenuEditSwitchAccountBody'),
    { Missing: MissingBodyWithWayOut },
  ),
  menuSaveConfirm: MenuEditConfirmBody,
  newsletterJobs: lazyModalBody(() => import('./modalBodies/NewsletterJobsModalBody')),
  newsletterSettings: lazyModalBody(withPicker(() => import('./modalBodies/NewsletterSettingsModalBody'))),
  prerequisites: lazyModalBody(() => import('./modalBodies/PrerequisitesModalBody')),
  roomCreator: lazyModalBody(() => import('~/_views/RoomCreator/RoomCreatorModalBody'), {
    Missing: MissingBodyWithWayOut,
  }),
  roomMembers: lazyModalBody(() => import('~/_views/RoomMembers/RoomMembersModalBody')),
  sentEmailPreview: lazyModalBody(() => import('./modalBodies/SentEmailPreviewModalBody')),
  schedulePost: lazyModalBody(() => import('./modalBodies/SchedulePostModalBody')),
  passwordReset: lazyModalBody(() => import('./modalBodies/PasswordResetModalBody')),
  pdfPreview: lazyModalBody(() => import('./modalBodies/PdfPreviewModalBody')),
  selectFormType: lazyModalBody(() => import('~/_views/FormBuilder/FormList/SelectFormTypeModalBody')),
  selectMenuCategory: lazyModalBody(() => import('./modalBodies/SelectMenuCategoryModalBody')),
  sendReport: lazyModalBody(() => import('./modalBodies/SendReportModalBody')),
  showHide: lazyModalBody(() => import('./modalBodies/ShowHideModalBody')),
  specializedExtraAcknowledge: lazyModalBody(
    withPicker(() => import('./modalBodies/SpecializedExtraAcknowledgeModalBody')),
  ),
  subscribeSearch: lazyModalBody(() => import('./modalBodies/SubscribeToSearchModalBody')),
  testSyncConnection: lazyModalBody(() => import('./modalBodies/TestSyncConnnectionModalBody')),
  taskUserFilter: lazyModalBody(() => import('~/_views/TaskDashboard/TaskUserFilterModalBody')),
  trainingDashboardLearners: lazyModalBody(
    () => import('~/_views/TrainingDashboard/TrainingDashboard/TrainingDashboardLearnersBody'),
  ),
  uploadMembers: lazyModalBody(() => import('./modalBodies/UploadMembersModalBody')),
  UserProfileModalBody: lazyModalBody(() => import('./modalBodies/UserProfileModalBody')),
  viewPost: lazyModalBody(() => import('~/_views/PostViews/ViewPostModalBody')),
  ugcReport: lazyModalBody(() => import('./modalBodies/UGCReportModalBody'), { Missing: MissingBodyWithWayOut }),
  zoomVideo: lazyModalBody(() => import('./modalBodies/ZoomVideoModalBody')),
} satisfies ExtendedModalMap
