using System.Collections;

namespace Kestrova;

public static class IEnumeratorExtension
{
    /// Each item, together with all of them. Nothing happens when none of them is a T; a mixture is an error.
    public static void ForEachItem<T>(this IEnumerable items, Action<T, IEnumerable<T>> callBack)
    {
        if (!items.OfType<T>().Any())
            return;
        var all = items.Cast<T>().ToArray();
        foreach (var item in all)
            callBack(item, all);
    }
}
