using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Timed calls of component methods, in game time, ordered by due time and then by the order of asking.</summary>
sealed class DelayedCalls(Game game)
{
    struct Call
    {
        public Component? Target;

        /// <summary>An <see cref="Action"/>, or a function whose steps are started as a task.</summary>
        public Delegate Method;
        public long Due;   // ticks of game time
        public long AddedFrame;
        public long Order;
        public int Interval;   // ticks; 0 for a single call
        public int Next;   // of the same component, or the next free place
    }

    readonly record struct DueCall(long Due, long Order, int Index) : IComparable<DueCall>
    {
        public int CompareTo(DueCall other) =>
            Due != other.Due ? Due.CompareTo(other.Due) : Order.CompareTo(other.Order);
    }

    /// <summary>A ring with a list for each frame of game time. What is further ahead than the ring is long waits for later rounds.</summary>
    readonly List<int>[] ring = [.. Enumerable.Range(0, 64).Select(_ => new List<int>())];
    readonly List<DueCall> due = [];
    Call[] calls = new Call[64];
    int free = -1;
    int used;
    long order;
    long ranUntil;

    public void Add(Component component, Delegate method, float after, float every)
    {
        if (component.gone)
            return;

        var index = Allocate();
        calls[index] = new()
        {
            Target = component, Method = method, Next = component.firstCall,
            Due = game.clock.Now + Math.Max(0, GameClock.Ticks(after)), AddedFrame = game.FrameCount, Order = order++,
            Interval = (int)GameClock.Ticks(every),
        };
        component.firstCall = index;
        ListOf(calls[index].Due).Add(index);
    }

    List<int> ListOf(long time) => ring[time / GameClock.TicksPerFrame % ring.Length];

    int Allocate()
    {
        if (free >= 0)
        {
            var index = free;
            free = calls[index].Next;
            return index;
        }

        if (used == calls.Length)
            Array.Resize(ref calls, used * 2);

        return used++;
    }

    public bool IsPending(Component component, Delegate method)
    {
        if (component.gone)
            return false;

        for (var index = component.firstCall; index >= 0; index = calls[index].Next)
            if (calls[index].Method == method)
                return true;

        return false;
    }

    /// <summary>Takes calls off their component; their places come free when they would have been due.</summary>
    public void Cancel(Component component, Delegate? method)
    {
        var index = component.firstCall;
        var before = -1;
        while (index >= 0)
        {
            ref var call = ref calls[index];
            var next = call.Next;
            if (method != null && call.Method != method)
            {
                before = index;
                index = next;
                continue;
            }

            if (before < 0)
                component.firstCall = next;
            else
                calls[before].Next = next;

            call.Target = null;
            index = next;
        }
    }

    public void Run()
    {
        for (var time = ranUntil - ranUntil % GameClock.TicksPerFrame; time <= game.clock.Now; time += GameClock.TicksPerFrame)
            TakeDue(ListOf(time));

        ranUntil = game.clock.Now;
        CollectionsMarshal.AsSpan(due).Sort();
        foreach (var (_, _, index) in due)
        {
            ref var call = ref calls[index];
            if (call.Target is not { } component)
            {
                Free(index);
                continue;
            }

            var method = call.Method;
            if (call.Interval > 0)
            {
                call.Due = Math.Max(call.Due + call.Interval, game.clock.Now + 1);
                call.Order = order++;
                ListOf(call.Due).Add(index);
            }
            else
            {
                Unlink(component, index);
                Free(index);
            }

            if (component.gone)
                continue;

            try { Invoke(component, method); }
            catch (Exception error) { game.Report(error); }
        }

        due.Clear();
    }

    static void Invoke(Component component, Delegate method)
    {
        if (method is Func<Steps> task)
            component.StartTask(task());
        else
            ((Action)method)();
    }

    /// <summary>Moves the calls that are due out of a list. A call that was added in this frame isn't due before the next one.</summary>
    void TakeDue(List<int> waiting)
    {
        var kept = 0;
        for (var i = 0; i < waiting.Count; i++)
        {
            var index = waiting[i];
            ref var call = ref calls[index];
            if (call.Target is null)
                Free(index);
            else if (call.Due <= game.clock.Now && call.AddedFrame < game.FrameCount)
                due.Add(new(call.Due, call.Order, index));
            else
                waiting[kept++] = index;
        }

        CollectionsMarshal.SetCount(waiting, kept);
    }

    void Unlink(Component component, int index)
    {
        if (component.firstCall == index)
        {
            component.firstCall = calls[index].Next;
            return;
        }

        for (var i = component.firstCall; i >= 0; i = calls[i].Next)
            if (calls[i].Next == index)
            {
                calls[i].Next = calls[index].Next;
                return;
            }
    }

    void Free(int index)
    {
        calls[index] = new() { Next = free };
        free = index;
    }
}
