/** Preferences of this device, kept as JSON text through `useLocalStorage`. */
export enum LocalStorageKey {
  downloadOverlayDismissed = 'download-overlay-dismissed',
  darkModeEnabled = 'dark-mode-enabled',
  listPaneDesktopWidth = 'list-pane-desktop-width',
  sidebarWidth = 'sidebar-width',
  rightDrawerWidthAddPost = 'right-drawer-width-add-post',
  fullScreenEditor = 'full-screen-editor',
  persist = 'persist',
  homeFeedAppCounts = 'home-feed-app-counts',
  tempUsername = 'tempUsername',
  autoUpdate = 'autoUpdate',
  biometricAuth = 'biometricsAuth',
  calendarCreateEventWarningDismissed = 'calendarCreateEventWarningDismissed',
}
