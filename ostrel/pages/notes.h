// Notes at the entries, on what was not taken as typed.
#pragma once

#include <QWidget>

#include <functional>

constexpr int restOfKeys = 1500;                  // in milliseconds: who looks for each key needs less for it

bool isText(const QKeyEvent &key);                // it types a letter, a digit, a sign or a blank

/// A small note at an entry, on why it does not hold what was typed. The status bar repeats it, with the name of the entry.
void sayAt(QWidget *entry, const QString &text);

void sayNoAmount(QWidget *entry);                 // what was typed there can't be read as one

/// What is typed there can be read neither as an amount nor as a date, and would be lost.
bool isUnreadable(const QWidget *entry);

/// Calls it once the keys have rested: what opens by itself would take what is being typed.
void whenKeysRest(QObject *receiver, const std::function<void()> &call);

void gMsgInformation(unsigned char kind, const QString &text, QWidget *parent);
