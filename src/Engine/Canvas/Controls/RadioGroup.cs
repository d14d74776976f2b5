namespace Engine;

/// <summary>Keeps one of the buttons directly below its object chosen, as tabs, lists and slots do.</summary>
public sealed class RadioGroup : Component
{
    /// <summary>Called with the button's index when the player chooses another one.</summary>
    public Action<int>? Changed;

    IEnumerable<Button> Buttons => Owner.Children.Select(c => c.Get<Button>()).OfType<Button>();

    public int Chosen
    {
        get => Buttons.ToList().FindIndex(b => b.IsChosen);
        set => Show(Buttons.ElementAtOrDefault(value));
    }

    /// <summary>Marks a button as chosen. If another button of the group has the focus, the focus moves along.</summary>
    public void Show(Button? chosen)
    {
        if (chosen != null && Buttons.Any(button => button.IsFocused))
            Owner.game.Canvases.SyncFocusWith(chosen);

        foreach (var button in Buttons)
            button.IsChosen = button == chosen;
    }

    internal void Choose(Button button)
    {
        if (button.IsChosen)
            return;

        Show(button);
        Changed?.Invoke(Chosen);
    }
}
