namespace Kestrova;

/// <summary>Nothing in the game uses this. Changes something whenever the button on its object becomes usable or useless.</summary>
public abstract class UsableWatcher : Component
{
    bool? seen;

    protected override void OnStarted() => CheckUsable();
    protected override void OnFrame() => CheckUsable();

    void CheckUsable()
    {
        if (Get<Control>() is not { } button || button.Usable == seen)
            return;

        var isFirst = seen is null;
        seen = button.Usable;
        Show(button.Usable, isFirst);
    }

    protected abstract void Show(bool usable, bool isFirst);
}
