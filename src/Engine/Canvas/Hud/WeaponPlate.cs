namespace Engine;

/// <summary>
/// A weapon in a mission: its key, and its rounds or its heat. A click chooses it. In a crowded row it gets narrower, and its
/// name takes a line of its own.
/// </summary>
public sealed class WeaponPlate : Component, ISized
{
    static readonly Vector2 fullSize = new(244, 136);

    /// <summary>The share of heat at which the bar reaches the flame, which then changes its colour.</summary>
    const float FlameThreshold = 0.14f;

    Image icon = null!;
    Image flame = null!;
    Text name = null!;
    KeyCap keyCap = null!;
    SegmentedGauge rounds = null!;
    Bar heat = null!;

    public Button Button { get; private set; } = null!;

    internal void Build(string icon, string name, Key key)
    {
        Button = Get<Button>()!;
        Button.Key = key;
        this.icon = Owner.Icon(icon, 38, Look.PrimaryText).Left(15);
        this.name = Owner.Text(name);
        keyCap = Owner.KeyCap(key).Right(14);
        keyCap.Colour = Look.PrimaryText;
        rounds = Owner.Box("Rounds").Left(16).Right(16).Height(26).Add<SegmentedGauge>();
        heat = Owner.Bar(BarKind.Heat, 0).Left(16).Right(16).Height(26).Hidden();
        heat.Rect.IsNeverMirrored = true;
        flame = heat.Owner.Icon("overheat", 20).At(4, 3);
        Button.Rect.Resized = Arrange;
    }

    Vector2 ISized.Measure(float width) => fullSize;

    void Arrange()
    {
        var isNarrow = Button.Rect.Size.X < fullSize.X - 1;
        icon.Top(isNarrow ? 10 : 21);
        keyCap.Top(isNarrow ? 14 : 25);
        name.Left(isNarrow ? 16 : 62).Right(isNarrow ? 12 : 50).Top(isNarrow ? 52 : 23);
        name.Font = isNarrow ? new(22, Weight.SemiBold) : Font.Emphasis;
        heat.Rect.Top = isNarrow ? 90 : 82;
        rounds.Rect.Top = heat.Rect.Top;
    }

    /// <summary><paramref name="next"/> is the share of the next round that is loaded.</summary>
    public void ShowRounds(int loadedCount, int count, float next = 0, bool isReady = true)
    {
        rounds.FilledCount = loadedCount;
        rounds.Count = count;
        rounds.LoadingShare = next;
        Show(isHot: false, isReady && loadedCount > 0);
    }

    public void ShowHeat(float share, bool isReady = true)
    {
        heat.Value = share;
        flame.Colour = share < FlameThreshold ? Look.MutedText : Look.Ink;
        Show(isHot: true, isReady);
    }

    void Show(bool isHot, bool isReady)
    {
        heat.Owner.Active = isHot;
        rounds.Owner.Active = !isHot;
        name.Colour = isReady ? Look.PrimaryText : Look.MutedText;
        icon.Colour = Button.IsChosen ? Look.Amber : name.Colour;
        rounds.Colour = Button.IsChosen ? Look.Amber : Look.SecondaryText;
    }
}
