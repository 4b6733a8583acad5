#pragma once
// What an actor does, written as it is played.
//
//   void created() override { act(try_to_flee()); }
//   Script try_to_flee() {
//       move(3, 90);
//       co_await after(20);
//       halt();
//       co_await sigh();        // another script, played to its end
//       co_await on_alarm(3);   // whoever sets it; alarm3() does not run then
//       destroy();
//   }
//
// Every wait is a real alarm: a script stands still while its actor sleeps, and ends with it. Scripts are member
// functions, never lambdas; their arguments are taken by value; across a wait others are held by Ref.
#include <coroutine>
#include <utility>

class Instance;

class [[nodiscard]] Script {
public:
    struct promise_type;
    using Handle = std::coroutine_handle<promise_type>;

    // At its end a script hands back to the one that waits for it.
    struct Return : std::suspend_always {
        std::coroutine_handle<> await_suspend(Handle ended) noexcept { return ended.promise().caller; }
    };
    struct promise_type {
        Instance* actor = nullptr;
        std::coroutine_handle<> caller = std::noop_coroutine();
        unsigned take = 0;  // which of its actor's scripts it belongs to

        Script get_return_object() { return Script(Handle::from_promise(*this)); }
        std::suspend_always initial_suspend() { return {}; }
        Return final_suspend() noexcept { return {}; }
        void return_void() {}
        void unhandled_exception() { throw; }
    };

    Script() = default;
    Script(Script&& other) noexcept : handle(std::exchange(other.handle, {})) {}
    Script& operator=(Script other) noexcept {
        std::swap(handle, other.handle);
        return *this;
    }
    ~Script() {
        if (handle) handle.destroy();
    }

    bool await_ready() const { return false; }
    Handle await_suspend(Handle caller) {
        handle.promise() = {caller.promise().actor, caller, caller.promise().take};
        return handle;
    }
    void await_resume() const {}

private:
    friend class World;
    explicit Script(Handle handle) : handle(handle) {}
    Handle handle;
};

constexpr int scripts_alarm = 12;  // the thirteenth, which fires after all others

struct Wait {
    int alarm, frames;
    bool await_ready() const { return alarm == scripts_alarm && frames <= 0; }
    void await_suspend(Script::Handle waiting) const;
    void await_resume() const {}
};
[[nodiscard]] inline Wait after(int frames) { return {scripts_alarm, frames}; }
[[nodiscard]] inline Wait on_alarm(int number) { return {number, 0}; }
