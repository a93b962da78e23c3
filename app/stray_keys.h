// People look at their papers while they type, and the keys come where they are not meant.
#pragma once

#include <QElapsedTimer>
#include <QObject>

/// Keeps keys from buttons, lists and menus, and clicks from open lists. It watches those of the whole program.
class StrayKeys : public QObject
{
public:
    using QObject::QObject;

protected:
    bool eventFilter(QObject *watched, QEvent *event) override;

private:
    const QObject *m_typedOn = nullptr;           // what had the keys at the last letter
    QElapsedTimer m_sinceLetter;
};
