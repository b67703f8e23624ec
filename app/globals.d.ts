/** True in development and in the build that the browser tests run. */
declare const __WORKBENCH__: boolean
/** Of package.json. */
declare const __CLIENT__: { name: string; version: string }
