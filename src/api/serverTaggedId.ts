/** Marks a draft record as one that already exists on the service. */
const MARK = 'p-srv-';

/** @public No draft of the app is marked; requests accept marked ids all the same. */
export function toServerTaggedId(id: string): string {
  return MARK + id;
}

export function isServerTaggedId(id: string): boolean {
  return id.startsWith(MARK);
}

export function fromServerTaggedId(id: string): string {
  return isServerTaggedId(id) ? id.slice(MARK.length) : id;
}
