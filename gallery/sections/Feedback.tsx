/*
 * Triggers toasts and confirmation sheets from buttons. The handlers only call showToast or
 * confirmSheet and pass no component along, so the two hosts mounted after the list have to be
 * present for the results to appear.
 */
import { Button } from '@/ui/controls/Button';
import { ConfirmHost } from '@/ui/feedback/ConfirmHost';
import { confirmSheet } from '@/ui/feedback/confirmSheet';
import { showToast } from '@/ui/feedback/toast';
import { ToastHost } from '@/ui/feedback/ToastHost';
import { State, States } from '../States';

/**
 * Long enough to wrap on a phone, whereas the other two toasts are two or three words.
 */
const LONG =
  'Bağlantı kurulamadı: kasa programı yanıt vermiyor. Lütfen bilgisayarın açık olduğunu kontrol edip yeniden deneyin.';

/**
 * Choosing an action in a sheet therefore changes nothing, even one marked destructive.
 */
const nothing = () => {};

/**
 * The toasts cover three placements, and the first leaves out the kind to get the default. One
 * sheet has a message and a single destructive action; the other has no message and four actions,
 * with the destructive one last.
 */
export default function Feedback() {
  return (
    <>
      <States>
        <State name="toasts">
          <Button label="Saved, edge" onPress={() => showToast('Өзгөртүүлөр сакталды', 'edge')} />
          <Button label="Warning, tab bar" onPress={() => showToast(LONG, 'tabbar', 'warn')} />
          <Button
            label="Error, bar"
            onPress={() => showToast('Сактоого мүмкүн болбоду', 'bar', 'error')}
          />
        </State>
        <State name="confirmations">
          <Button
            label="One action"
            onPress={() =>
              confirmSheet({
                title: 'Панелди өчүрөсүзбү?',
                message: 'Панель бардык катышуучуларда жок болот, аны кайтаруу мүмкүн эмес.',
                actions: [{ label: 'Өчүрүү', destructive: true, onPress: nothing }],
              })
            }
          />
          <Button
            label="Many actions"
            onPress={() =>
              confirmSheet({
                title: 'Kaydedilmemiş değişiklikler var',
                actions: [
                  { label: 'Kaydet ve kapat', onPress: nothing },
                  { label: 'Kopya olarak kaydet', onPress: nothing },
                  { label: 'Düzenlemeye devam et', onPress: nothing },
                  { label: 'Değişiklikleri sil', destructive: true, onPress: nothing },
                ],
              })
            }
          />
        </State>
      </States>
      <ConfirmHost />
      <ToastHost />
    </>
  );
}
