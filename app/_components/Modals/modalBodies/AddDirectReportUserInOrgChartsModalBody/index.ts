export { AddDirectReportUserInOrgChartsModalBody as default } from './AddDirectReportUserInOrgChartsModalBody'
