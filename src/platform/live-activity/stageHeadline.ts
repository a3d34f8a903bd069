/*
 * Gives the headline for an order's stage in the asked language, from tables kept in the code.
 * English is both the default and the fallback, which is why it stands apart from the other
 * languages.
 */
import type { ActivityStage } from './types'

// The lock screen is drawn outside the app, where its translations do not reach.
const en: Record<ActivityStage, string> = {
  SentToStore: 'Order received',
  QueuedForMaking: 'Being made',
  Made: 'In the oven',
  Packaged: 'Boxed and ready',
  Dispatched: 'On its way',
  Delivered: 'Delivered',
  Collected: 'Collected',
}

/**
 * Each table has the type of the English one, so a new stage does not compile until every language
 * here has a text for it.
 */
const HEADLINES: Partial<Record<string, typeof en>> = {
  de: {
    SentToStore: 'Bestellung erhalten',
    QueuedForMaking: 'Wird zubereitet',
    Made: 'Im Ofen',
    Packaged: 'Fertig verpackt',
    Dispatched: 'Unterwegs',
    Delivered: 'Geliefert',
    Collected: 'Abgeholt',
  },
  fr: {
    SentToStore: 'Commande reçue',
    QueuedForMaking: 'En préparation',
    Made: 'Au four',
    Packaged: 'Prête',
    Dispatched: 'En route',
    Delivered: 'Livrée',
    Collected: 'Retirée',
  },
  nl: {
    SentToStore: 'Bestelling ontvangen',
    QueuedForMaking: 'Wordt bereid',
    Made: 'In de oven',
    Packaged: 'Ingepakt',
    Dispatched: 'Onderweg',
    Delivered: 'Bezorgd',
    Collected: 'Afgehaald',
  },
  ja: {
    SentToStore: 'ご注文を受け付けました',
    QueuedForMaking: '調理中',
    Made: '焼き上げ中',
    Packaged: '準備ができました',
    Dispatched: '配達中',
    Delivered: '配達完了',
    Collected: 'お受け取り完了',
  },
  zh: {
    SentToStore: '已收到訂單',
    QueuedForMaking: '製作中',
    Made: '烘烤中',
    Packaged: '已完成包裝',
    Dispatched: '外送中',
    Delivered: '已送達',
    Collected: '已取餐',
  },
}

/**
 * Keys are matched exactly: "de" finds the German table, while undefined, "en" or a language
 * without a table gives English.
 */
export const stageHeadline = (stage: ActivityStage, language = 'en') => (HEADLINES[language] ?? en)[stage]
