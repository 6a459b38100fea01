/**
 * A feature's own data for each organisation, dashboard or person. `initial` gives it on first use,
 * which is where sample data comes in; it goes away with a deleted record.
 */
export function perRecord<Owner extends object, Data>(initial: (owner: Owner) => Data) {
  const stored = new WeakMap<Owner, Data>();
  return (owner: Owner): Data => {
    if (!stored.has(owner)) stored.set(owner, initial(owner));
    return stored.get(owner) as Data;
  };
}
