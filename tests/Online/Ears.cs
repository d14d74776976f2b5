using System.Collections;
using System.Diagnostics;
using System.Linq.Expressions;
using System.Reflection;

namespace Kestrova.Tests;

/// <summary>Records all events by which the backend tells the game something, or those of another class ('hub').</summary>
sealed class Ears
{
    /// <summary>Events that aren't recorded, as each comes together with a more precise one.</summary>
    static readonly string[] noise = ["OnStartIndicatorEvent", "OnStopIndicatorEvent", "OnSuccessEvent", "OnFailureEvent"];

    readonly Game game;
    readonly List<(string Event, object?[] Values)> heard = [];

    public Ears(Game game, Type? hub = null)
    {
        this.game = game;
        game.Web.WaitsForAnswers = true;
        ListenTo(hub ?? typeof(Brevix.Events));
    }

    /// <summary>Makes a call, and steps the game until so many events have come. Returns them as "OnWalletUpdated(BXWallet, tag)".</summary>
    public string Hear(Action call, int events = 1)
    {
        game.Enter();
        heard.Clear();
        call();
        RunUntil(() => heard.Count >= events);
        return string.Join(", ", heard.Select(one => $"{one.Event}({string.Join(", ", one.Values.Select(Say))})"));
    }

    /// <summary>The first value of this type that came with the last events.</summary>
    public T Heard<T>() => heard.SelectMany(one => one.Values).OfType<T>().First();

    public void RunUntil(Func<bool> holds)
    {
        game.Enter();
        var clock = Stopwatch.StartNew();
        for (var steps = 0; !holds(); steps++)
        {
            Assert.True(clock.Elapsed < Patience.Longest, "It never came to that.");
            if (steps > 100)
                Thread.Sleep(5);   // messages of the chat arrive in real time: no frame waits for them

            game.Step();
        }
    }

    static string Say(object? value) => value switch
    {
        null => "none",
        string text => text,
        bool truth => truth ? "yes" : "no",
        BXUser user => user.id ?? user.attribs.GetValueOrDefault("username") ?? "somebody",
        BXException error => $"{error.err_code}",
        HV_User user => user.userName,
        IEnumerable list => $"[{string.Join(", ", list.Cast<object?>().Select(Say))}]",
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

    void Listen<TCall>(SignalOf<TCall> signal, string name) where TCall : Delegate
    {
        var values = typeof(TCall).GetGenericArguments().Select(Expression.Parameter).ToArray();
        var all = Expression.NewArrayInit(typeof(object), values.Select(value => Expression.Convert(value, typeof(object))));
        Action<object?[]> note = them => heard.Add((name, them));
        signal.Add(Expression.Lambda<TCall>(Expression.Invoke(Expression.Constant(note), all), values).Compile());
    }
}
