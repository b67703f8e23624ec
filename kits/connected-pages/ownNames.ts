/** A single sign-on posts into the frame of this name. */
export const LINK_FRAME = 'brevanto-link-frame'
/** Precedes the id of a course in the name of its window: a second click finds that again. */
export const COURSE_WINDOW = 'BRV_scormWindow'
