import type { LocalizedMessages, TitledMessage } from './localizedMessages';

export const chooseFileMessages: LocalizedMessages = {
  en: { body: 'Choose File' },
  es: { body: 'Elegir archivo' },
  fr: { body: 'Choisir un fichier' },
  ja: { body: 'ファイルを選択' },
  zh: { body: '选择文件' },
  ru: { body: 'Выбрать файл' },
  de: { body: 'Datei auswählen' },
  pt: { body: 'Escolher arquivo' },
  hi: { body: 'फ़ाइल चुनें' },
  id: { body: 'Pilih File' },
  he: { body: 'בחירת קובץ' },
  ko: { body: '파일 선택' },
  it: { body: 'Scegli file' },
  ar: { body: 'اختيار ملف' },
};

export const fileTooLargeMessages: LocalizedMessages<TitledMessage> = {
  en: { title: 'File Too Large', body: 'Files must be less than 50MB in size' },
  es: { title: 'Archivo demasiado grande', body: 'Los archivos deben ocupar menos de 50 MB' },
  fr: { title: 'Fichier trop volumineux', body: 'Les fichiers doivent faire moins de 50 Mo' },
  ja: { title: 'ファイルのサイズが大きすぎる', body: 'ファイルのサイズが50メガバイト以下であること' },
  zh: { title: '文件过大', body: '文件大小必须小于 50MB' },
  ru: { title: 'Файл слишком большой', body: 'Размер файла должен быть меньше 50 МБ' },
  de: { title: 'Datei zu groß', body: 'Dateien müssen kleiner als 50 MB sein' },
  pt: { title: 'Arquivo muito grande', body: 'Os arquivos devem ter menos de 50 MB' },
  hi: { title: 'फ़ाइल बहुत बड़ी है', body: 'फ़ाइलें 50MB से छोटी होनी चाहिए' },
  id: { title: 'File Terlalu Besar', body: 'Ukuran file harus kurang dari 50MB' },
  he: { title: 'הקובץ גדול מדי', body: 'גודל הקבצים חייב להיות קטן מ-50MB' },
  ko: { title: '파일이 너무 큽니다', body: '파일 크기는 50MB 미만이어야 합니다' },
  it: { title: 'File troppo grande', body: 'I file devono essere inferiori a 50 MB' },
  ar: { title: 'الملف كبير جدًا', body: 'يجب أن يكون حجم الملفات أقل من 50 ميغابايت' },
};

export const missingFileMessages: LocalizedMessages<TitledMessage> = {
  en: { title: 'File does not exist', body: 'The file you tried to pick does not exist' },
  es: { title: 'El archivo no existe', body: 'El archivo que intentaste elegir no existe' },
  fr: { title: 'Le fichier n’existe pas', body: 'Le fichier que vous avez choisi n’existe pas' },
  ja: { title: 'ファイルが存在しません', body: '選択しようとしたファイルが存在しません' },
  zh: { title: '文件不存在', body: '您尝试选择的文件不存在' },
  ru: { title: 'Файл не существует', body: 'Файл, который вы пытались выбрать, не существует' },
  de: { title: 'Datei nicht vorhanden', body: 'Die ausgewählte Datei ist nicht vorhanden' },
  pt: { title: 'O arquivo não existe', body: 'O arquivo que você tentou escolher não existe' },
  hi: { title: 'फ़ाइल मौजूद नहीं है', body: 'आपने जो फ़ाइल चुनी, वह मौजूद नहीं है' },
  id: { title: 'File tidak ada', body: 'File yang Anda pilih tidak ada' },
  he: { title: 'הקובץ אינו קיים', body: 'הקובץ שניסית לבחור אינו קיים' },
  ko: { title: '파일이 존재하지 않습니다', body: '선택하려는 파일이 존재하지 않습니다' },
  it: { title: 'Il file non esiste', body: 'Il file che hai scelto non esiste' },
  ar: { title: 'الملف غير موجود', body: 'الملف الذي حاولت اختياره غير موجود' },
};

export const errorUploadingFileMessages: LocalizedMessages<TitledMessage> = {
  en: { title: 'Upload Failed', body: 'The file could not be uploaded. Please try again.' },
  es: { title: 'Error al subir', body: 'No se pudo subir el archivo. Inténtalo de nuevo.' },
  fr: { title: 'Échec de l’envoi', body: 'Le fichier n’a pas pu être envoyé. Veuillez réessayer.' },
  ja: {
    title: 'アップロードできませんでした',
    body: 'ファイルをアップロードできませんでした。もう一度お試しください。',
  },
  zh: { title: '上传失败', body: '文件无法上传，请重试。' },
  ru: { title: 'Ошибка загрузки', body: 'Не удалось загрузить файл. Попробуйте ещё раз.' },
  de: {
    title: 'Hochladen fehlgeschlagen',
    body: 'Die Datei konnte nicht hochgeladen werden. Bitte versuchen Sie es erneut.',
  },
  pt: { title: 'Falha no envio', body: 'Não foi possível enviar o arquivo. Tente novamente.' },
  hi: { title: 'अपलोड नहीं हुआ', body: 'फ़ाइल अपलोड नहीं हो सकी। कृपया फिर से कोशिश करें।' },
  id: { title: 'Gagal Mengunggah', body: 'File tidak dapat diunggah. Silakan coba lagi.' },
  he: { title: 'ההעלאה נכשלה', body: 'לא ניתן היה להעלות את הקובץ. יש לנסות שוב.' },
  ko: { title: '업로드 실패', body: '파일을 업로드할 수 없습니다. 다시 시도해 주세요.' },
  it: { title: 'Caricamento non riuscito', body: 'Impossibile caricare il file. Riprova.' },
  ar: { title: 'فشل التحميل', body: 'تعذّر تحميل الملف. يرجى المحاولة مرة أخرى.' },
};

export const chooseFileTypeMessages: LocalizedMessages = {
  en: { body: 'What would you like to choose?' },
  es: { body: '¿Qué quieres elegir?' },
  fr: { body: 'Que souhaitez-vous choisir ?' },
  ja: { body: '何を選択しますか？' },
  zh: { body: '您想选择什么？' },
  ru: { body: 'Что вы хотите выбрать?' },
  de: { body: 'Was möchten Sie auswählen?' },
  pt: { body: 'O que você quer escolher?' },
  hi: { body: 'आप क्या चुनना चाहते हैं?' },
  id: { body: 'Apa yang ingin Anda pilih?' },
  he: { body: 'מה ברצונך לבחור?' },
  ko: { body: '무엇을 선택하시겠습니까?' },
  it: { body: 'Che cosa vuoi scegliere?' },
  ar: { body: 'ماذا تريد أن تختار؟' },
};

export const fileMessages: LocalizedMessages = {
  en: { body: 'File' },
  es: { body: 'Archivo' },
  fr: { body: 'Fichier' },
  ja: { body: 'ファイル' },
  zh: { body: '文件' },
  ru: { body: 'Файл' },
  de: { body: 'Datei' },
  pt: { body: 'Arquivo' },
  hi: { body: 'फ़ाइल' },
  id: { body: 'File' },
  he: { body: 'קובץ' },
  ko: { body: '파일' },
  it: { body: 'File' },
  ar: { body: 'ملف' },
};
