/** A photo or document inside the body of an AI request. */
export type AttachmentPayload = { name: string; mime: string; data_b64: string };
