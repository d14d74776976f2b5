namespace HVPlugins;

/// <summary>
/// What stands in front of the game, whatever scene runs: the picture of the start, the loading sign, toasts and
/// dialogs.
/// </summary>
public sealed partial class NativeOverlays : Component
{
    static readonly CurrentInstance<NativeOverlays> instance = new();

    public static NativeOverlays Instance => instance.Value ??= Make();

    static NativeOverlays Make()
    {
        var overlays = view.New();
        overlays.KeepAcrossScenes();
        return overlays.Get<NativeOverlays>()!;
    }

    /// <summary>Shows a picture over everything; null takes it away.</summary>
    public void ShowBackground(Picture? picture)
    {
        background.Picture = picture;
        background.Owner.Active = picture != null;
    }

    /// <summary>Adds a loading sign, which is hidden at first.</summary>
    internal LoadingSign AddSign() => Owner.Box("Loading").Hidden().Add<LoadingSign>();

    /// <summary>Tells the player for a moment that something was done, or can't be done. Replaces the previous toast.</summary>
    public void ShowToast(string text, float seconds, bool isGood = false, float top = Look.HeaderHeight + 16)
    {
        toast?.Destroy();
        toast = Owner.ToastPlate(text, isGood).Top(top);
        StopTasks();
        StartTask(HideToast(seconds));
    }

    Steps HideToast(float seconds)
    {
        yield return RealSeconds(seconds);   // toasts also come while the game is paused
        toast?.Destroy();
    }

    /// <summary>Buttons without a text are left out. A new question replaces the previous one.</summary>
    public void Ask(string text, string positive, string negative, string neutral, Action<string> answer)
    {
        question?.Destroy();
        question = CreateQuestion(text);
        var answers = question.Find("Popup")!.Answers();
        AddButton(negative, "negative", ButtonKind.Quiet, Key.Escape);
        AddButton(neutral, "neutral", ButtonKind.Normal, Key.None);
        AddButton(positive, "positive", ButtonKind.Main, Key.Enter);

        void AddButton(string label, string name, ButtonKind kind, Key key)
        {
            if (label.Length > 0)
                answers.Button(label, kind: kind, key: key).Grow().Clicked += () =>
                {
                    question?.Destroy();
                    answer(name);
                };
        }
    }
}
