using System.Globalization;

namespace Kestrova;

/// <summary>Small helpers that many parts of the game share.</summary>
public static partial class Utility
{
    /// <summary>
    /// Picks an index at random, by weight in percent. If the weights add up to less than 100, this method raises all of them by the same amount, in the
    /// caller's list.
    /// </summary>
    public static int GetProbabiltyIndex(IList<float> weights, float total)
    {
        if (total < 100)
            for (var i = 0; i < weights.Count; i++)
                weights[i] += (100 - total) / weights.Count;

        var drawn = DrawPercent();
        for (var i = 0; i < weights.Count; i++)
        {
            drawn -= weights[i];
            if (drawn < 0)
                return i;
        }

        return 0;
    }

    /// <summary>A random number up to 100, for weights in percent. It is never 0.</summary>
    internal static float DrawPercent() => float.Lerp(0.001f, 100, Game.Current.Random.NextSingle());

    /// <summary>Calls something later, unless the component is gone by then.</summary>
    public static void Invoke(Component component, Action action, float delay)
    {
        component.StartTask(Wait());

        Steps Wait()
        {
            yield return Engine.Wait.Seconds(delay);
            action();
        }
    }

    public static string GetEnglishText(string key) => LocalizationPlatform.GetEnglishText(key);

    public static string WeaponGroupTypeName(WeaponStaticData.WeaponType type) =>
        type is > WeaponStaticData.WeaponType.None and < WeaponStaticData.WeaponType.Count
            ? LocalizationPlatform.GetTranslatedText($"Label_{type}")
            : "";

    /// <summary>"hELLO wORLD" becomes "Hello World".</summary>
    public static string FirstLetterUpperCase(string? text) =>
        CultureInfo.InvariantCulture.TextInfo.ToTitleCase((text ?? "").ToLowerInvariant());

    /// <summary>Returns the element's text, cut so that it leaves some of its width free.</summary>
    public static string GetSizeOfWord(Text uiText)
    {
        const float KeptFree = 100;
        var text = uiText.ShownText;
        var shaper = Game.Current.Canvases.TextShaper;
        var end = 0;
        while (end < text.Length)
        {
            end += StringInfo.GetNextTextElementLength(text, end);
            if (shaper.Width(text[..end], uiText.Font) > uiText.Rect.Size.X - KeptFree)
                return text[..end] + ".....";
        }

        return text;
    }

    /// <summary>Uses the last check of the network, without a new one.</summary>
    public static bool CheckInternetConnectionWithOutHittingURL() => HVInternetConnection.IsInternetConnected;

    /// <summary>Looks among the direct children only.</summary>
    public static SceneObject? FindChildSimple(SceneObject parent, string name) =>
        parent.Children.FirstOrDefault(child => child.Name == name);

    /// <summary>Looks at the object itself first, then at each child with all that is below it.</summary>
    public static SceneObject? FindChild(SceneObject parent, string name) => parent.GetSelfAndDescendants().FirstOrDefault(o => o.Name == name);

    public static void ShiftX(SceneObject o, float offset) => o.LocalPosition += new Vector3(offset, 0, 0);

    /// <summary>Destroys all children of <paramref name="parent"/>, which itself stays.</summary>
    public static void DestroyTransformChild(SceneObject parent)
    {
        foreach (var child in parent.Children.Reverse().ToArray())
            child.Destroy();
    }

    /// <summary>Moves the selection mark to the selected object.</summary>
    public static void OnChangeSelectionParent(SceneObject parent, SceneObject mark, bool first)
    {
        mark.SetParent(parent, keepPlace: false);
        mark.LocalPosition = Vector3.Zero;
        mark.Active = true;
        if (first)
            mark.MoveToStart();
        else
            mark.MoveToEnd();
    }

    public static bool HasMethod(object objectToCheck, string methodName) =>
        objectToCheck.GetType().GetMethods().Any(method => method.Name == methodName);

    /// <summary>For developers: silent unless the game's log is switched on.</summary>
    public static void DebugLogError(string message)
    {
        if (HVGameVariable.Instance.ISDebugLog)
            Game.Current.Log.Error(message);
    }
}
