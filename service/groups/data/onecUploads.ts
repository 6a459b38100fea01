/*
 * Takes database files for an onecdt binding and plays their import through as a background job. A
 * POST puts a new upload at the head of the binding's list and starts a job whose input is that
 * same object, so the job's steps change what a later GET shows. The next upload is accepted only
 * once every earlier one has a finish time. Stored uploads hold no texts for people: uploadReply
 * adds errors, warnings and results for the caller's language at the moment of replying.
 */
import { randomUUID } from 'node:crypto';
import type { OnecUpload, OnecUploadsState } from '../../../src/api/data/onecUploads.ts';
import { Failure, notFound } from '../../http/failure.ts';
import { route, type Call } from '../../http/routes.ts';
import { say, type Language } from '../../language.ts';
import type { Group } from '../../service.ts';
import { jobOwnerOf, membershipOf } from '../../world/access.ts';
import { perRecord } from '../../world/perRecord.ts';
import type { Binding } from './binding.ts';
import { sourceBindings } from './sourceBindings.ts';

const UPLOADS = '/orgs/:org/connections/onecdt/uploads';
/** This service holds a request's body in memory. */
const MAX_BYTES = 512 * 1_048_576;
/**
 * Order matters, as the job picks the status by index. A stage added here also lengthens the job
 * by four steps.
 */
const STAGES = ['queued', 'extracting', 'importing'];
const STEPS_PER_STAGE = 4;

/**
 * Shown for every failed upload, including the failed sample one.
 */
const BROKEN = {
  ru: 'Файл повреждён: базу не удалось восстановить',
  kk: 'Файл бүлінген: базаны қалпына келтіру мүмкін болмады',
  ky: 'Файл бузулган: базаны калыбына келтирүү мүмкүн болгон жок',
  uz: 'Fayl shikastlangan: bazani tiklab boʻlmadi',
  en: 'The file is damaged: the database could not be restored',
  tr: 'Dosya bozuk: veritabanı geri yüklenemedi',
};
const WARNING = {
  ru: 'У 12 товаров не указана группа',
  kk: '12 тауардың тобы көрсетілмеген',
  ky: '12 товардын тобу көрсөтүлгөн эмес',
  uz: '12 ta tovarning guruhi koʻrsatilmagan',
  en: '12 goods have no group',
  tr: '12 ürünün grubu belirtilmemiş',
};

/** Files exported from 1C. One with "broken" in its name fails. */
export const onecUploads: Group = ({ world, clock, jobs, stateOf }) => {
  // Bindings with ids such as onecdt-abay start with two sample uploads; others start with an
  // empty list, which the POST route then fills.
  const uploadsOf = perRecord(({ id }: Binding): OnecUpload[] => {
    if (!id.startsWith('onecdt-')) return [];
    // Each call makes a new id, so the samples differ. Both times are equal, which marks the
    // upload as finished.
    const at = (hours: number) => ({
      id: randomUUID(),
      created_at: clock.ago({ hours }),
      finished_at: clock.ago({ hours }),
    });
    // Newest first, 26 hours ago before 190, which is the order that adding at the head keeps.
    return [
      { ...at(26), file_name: 'accounting.dt', size_bytes: 184_549_376, status: 'done' },
      { ...at(190), file_name: 'accounting-old.dt', size_bytes: 9_437_184, status: 'failed' },
    ];
  });

  const imports = jobs.define<OnecUpload, null>({
    name: 'onec-import',
    notFound: 'ONEC_UPLOAD_NOT_FOUND',
    // Three stages of four steps make 12 steps.
    steps: () => STAGES.length * STEPS_PER_STAGE,
    afterStep({ input, stepsDone }) {
      // Steps 1 to 3 stay queued, 4 to 7 are extracting and 8 to 11 importing. Step 12 gives index
      // 3, past the end, so the last status is kept until the job finishes.
      input.status = STAGES[Math.floor(stepsDone / STEPS_PER_STAGE)] ?? input.status;
    },
    finish({ input }) {
      // The file name alone decides the outcome; the test is case-sensitive.
      input.status = input.file_name.includes('broken') ? 'failed' : 'done';
      // Besides being shown, this time is what lets the next upload in, after a failed import as
      // well as a good one.
      input.finished_at = clock.iso();
      return null;
    },
  });

  // Shared by both routes, so they check access and choose the binding alike. The path names no
  // binding: the point comes from the query, and a point without an onecdt binding is answered as
  // not found.
  function pointUploads(call: Call): OnecUpload[] {
    const { org } = membershipOf(world, call, 'master_user');
    const binding = stateOf(sourceBindings)
      .of(org)
      .find(
        ({ system, pointId }) => system.id === 'onecdt' && pointId === call.query.get('point_id'),
      );
    if (!binding) throw notFound('BINDING_NOT_FOUND');
    return uploadsOf(binding);
  }

  return [
    route(`GET ${UPLOADS}`, (call) => {
      const items = pointUploads(call).map((upload) => uploadReply(upload, call.language));
      return { enabled: true, max_bytes: MAX_BYTES, items } satisfies OnecUploadsState;
    }),

    route(`POST ${UPLOADS}`, (call) => {
      const uploads = pointUploads(call);
      // A missing file part counts as zero bytes and gets the same refusal as an empty file.
      const size_bytes = call.files.get('file')?.bytes.length ?? 0;
      if (size_bytes === 0)
        throw new Failure('ONEC_FILE_EMPTY', 422, {
          ru: 'Файл пустой',
          kk: 'Файл бос',
          ky: 'Файл бош',
          uz: 'Fayl boʻsh',
          en: 'The file is empty',
          tr: 'Dosya boş',
        });
      // Unfinished means having no finished_at, whatever the status says, so one binding has at
      // most one import under way.
      if (uploads.some(({ finished_at }) => !finished_at)) {
        throw new Failure('ONEC_UPLOAD_IN_PROGRESS', 409, {
          ru: 'Предыдущий файл ещё обрабатывается',
          kk: 'Алдыңғы файл әлі өңделуде',
          ky: 'Мурунку файл дагы эле иштетилүүдө',
          uz: 'Oldingi fayl hali qayta ishlanmoqda',
          en: 'The previous file is still being processed',
          tr: 'Önceki dosya hâlâ işleniyor',
        });
      }
      // Leaves finished_at out on purpose of the check above: until the job sets it, this upload
      // blocks another.
      const upload = {
        id: randomUUID(),
        file_name: call.query.get('file_name') ?? '',
        size_bytes,
        status: 'queued',
        created_at: clock.iso(),
      };
      // The list and the job must hold the same object; a copy in either place would leave the
      // listed status at queued.
      uploads.unshift(upload);
      imports.start(jobOwnerOf(world, call), upload);
      return uploadReply(upload, call.language);
    }),
  ];
};

/**
 * Builds a copy when it adds something, so translated messages never end up in the stored upload.
 * Unfinished uploads are returned as they are.
 */
function uploadReply(upload: OnecUpload, language: Language): OnecUpload {
  if (upload.status === 'failed') return { ...upload, error: { message: say(BROKEN, language) } };
  if (upload.status !== 'done') return upload;
  const warnings = [{ code: 'GROUP_MISSING', message: say(WARNING, language) }];
  // The record count is derived from the size at 900 bytes a record, rounded up: the sample of
  // 184,549,376 bytes gives 205,055.
  return {
    ...upload,
    result: { tables: 38, records: Math.ceil(upload.size_bytes / 900), warnings },
  };
}
