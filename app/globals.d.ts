/** True in development and in the build that the browser tests run. */
declare const __WORKBENCH__: boolean
