export { THREEDS_TOKEN } from '../credential/localCredential';
