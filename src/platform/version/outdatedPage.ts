/** Code could not be loaded although the host answers: a deployment has removed it, and only a reload helps. */
export class OutdatedPage extends Error {}
