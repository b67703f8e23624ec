export { WysiwigEditor, WysiwigEditor as default } from 'kits/editor/WysiwigEditor'
