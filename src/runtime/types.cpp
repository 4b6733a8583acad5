// The book of types.
#include <map>
#include <utility>

#include "runtime/world.h"

// Named as its own parent, it gets none, which ends each walk up the parents.
OBJECT(Instance, Instance);

namespace {

std::map<std::string_view, Type*>& types() {
    static auto& types = *new std::map<std::string_view, Type*>;  // there until the very end
    return types;
}

}

Type& type_named(std::string_view name) {
    // The map keeps only a view of the name, so its characters must last as long as the program.
    Type*& type = types()[name];
    if (!type) type = new Type(name);  // types live as long as the program
    return *type;
}

const Type* find_type(std::string_view name) {
    auto found = types().find(name);
    return found == types().end() ? nullptr : found->second;
}

std::vector<const Type*> all_types() {
    std::vector<const Type*> all;
    for (auto& [name, type] : types()) all.push_back(type);
    return all;
}

void World::resolve_types() {
    static std::size_t resolved = 0;
    // Runs again only when types have been added since.
    if (resolved == types().size()) return;
    resolved = types().size();

    std::map<const Type*, bool> done;
    std::function<void(Type&)> resolve = [&](Type& type) {
        if (std::exchange(done[&type], true) || !type.parent) return;
        Type& parent = type_named(type.parent->name);
        // The parent comes first, so what is copied from it already holds what it inherited.
        resolve(parent);
        if (!type.sprite) type.sprite = parent.sprite;
        if (!type.box) type.box = parent.box;
        if (!type.depth) type.depth = parent.depth;
        if (!type.visible) type.visible = parent.visible;
        if (!type.persistent) type.persistent = parent.persistent;
        for (auto& touch : parent.touches) {
            // A type's own reaction to a kind replaces the parent's for exactly that kind; the
            // others are added.
            bool replaced = std::any_of(type.touches.begin(), type.touches.end(),
                                        [&](auto& own) { return own.kind == touch.kind; });
            if (!replaced) type.touches.push_back(touch);
        }
    };
    for (auto& [name, type] : types()) resolve(*type);
    // Resting things do not look around: whoever they react to looks for them.
    auto looks_for = [](const Type& type, const Type& wall) {
        return std::ranges::any_of(type.touches, [&](auto& touch) { return touch.kind == &wall; });
    };
    // Counted by index because a resting type may match its own entry and so grow the list being
    // walked. The added reaction does nothing; it only makes the other type look for the resting
    // one.
    for (auto& [name, wall] : types())
        for (std::size_t i = 0; wall->rests && i < wall->touches.size(); i++)
            for (auto& [other_name, type] : types())
                if (type->is(*wall->touches[i].kind) && !looks_for(*type, *wall))
                    type->touches.push_back({wall, [](Instance&, Instance&) {}});
    // Comes last, since the steps above can give touches to types that had none.
    for (auto& [name, type] : types())
        if (!type->touches.empty()) type->handles |= handles_touches;
}
