namespace Kestrova;

/// <summary>One thing that each day brings: how it stands, and a button while there is something to do.</summary>
abstract class HomeRow : Component
{
    Text state = null!;
    Button button = null!;

    public abstract bool IsShown { get; }

    /// <summary>A translated text such as "Day 11 is ready", or the key of a text.</summary>
    protected abstract string State { get; }

    /// <summary>Empty hides the button.</summary>
    protected abstract string ButtonLabel { get; }

    protected abstract void Act();

    public static HomeRow Build<TRow>(SceneObject o, string icon, string name, Key key) where TRow : HomeRow, new()
    {
        var row = o.Row(18).Named(name).Height(60);
        row.Icon(icon, 36);
        var words = row.Column(gap: 0).Grow();
        words.Text(name, Font.Emphasis);
        return row.Add<TRow>(homeRow =>
        {
            homeRow.state = words.Text("", Font.Small, Look.SecondaryText).Named("State");
            homeRow.button = row.Button(name, key: key).Height(60);
            homeRow.button.Clicked = () =>
            {
                homeRow.Act();
                homeRow.Refresh();
            };
        });
    }

    public void Refresh()
    {
        Owner.Active = IsShown;
        if (!IsShown)
            return;

        state.Value = State;
        button.Owner.Active = ButtonLabel != "";
        button.Label = ButtonLabel;
    }
}
