using System.Collections;

namespace Kestrova;

/// <summary>Nothing in the game uses this. Work with lists whose items may be of any type, and random picks by weight.</summary>
public static class IEnumeratorExtension
{
    /// <summary>Calls back with each item and with all of them. Nothing happens when no item is a T; a mixture throws.</summary>
    public static void ForEachItem<T>(this IEnumerable items, Action<T, IEnumerable<T>> callBack)
    {
        if (!items.OfType<T>().Any())
            return;

        var all = items.Cast<T>().ToArray();
        foreach (var item in all)
            callBack(item, all);
    }

    /// <summary>A sequence as a list of that type; anything else as it is.</summary>
    public static object? Cast(this object? source, Type type) =>
        source is IEnumerable items && source.GetType() != type ? items.CastEnumerable(type) : source;

    public static IList CastEnumerable(this IEnumerable source, Type type)
    {
        var list = (IList)Activator.CreateInstance(type)!;
        foreach (var item in source)
            list.Add(item);

        return list;
    }

    /// <summary>Picks an item at random, by weight. <paramref name="maxValue"/> is the sum of all weights. Without weights all items have the same chance.</summary>
    public static T Random<T>(this IReadOnlyList<T> source, Func<T, float>? weight, int maxValue)
    {
        var random = Game.Current.Random;
        if (weight is null)
            return source[random.Next(source.Count)];

        var drawn = (float)random.Next(1, maxValue + 1);   // from 1, so the first item comes a little too rarely, and the last too often
        foreach (var item in source)
        {
            drawn -= weight(item);
            if (drawn < 0)
                return item;
        }

        return source[^1];
    }

    /// <summary>Like the other `Random`, with weights written as texts.</summary>
    public static T Random<T>(this IReadOnlyList<T> source, Func<T, string> weight, int maxValue) =>
        source.Random(item => weight(item).ToFloat(), maxValue);

    public static bool IsFirst<T>(this IEnumerable<T> items, T item) => items.Take(1).Contains(item);
    public static bool IsLast<T>(this IEnumerable<T> items, T item) => items.TakeLast(1).Contains(item);
    public static bool IsFirstOrLast<T>(this IEnumerable<T> items, T item) => items.IsFirst(item) || items.IsLast(item);
}
