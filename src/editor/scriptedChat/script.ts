/*
 * Holds the fixed content of the demo editor and the pure functions that step it forward. A widget
 * starts from its target; each request or rollback returns a new state with one more version in
 * front and leaves the old state untouched. The previous document is kept beside the present one,
 * which is what the before/after views compare.
 */
import { cutText } from '@/lib/cutText';
import type { DemoWidget } from '../demo/demoDashboard';
import { getTopDishesDefault } from '../demo/templates';

/** The offline editor's fixed answers. Like the demo widgets, they are Russian in every language. */

export type ScriptTarget = { kind: 'create' } | { kind: 'widget'; widget: DemoWidget };

export type ScriptVersion = { v: number; label: string; date: string };

export type ScriptedWidget = {
  /** Newest first. */
  versions: ScriptVersion[];
  /**
   * Null until the first result of a widget being created; the preview shows nothing until then.
   */
  html: string | null;
  height: number;
  /** The document before the last result or rollback. */
  beforeHtml: string | null;
  answer: string;
};

/**
 * A request of 34 characters stays whole; one of 35 is cut and gets an ellipsis on top of the
 * limit.
 */
const LABEL_MAX = 34;

/**
 * Ordered from the newest, because currentVersion reads the first entry.
 */
const HISTORY = [
  { v: 3, label: 'Убраны служебные чеки', date: '30 июня' },
  { v: 2, label: 'Пик подсвечен брендом', date: '28 июня' },
  { v: 1, label: 'Создан из шаблона', date: '24 июня' },
];

/**
 * An empty list gives 0, so the first result of a new widget becomes version 1.
 */
export const currentVersion = (versions: readonly ScriptVersion[]) => versions[0]?.v ?? 0;

export function initialWidget(target: ScriptTarget): ScriptedWidget {
  const widget = target.kind === 'widget' ? target.widget : null;
  return {
    versions: widget ? HISTORY : [],
    html: widget?.html ?? null,
    height: widget?.height ?? 0,
    beforeHtml: null,
    answer: '',
  };
}

/**
 * Picks one of three answers. A new widget gets the default template and a widget with a
 * comparison document gets that one, both whatever the request says. In the last case the request
 * only becomes the label and the document is the widget's own, so from the initial state before
 * and after are equal and no comparison is offered.
 */
function resultOf(target: ScriptTarget, request: string) {
  if (target.kind === 'create') {
    return {
      ...getTopDishesDefault(),
      label: 'Первая версия',
      answer:
        'Собрал первую версию: топ-5 блюд по выручке за неделю с количеством порций. Считаю по оплаченным чекам без служебных. Скажите, что поправить — или добавляйте на дашборд.',
    };
  }
  const { widget } = target;
  if (widget.compareHtml) {
    return {
      ...widget,
      html: widget.compareHtml,
      label: 'Сравнение с прошлой неделей',
      answer:
        'Готово. Добавил сравнение с тем же днём прошлой недели — серые столбики позади текущих. Видно, как сместился вечерний пик. Проверил на живых данных — суммы сходятся с отчётом iiko.',
    };
  }
  return {
    ...widget,
    label: request.length > LABEL_MAX ? `${cutText(request, LABEL_MAX)}…` : request,
    answer:
      'Готово. Обновил расчёт виджета и проверил на данных за вчера — метод сходится с отчётом iiko. Изменение сохранено отдельной версией, откатиться можно в любой момент.',
  };
}

export function applyRequest(
  old: ScriptedWidget,
  target: ScriptTarget,
  request: string,
  date: string,
): ScriptedWidget {
  const { html, height, label, answer } = resultOf(target, request);
  // An existing widget starts at version 3, so its first request adds 4 in front.
  const versions = [{ v: currentVersion(old.versions) + 1, label, date }, ...old.versions];
  return { versions, html, height, beforeHtml: old.html, answer };
}

/**
 * Nothing is removed from the list: going back to version 2 while at 4 adds a version 5 that names
 * 2 in its label.
 */
export function rollbackVersions(versions: readonly ScriptVersion[], v: number): ScriptVersion[] {
  return [
    { v: currentVersion(versions) + 1, label: `Откат на версию ${v}`, date: 'сейчас' },
    ...versions,
  ];
}

/** Whichever version is chosen, an existing widget goes back to its own document. */
export function applyRollback(
  old: ScriptedWidget,
  target: ScriptTarget,
  v: number,
): ScriptedWidget {
  // When creating, this is false, and spreading false adds nothing: the document and its
  // predecessor stay, and only the list of versions grows.
  const preview = target.kind === 'widget' && { beforeHtml: old.html, html: target.widget.html };
  return { ...old, ...preview, versions: rollbackVersions(old.versions, v) };
}
