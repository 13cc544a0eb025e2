/*
 * Tests loadPdf and deletePdfFiles with the cache's file operations mocked. The module keeps its
 * copies and queues by file name from one test to the next, so each test uses document names of
 * its own.
 */
import { cacheFiles } from './fileSystem';
import { deletePdfFiles, loadPdf } from './pdfFile';

test('only the same document is taken from the cache, and only for an hour', async () => {
  jest.useFakeTimers();
  let file: string | undefined;
  jest.spyOn(cacheFiles, 'find').mockImplementation(async () => file);
  const download = jest.spyOn(cacheFiles, 'download').mockImplementation(async (address, name) => {
    // The address becomes part of the result, so that the assertions can tell which document was
    // returned.
    file = `file:///${name}?${address}`;
    return file;
  });

  await loadPdf('https://a/may.pdf', 'Statement');
  await expect(loadPdf('https://a/may.pdf', 'Statement')).resolves.toContain('may.pdf');
  expect(download).toHaveBeenCalledTimes(1);

  // Both documents share Statement.pdf; the address remembered with the copy tells them apart.
  await expect(loadPdf('https://a/june.pdf', 'Statement')).resolves.toContain('june.pdf');
  expect(download).toHaveBeenCalledTimes(2);

  // The age must be below 3600000 ms, so a copy of exactly one hour is downloaded anew.
  jest.advanceTimersByTime(3600_000);
  await loadPdf('https://a/june.pdf', 'Statement');
  expect(download).toHaveBeenCalledTimes(3);
});

test('a document that arrives after the deletion of all is deleted too, and never taken for a new one', async () => {
  const files = new Set<string>();
  let arrive = () => {};
  jest.spyOn(cacheFiles, 'download').mockImplementation(async (_, name) => {
    await new Promise<void>((resolve) => (arrive = resolve));
    files.add(name);
    return name;
  });
  jest.spyOn(cacheFiles, 'delete').mockImplementation(async (name) => void files.delete(name));

  void loadPdf('https://a/july.pdf', 'July');
  // Queues behind the load that is still waiting, and the next load queues behind this deletion.
  const deletion = deletePdfFiles();
  const again = loadPdf('https://a/july.pdf', 'July');
  arrive();
  await deletion;
  expect(files.size).toBe(0);
  // The second download has started by now and replaced arrive, so this call releases that one.
  arrive();
  await again;
  expect([...files]).toEqual(['July.pdf']);
});

test('documents of one name are never written at the same time', async () => {
  let writing = 0;
  jest.spyOn(cacheFiles, 'download').mockImplementation(async (address) => {
    writing += 1;
    // Gives a second download the chance to start; without the queue, writing would be 2 at the
    // check.
    await Promise.resolve();
    expect(writing).toBe(1);
    writing -= 1;
    return address;
  });

  const addresses = ['https://b/may.pdf', 'https://b/june.pdf'];
  const loads = addresses.map((address) => loadPdf(address, 'Bill'));
  await expect(Promise.all(loads)).resolves.toEqual(addresses);
});

// Each forbidden character becomes one underscore, while dots and spaces stay.
test.each([
  ['that holds a path stays inside the cache', '../shared/Terms', '.._shared_Terms.pdf'],
  ['with a colon is no address to the viewer', 'Notice: fees', 'Notice_ fees.pdf'],
  ['with brackets or a bar can be written', 'Terms [EN] | Fees', 'Terms _EN_ _ Fees.pdf'],
])('a name %s', async (_, name, fileName) => {
  const download = jest.spyOn(cacheFiles, 'download').mockResolvedValue('file:///document');
  await loadPdf('https://a/terms', name);
  expect(download).toHaveBeenCalledWith('https://a/terms', fileName);
});
