#include "password_field.h"

#include <QPasswordDigestor>
#include <QRandomGenerator>

#include <array>

// Saved as $pbkdf2-sha512$rounds$salt$hash
constexpr int rounds = 210000;
constexpr int mostRounds = 10 * rounds;           // a damaged or foreign file must not keep the program busy for hours

static QByteArray derive(const CString &password, const QByteArray &salt, int rounds)
{
    return QPasswordDigestor::deriveKeyPbkdf2(QCryptographicHash::Sha512, password.toUtf8(), salt, rounds, 32).toBase64();
}

bool CPasswordField::matches(const CString &entered) const
{
    if (!isHash())
        return entered == value;
    const QByteArrayList parts = value.toLatin1().split('$');
    if (parts.size() != 5 || parts[1] != "pbkdf2-sha512" || parts[2].toInt() < 1 || parts[2].toInt() > mostRounds)
        return false;
    return derive(entered, QByteArray::fromBase64(parts[3]), parts[2].toInt()) == parts[4];
}

const FileKey *CPasswordField::key()
{
    seal();
    return m_key && !value.isEmpty() ? &*m_key : nullptr;
}

void CPasswordField::setKey(const std::optional<FileKey> &key)
{
    m_key = key;
    if (!key)
        value.clear();
}

void CPasswordField::copyFrom(const CField &other)
{
    CStringField::copyFrom(other);
    m_key = static_cast<const CPasswordField &>(other).m_key;
}

void CPasswordField::save(QCborStreamWriter &out, unsigned version)
{
    seal();
    CStringField::save(out, version);
}

void CPasswordField::load(const QCborValue &saved)
{
    CStringField::load(saved);
    seal();                                       // older files hold the password itself
}

void CPasswordField::seal()
{
    if (value.isEmpty() || isHash())
        return;
    m_key = FileKey(value);
    std::array<quint32, 4> random;
    QRandomGenerator::system()->fillRange(random.data(), random.size());
    const QByteArray salt(reinterpret_cast<const char *>(random.data()), sizeof random);
    value = QString("$pbkdf2-sha512$%1$%2$%3").arg(rounds).arg(QString(salt.toBase64()), QString(derive(value, salt, rounds)));
}
