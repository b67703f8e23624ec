/** Said after a change of a whole series: the server takes a while for its single events. */
export const SERIES_PROCESSING =
  'Updating recurring event may take some time. You will be able to edit associated posts once the processing is completed'
