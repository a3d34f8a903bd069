/** The spoken labels of the kit's own controls. Each key is also its English text. */
export type LabelKey =
  | 'add'
  | 'remove'
  | 'delete'
  | 'number'
  | 'back'
  | 'clear'
  | 'close'
  | 'edit'
  | 'has notification'
  | 'login'
  | 'logout'
  | 'navigation'
  | 'sub-navigation'

export const LABELS: Partial<Record<string, Record<LabelKey, string>>> = {
  de: {
    add: 'hinzufügen',
    remove: 'entfernen',
    delete: 'löschen',
    number: 'Anzahl',
    back: 'zurück',
    clear: 'leeren',
    close: 'schließen',
    edit: 'bearbeiten',
    'has notification': 'hat eine Mitteilung',
    login: 'anmelden',
    logout: 'abmelden',
    navigation: 'Navigation',
    'sub-navigation': 'Unternavigation',
  },
  fr: {
    add: 'ajouter',
    remove: 'retirer',
    delete: 'supprimer',
    number: 'quantité',
    back: 'retour',
    clear: 'effacer',
    close: 'fermer',
    edit: 'modifier',
    'has notification': 'a une notification',
    login: 'se connecter',
    logout: 'se déconnecter',
    navigation: 'navigation',
    'sub-navigation': 'sous-navigation',
  },
  ja: {
    add: '追加',
    remove: '減らす',
    delete: '削除',
    number: '数量',
    back: '戻る',
    clear: 'クリア',
    close: '閉じる',
    edit: '編集',
    'has notification': '通知あり',
    login: 'ログイン',
    logout: 'ログアウト',
    navigation: 'ナビゲーション',
    'sub-navigation': 'サブナビゲーション',
  },
  nl: {
    add: 'toevoegen',
    remove: 'verminderen',
    delete: 'verwijderen',
    number: 'aantal',
    back: 'terug',
    clear: 'wissen',
    close: 'sluiten',
    edit: 'bewerken',
    'has notification': 'heeft een melding',
    login: 'inloggen',
    logout: 'uitloggen',
    navigation: 'navigatie',
    'sub-navigation': 'subnavigatie',
  },
  zh: {
    add: '增加',
    remove: '減少',
    delete: '刪除',
    number: '數量',
    back: '返回',
    clear: '清除',
    close: '關閉',
    edit: '編輯',
    'has notification': '有通知',
    login: '登入',
    logout: '登出',
    navigation: '導覽',
    'sub-navigation': '子導覽',
  },
}
