/*
 * Turns a kind of job into a flat record of translated texts, keyed by part and state, as in
 * 'title.success'. The table holds text keys and `t` runs on each call, so the language is the one
 * in force when the record is built. An activity gets its record once, at its start, so a later
 * change of language does not reach it.
 */
import type { TextKey } from '@/i18n/dictionary';
import { t } from '@/i18n/translate';
import type { LiveActivityKind } from '@/platform/system/widgetsModule.types';

type KindTexts = {
  working: TextKey;
  success: TextKey;
  action: TextKey;
  /** What the finished job offers, where that is something else. */
  actionWhenDone?: TextKey;
  /**
   * Replaces the general 'live.alertBody' where it is set.
   */
  alertBody?: TextKey;
};

const WIDGET: KindTexts = {
  working: 'live.widgetWorking',
  success: 'live.widgetReady',
  action: 'live.openChat',
  actionWhenDone: 'live.openWidget',
};

/**
 * Typed by kind, so a new `LiveActivityKind` without an entry fails to compile.
 */
const TEXTS: Record<LiveActivityKind, KindTexts> = {
  chat: { working: 'live.chatWorking', success: 'live.answerReady', action: 'live.openChat' },
  'widget-create': WIDGET,
  'widget-edit': WIDGET,
  'dashboard-change': {
    working: 'live.dashboardWorking',
    success: 'live.dashboardReady',
    action: 'live.openDashboard',
  },
  'report-build': {
    working: 'live.reportWorking',
    success: 'live.reportReady',
    action: 'live.openReport',
  },
  agent: {
    working: 'live.agentWorking',
    success: 'live.answerReady',
    action: 'live.openConversation',
    alertBody: 'live.agentAlertBody',
  },
};

/** The texts of every state that an activity can get into while the client is closed. */
export function liveActivityLabels(kind: LiveActivityKind): Record<string, string> {
  const { working, success, action, actionWhenDone, alertBody } = TEXTS[kind];
  // For 'widget-edit' the action is 'live.openChat' while working and after a failure, but
  // 'live.openWidget' on success. For kinds other than 'dashboard-change' the last spread gets
  // false and adds no keys.
  return {
    'title.working': t(working),
    'title.success': t(success),
    'title.error': t('live.failed'),
    'title.timeout': t('live.timeout'),
    'title.cancelled': t('live.stopped'),
    'title.stale': t('live.stale'),
    'detail.stale': t('live.staleDetail'),
    'action.working': t(action),
    'action.success': t(actionWhenDone ?? action),
    'action.failure': t(action),
    'alert.title': t('live.alertTitle'),
    'alert.body': t(alertBody ?? 'live.alertBody'),
    ...(kind === 'dashboard-change' && {
      'title.review': t('live.planReady'),
      'detail.review': t('live.planReadyDetail'),
      'action.review': t('live.reviewPlan'),
    }),
  };
}
