#include "file_key.h"

#include <sodium.h>

// Argon2id makes each guess cost time and memory. Files depend on these numbers.
constexpr unsigned long long passes = 3;
constexpr size_t memory = 64 << 20;
constexpr qsizetype saltSize = crypto_pwhash_SALTBYTES, nonceSize = crypto_secretbox_NONCEBYTES,
                    sealSize = crypto_secretbox_MACBYTES;

static unsigned char *raw(QByteArray &bytes) { return reinterpret_cast<unsigned char *>(bytes.data()); }
static const unsigned char *raw(const QByteArray &bytes) { return reinterpret_cast<const unsigned char *>(bytes.data()); }

static void startSodium()
{
    if (sodium_init() < 0)
        qFatal("The library for encryption could not be started.");
}

static QByteArray randomBytes(qsizetype count)
{
    startSodium();
    QByteArray bytes(count, 0);
    randombytes_buf(raw(bytes), size_t(count));
    return bytes;
}

FileKey::FileKey(const QString &password) : FileKey(password, randomBytes(saltSize)) {}

FileKey::FileKey(const QString &password, const QByteArray &salt) : m_salt(salt), m_key(crypto_secretbox_KEYBYTES, 0)
{
    startSodium();
    const QByteArray letters = password.normalized(QString::NormalizationForm_C).toUtf8();
    if (crypto_pwhash(raw(m_key), size_t(m_key.size()), letters.constData(), size_t(letters.size()), raw(salt), passes, memory,
                      crypto_pwhash_ALG_ARGON2ID13))
        throw std::bad_alloc();
}

QByteArray FileKey::encrypt(const QByteArray &bytes) const
{
    const QByteArray nonce = randomBytes(nonceSize);
    QByteArray box(bytes.size() + sealSize, 0);
    crypto_secretbox_easy(raw(box), raw(bytes), size_t(bytes.size()), raw(nonce), raw(m_key));
    return m_salt + nonce + box;
}

std::optional<FileKey> FileKey::decrypt(const QString &password, QByteArray &bytes)
{
    if (bytes.size() < saltSize + nonceSize + sealSize)
        return {};
    const FileKey key(password, bytes.left(saltSize));
    const QByteArray nonce = bytes.mid(saltSize, nonceSize), box = bytes.mid(saltSize + nonceSize);
    QByteArray opened(box.size() - sealSize, 0);
    if (crypto_secretbox_open_easy(raw(opened), raw(box), size_t(box.size()), raw(nonce), raw(key.m_key)))
        return {};
    bytes = opened;
    return key;
}
