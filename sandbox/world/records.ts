import type { Customer, DemoCustomer } from './Customer';

/**
 * Declares what an area remembers, as a function that gives it: `recordsOf((world: World) => …)`. The
 * records come to be when they are first asked for and go with their owner, at the latest when a
 * reset replaces the world.
 */
export function recordsOf<Owner extends object, Records>(
  create: (owner: Owner) => Records,
): (owner: Owner) => Records {
  const known = new WeakMap<Owner, { records: Records }>();
  return (owner) => {
    const { records } = known.get(owner) ?? { records: create(owner) };
    known.set(owner, { records });
    return records;
  };
}

/**
 * What an area remembers of each customer: demo data for those who have some, else nothing yet. They
 * tell how things stood at the start, whatever time has been let pass before anybody asks for them.
 */
export function customerRecords<Records extends object>(
  createEmpty: () => Records,
  demoData: Partial<Record<DemoCustomer, (today: Date) => Records>> = {},
): (customer: Customer) => Records {
  return recordsOf(({ demo }: Customer) => {
    const createDemo = demo && demoData[demo];
    return createDemo ? createDemo(new Date()) : createEmpty();
  });
}
