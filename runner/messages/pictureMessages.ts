import type { LocalizedMessages, TitledMessage } from './localizedMessages';

export const cameraPermissionsMessages: LocalizedMessages<TitledMessage> = {
  en: {
    title: 'Camera Access Denied',
    body: 'Please change your device settings to allow camera access',
  },
  es: {
    title: 'Acceso a la cámara denegado',
    body: 'Cambia los ajustes del dispositivo para permitir el acceso a la cámara',
  },
  fr: {
    title: 'Accès à l’appareil photo refusé',
    body: 'Modifiez les réglages de votre appareil pour autoriser l’accès à l’appareil photo',
  },
  ja: {
    title: 'カメラアクセスが拒否されました',
    body: 'カメラアクセスを許可するようにデバイス設定を変更してください',
  },
  zh: { title: '相机访问被拒绝', body: '请更改设备设置以允许访问相机' },
  ru: {
    title: 'Доступ к камере запрещён',
    body: 'Разрешите доступ к камере в настройках устройства',
  },
  de: {
    title: 'Kamerazugriff verweigert',
    body: 'Bitte erlauben Sie den Kamerazugriff in den Geräteeinstellungen',
  },
  pt: {
    title: 'Acesso à câmera negado',
    body: 'Altere as configurações do dispositivo para permitir o acesso à câmera',
  },
  hi: {
    title: 'कैमरा एक्सेस अस्वीकृत',
    body: 'कैमरा एक्सेस की अनुमति देने के लिए कृपया डिवाइस की सेटिंग बदलें',
  },
  id: {
    title: 'Akses Kamera Ditolak',
    body: 'Ubah pengaturan perangkat Anda untuk mengizinkan akses kamera',
  },
  he: { title: 'הגישה למצלמה נדחתה', body: 'יש לשנות את הגדרות המכשיר כדי לאפשר גישה למצלמה' },
  ko: { title: '카메라 접근이 거부되었습니다', body: '기기 설정에서 카메라 접근을 허용해 주세요' },
  it: {
    title: 'Accesso alla fotocamera negato',
    body: 'Modifica le impostazioni del dispositivo per consentire l’accesso alla fotocamera',
  },
  ar: { title: 'تم رفض الوصول إلى الكاميرا', body: 'يرجى تغيير إعدادات جهازك للسماح بالوصول إلى الكاميرا' },
};

export const youCanChooseOneImageMessages: LocalizedMessages = {
  en: { body: 'You can choose one image' },
  es: { body: 'Puedes elegir una imagen' },
  fr: { body: 'Vous pouvez choisir une image' },
  ja: { body: '写真を1枚まで選択できます' },
  zh: { body: '您可以选择一张图片' },
  ru: { body: 'Можно выбрать одно изображение' },
  de: { body: 'Sie können ein Bild auswählen' },
  pt: { body: 'Você pode escolher uma imagem' },
  hi: { body: 'आप एक तस्वीर चुन सकते हैं' },
  id: { body: 'Anda dapat memilih satu gambar' },
  he: { body: 'אפשר לבחור תמונה אחת' },
  ko: { body: '사진을 한 장 선택할 수 있습니다' },
  it: { body: 'Puoi scegliere un’immagine' },
  ar: { body: 'يمكنك اختيار صورة واحدة' },
};

export const takePhotoMessages: LocalizedMessages = {
  en: { body: 'Take Photo' },
  es: { body: 'Hacer una foto' },
  fr: { body: 'Prendre une photo' },
  ja: { body: '写真を撮る' },
  zh: { body: '拍照' },
  ru: { body: 'Сделать фото' },
  de: { body: 'Foto aufnehmen' },
  pt: { body: 'Tirar foto' },
  hi: { body: 'फ़ोटो खींचें' },
  id: { body: 'Ambil Foto' },
  he: { body: 'צילום תמונה' },
  ko: { body: '사진 찍기' },
  it: { body: 'Scatta una foto' },
  ar: { body: 'التقاط صورة' },
};

export const chooseFromLibraryMessages: LocalizedMessages = {
  en: { body: 'Choose From Library' },
  es: { body: 'Elegir de la galería' },
  fr: { body: 'Choisir dans la galerie' },
  ja: { body: 'ライブラリから選択' },
  zh: { body: '从相册中选择' },
  ru: { body: 'Выбрать из галереи' },
  de: { body: 'Aus Mediathek wählen' },
  pt: { body: 'Escolher da galeria' },
  hi: { body: 'गैलरी से चुनें' },
  id: { body: 'Pilih dari Galeri' },
  he: { body: 'בחירה מהגלריה' },
  ko: { body: '보관함에서 선택' },
  it: { body: 'Scegli dalla galleria' },
  ar: { body: 'الاختيار من المعرض' },
};

export const choosePhotoMessages: LocalizedMessages = {
  en: { body: 'Choose Photo' },
  es: { body: 'Elegir foto' },
  fr: { body: 'Choisir une photo' },
  ja: { body: '写真を選択' },
  zh: { body: '选择照片' },
  ru: { body: 'Выбрать фото' },
  de: { body: 'Foto auswählen' },
  pt: { body: 'Escolher foto' },
  hi: { body: 'फ़ोटो चुनें' },
  id: { body: 'Pilih Foto' },
  he: { body: 'בחירת תמונה' },
  ko: { body: '사진 선택' },
  it: { body: 'Scegli foto' },
  ar: { body: 'اختيار صورة' },
};

export const changePhotoMessages: LocalizedMessages = {
  en: { body: 'Change Photo' },
  es: { body: 'Cambiar foto' },
  fr: { body: 'Changer la photo' },
  ja: { body: '写真を変更' },
  zh: { body: '更换照片' },
  ru: { body: 'Изменить фото' },
  de: { body: 'Foto ändern' },
  pt: { body: 'Alterar foto' },
  hi: { body: 'फ़ोटो बदलें' },
  id: { body: 'Ubah Foto' },
  he: { body: 'החלפת תמונה' },
  ko: { body: '사진 변경' },
  it: { body: 'Cambia foto' },
  ar: { body: 'تغيير الصورة' },
};

export const errorUploadingImageMessages: LocalizedMessages<TitledMessage> = {
  en: { title: 'Upload Failed', body: 'The photo could not be uploaded. Please try again.' },
  es: { title: 'Error al subir', body: 'No se pudo subir la foto. Inténtalo de nuevo.' },
  fr: { title: 'Échec de l’envoi', body: 'La photo n’a pas pu être envoyée. Veuillez réessayer.' },
  ja: {
    title: 'アップロードできませんでした',
    body: '写真をアップロードできませんでした。もう一度お試しください。',
  },
  zh: { title: '上传失败', body: '照片无法上传，请重试。' },
  ru: { title: 'Ошибка загрузки', body: 'Не удалось загрузить фото. Попробуйте ещё раз.' },
  de: {
    title: 'Hochladen fehlgeschlagen',
    body: 'Das Foto konnte nicht hochgeladen werden. Bitte versuchen Sie es erneut.',
  },
  pt: { title: 'Falha no envio', body: 'Não foi possível enviar a foto. Tente novamente.' },
  hi: { title: 'अपलोड नहीं हुआ', body: 'फ़ोटो अपलोड नहीं हो सकी। कृपया फिर से कोशिश करें।' },
  id: { title: 'Gagal Mengunggah', body: 'Foto tidak dapat diunggah. Silakan coba lagi.' },
  he: { title: 'ההעלאה נכשלה', body: 'לא ניתן היה להעלות את התמונה. יש לנסות שוב.' },
  ko: { title: '업로드 실패', body: '사진을 업로드할 수 없습니다. 다시 시도해 주세요.' },
  it: { title: 'Caricamento non riuscito', body: 'Impossibile caricare la foto. Riprova.' },
  ar: { title: 'فشل التحميل', body: 'تعذّر تحميل الصورة. يرجى المحاولة مرة أخرى.' },
};

export const unusablePictureMessages: LocalizedMessages<TitledMessage> = {
  en: { title: 'Photo Can’t Be Used', body: 'This photo can’t be used. Please choose another one.' },
  es: { title: 'Foto no válida', body: 'No se puede usar esta foto. Elige otra.' },
  fr: {
    title: 'Photo inutilisable',
    body: 'Cette photo ne peut pas être utilisée. Choisissez-en une autre.',
  },
  ja: { title: '写真を使えません', body: 'この写真は使えません。別の写真を選んでください。' },
  zh: { title: '无法使用照片', body: '无法使用这张照片，请选择其他照片。' },
  ru: { title: 'Фото не подходит', body: 'Это фото нельзя использовать. Выберите другое.' },
  de: {
    title: 'Foto nicht verwendbar',
    body: 'Dieses Foto kann nicht verwendet werden. Bitte wählen Sie ein anderes.',
  },
  pt: { title: 'Foto inválida', body: 'Não é possível usar esta foto. Escolha outra.' },
  hi: { title: 'फ़ोटो का उपयोग नहीं हो सकता', body: 'इस फ़ोटो का उपयोग नहीं हो सकता। कृपया दूसरी फ़ोटो चुनें।' },
  id: {
    title: 'Foto Tidak Dapat Digunakan',
    body: 'Foto ini tidak dapat digunakan. Silakan pilih yang lain.',
  },
  he: { title: 'לא ניתן להשתמש בתמונה', body: 'לא ניתן להשתמש בתמונה הזו. יש לבחור תמונה אחרת.' },
  ko: {
    title: '사진을 사용할 수 없습니다',
    body: '이 사진은 사용할 수 없습니다. 다른 사진을 선택해 주세요.',
  },
  it: { title: 'Foto non utilizzabile', body: 'Questa foto non può essere usata. Scegline un’altra.' },
  ar: { title: 'لا يمكن استخدام الصورة', body: 'لا يمكن استخدام هذه الصورة. يرجى اختيار صورة أخرى.' },
};

export const photoVideoMessages: LocalizedMessages = {
  en: { body: 'Photo/Video' },
  es: { body: 'Foto/vídeo' },
  fr: { body: 'Photo/Vidéo' },
  ja: { body: '写真/ビデオ' },
  zh: { body: '照片/视频' },
  ru: { body: 'Фото/видео' },
  de: { body: 'Foto/Video' },
  pt: { body: 'Foto/vídeo' },
  hi: { body: 'फ़ोटो/वीडियो' },
  id: { body: 'Foto/Video' },
  he: { body: 'תמונה/סרטון' },
  ko: { body: '사진/동영상' },
  it: { body: 'Foto/Video' },
  ar: { body: 'صورة/فيديو' },
};
