export { OtpLayer } from '../components/OtpLayer';
export { ResultDialog } from '../components/ResultDialog';
