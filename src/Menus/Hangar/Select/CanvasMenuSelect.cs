namespace Kestrova;

/// <summary>Shows one model at a time with its details, without the rest of the hangar.</summary>
public abstract class CanvasMenuSelect : Component
{
    const float ExitDuration = 0.25f;
    const float EntryDuration = 0.5f;

    bool isInTrnsition;

    public BuyEquipedUpgrade Details = null!;

    /// <summary>The key that shows the model again.</summary>
    protected abstract Key ReloadModelKey { get; }
    protected abstract string ModelName { get; }

    /// <summary>Shows a model, and its details beside it.</summary>
    protected abstract void Load(string name);

    protected override void OnStarted()
    {
        Details.Initialize();
        Load(ModelName);
        Details.Enable(instant: true);
    }

    protected override void OnFrame()
    {
        if (Game.Current.Input.WasJustReleased(ReloadModelKey) && !isInTrnsition)
            StartTask(Switch(ModelName));
    }

    Steps Switch(string name)
    {
        isInTrnsition = true;
        Details.Disable(instant: false);
        Load(name);
        yield return Seconds(ExitDuration);
        Details.Enable(instant: false);
        yield return Seconds(EntryDuration);
        isInTrnsition = false;
    }
}
