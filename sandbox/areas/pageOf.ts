/** What stands on one page of a list, and how many pages there are. They are numbered from 1. */
export function pageOf<Item>(all: readonly Item[], number: number, size: number) {
  return {
    items: all.slice((number - 1) * size, number * size),
    pages: Math.ceil(all.length / size),
  };
}
