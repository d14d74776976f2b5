using System.Collections;
using System.Diagnostics;
using System.Linq.Expressions;
using System.Reflection;

namespace Kestrova.Tests;

/// <summary>Records all events that a class ('hub') and the classes inside it declare: those of the backend, unless another class is given.</summary>
sealed class EventRecorder
{
    /// <summary>Events that aren't recorded, as each comes together with a more precise one.</summary>
    static readonly string[] noise = ["OnStartIndicatorEvent", "OnStopIndicatorEvent", "OnSuccessEvent", "OnFailureEvent"];

    readonly Game game;
    readonly List<(string Event, object?[] Values)> received = [];

    public EventRecorder(Game game, Type? hub = null)
    {
        this.game = game;
        game.Web.FramesWaitForReplies = true;
        ListenTo(hub ?? typeof(Brevix.Events));
    }

    /// <summary>Makes a call, and steps the game until so many events have come. Returns them as "OnWalletUpdated(BXWallet, tag)".</summary>
    public string CallAndCollectEvents(Action call, int minEvents = 1)
    {
        game.MakeCurrent();
        received.Clear();
        call();
        RunUntil(() => received.Count >= minEvents);
        return string.Join(", ", received.Select(item => $"{item.Event}({string.Join(", ", item.Values.Select(Describe))})"));
    }

    /// <summary>The first value of this type that came with the last events.</summary>
    public T GetReceived<T>() => received.SelectMany(item => item.Values).OfType<T>().First();

    public void RunUntil(Func<bool> condition)
    {
        game.MakeCurrent();
        var clock = Stopwatch.StartNew();
        for (var steps = 0; !condition(); steps++)
        {
            Assert.True(clock.Elapsed < TestTimeout.Max, "The condition was never met.");
            if (steps > 100)
                Thread.Sleep(5);   // messages of the chat arrive in real time: no frame waits for them

            game.Step();
        }
    }

    static string Describe(object? value) => value switch
    {
        null => "none",
        string text => text,
        bool truth => truth ? "yes" : "no",
        BXUser user => user.id ?? user.attribs.GetValueOrDefault("username") ?? "somebody",
        BXException error => $"{error.err_code}",
        HV_User user => user.userName,
        IEnumerable list => $"[{string.Join(", ", list.Cast<object?>().Select(Describe))}]",
        IFormattable number => number.ToString(null, null),
        _ => value.GetType().Name,
    };

    void ListenTo(Type hub)
    {
        foreach (var part in hub.GetNestedTypes())
            ListenTo(part);

        foreach (var field in hub.GetFields(BindingFlags.Public | BindingFlags.Static).Where(field => !noise.Contains(field.Name)))
            GetType().GetMethod(nameof(Listen), BindingFlags.Instance | BindingFlags.NonPublic)!
                .MakeGenericMethod(field.FieldType.BaseType!.GetGenericArguments())
                .Invoke(this, [field.GetValue(null), field.Name]);
    }

    /// <summary>Records the values of a signal. Their types are known only at run time, so a fitting listener is compiled here.</summary>
    void Listen<TCall>(SignalOf<TCall> signal, string name) where TCall : Delegate
    {
        var values = typeof(TCall).GetGenericArguments().Select(Expression.Parameter).ToArray();
        var all = Expression.NewArrayInit(typeof(object), values.Select(value => Expression.Convert(value, typeof(object))));
        Action<object?[]> record = arguments => received.Add((name, arguments));
        signal.Add(Expression.Lambda<TCall>(Expression.Invoke(Expression.Constant(record), all), values).Compile());
    }
}
