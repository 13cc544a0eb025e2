/** What the other steps of a transfer show of payees. */
export { BankSelectSheet } from './BankSelectSheet';
export { PayeeCard } from './PayeeCard';
export { SearchList } from './SearchList';
