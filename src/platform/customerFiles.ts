import { clearCacheFiles } from './fileSystem';
import { deletePdfFiles } from './pdfFile';

/**
 * Deletes what a customer leaves in the phone's files: the documents that were opened, photos and picked
 * files. What they saved themselves lies outside the application, and stays, as the log files do.
 */
export async function deleteCustomerFiles(): Promise<void> {
  await Promise.all([clearCacheFiles(), deletePdfFiles()]);
}
