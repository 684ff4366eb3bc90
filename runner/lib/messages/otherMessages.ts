import type { LocalizedMessages } from './localizedMessages';

export const closeMessages: LocalizedMessages = {
  en: { body: 'Close' },
  es: { body: 'Cerrar' },
  fr: { body: 'Fermer' },
  ja: { body: '閉じる' },
  zh: { body: '关闭' },
  ru: { body: 'Закрыть' },
  de: { body: 'Schließen' },
  pt: { body: 'Fechar' },
  hi: { body: 'बंद करें' },
  id: { body: 'Tutup' },
  he: { body: 'סגירה' },
  ko: { body: '닫기' },
  it: { body: 'Chiudi' },
  ar: { body: 'إغلاق' },
};

export const removeMessages: LocalizedMessages = {
  en: { body: 'Remove' },
  es: { body: 'Eliminar' },
  fr: { body: 'Supprimer' },
  ja: { body: '削除' },
  zh: { body: '移除' },
  ru: { body: 'Удалить' },
  de: { body: 'Entfernen' },
  pt: { body: 'Remover' },
  hi: { body: 'हटाएँ' },
  id: { body: 'Hapus' },
  he: { body: 'הסרה' },
  ko: { body: '삭제' },
  it: { body: 'Rimuovi' },
  ar: { body: 'إزالة' },
};

export const cancelMessages: LocalizedMessages = {
  en: { body: 'Cancel' },
  es: { body: 'Cancelar' },
  fr: { body: 'Annuler' },
  ja: { body: 'キャンセル' },
  zh: { body: '取消' },
  ru: { body: 'Отмена' },
  de: { body: 'Abbrechen' },
  pt: { body: 'Cancelar' },
  hi: { body: 'रद्द करें' },
  id: { body: 'Batal' },
  he: { body: 'ביטול' },
  ko: { body: '취소' },
  it: { body: 'Annulla' },
  ar: { body: 'إلغاء' },
};

export const currentLocationMessages: LocalizedMessages = {
  en: { body: 'Current Device Location' },
  es: { body: 'Ubicación actual del dispositivo' },
  fr: { body: 'Position actuelle de l’appareil' },
  ja: { body: '現在地' },
  zh: { body: '设备当前位置' },
  ru: { body: 'Текущее местоположение устройства' },
  de: { body: 'Aktueller Gerätestandort' },
  pt: { body: 'Localização atual do dispositivo' },
  hi: { body: 'डिवाइस का मौजूदा स्थान' },
  id: { body: 'Lokasi Perangkat Saat Ini' },
  he: { body: 'המיקום הנוכחי של המכשיר' },
  ko: { body: '현재 위치' },
  it: { body: 'Posizione attuale del dispositivo' },
  ar: { body: 'الموقع الحالي للجهاز' },
};
