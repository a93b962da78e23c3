// What a page holds, behind its layout: its entries, with the fields that they show.
#pragma once

#include "../fields.h"

#include <QObject>

#include <functional>
#include <vector>

/// An entry shows the field of its name and stores what the user enters.
struct PageEntry
{
    const char *field = nullptr;                  // its name
    QObject *widget = nullptr;                    // of a choice, the group of its buttons
    int lineId = 0;                               // of the worksheet or the form behind it
    std::function<void()> fill = {};              // of a list whose rows can change while the page exists

    CField *bound = nullptr;                      // the field, once the page is bound; null where none of its kind was found
    std::function<void()> show = {};              // sets the widget where the field has changed
    std::function<bool()> store = {};             // takes over what is entered; false where that is nothing new
    bool isTyped = false;                         // it is stored when the user leaves it, all else at once
};

class PageContent
{
public:
    using Stored = std::function<void(const PageEntry &)>;

    void add(const PageEntry &entry) { m_entries.push_back(entry); }
    const std::vector<PageEntry> &entries() const { return m_entries; }

    /// Gives each entry the field that fieldOf finds for its name. Calls stored after something new has reached its field.
    void bind(const std::function<CField *(const char *name)> &fieldOf, const Stored &stored);
    void showFields();
    void storeFields();                           // finishes what is being typed

private:
    template <class Widget, class Field, class Signal> bool connect(PageEntry &entry, Signal entering);
    void entered(const PageEntry &entry);

    std::vector<PageEntry> m_entries;
    Stored m_stored;
    bool m_showing = false;
    QObject m_receiver;                           // ends all connections when the page goes
};
