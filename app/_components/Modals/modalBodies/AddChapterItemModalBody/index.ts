export { AddChapterItemModalBody as default } from './AddChapterItemModalBody'
