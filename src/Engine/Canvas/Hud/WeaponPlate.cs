namespace Engine;

/// A weapon in a mission: its key, and its rounds or its heat. A click chooses it.
public sealed class WeaponPlate : Component
{
    /// From this much heat on the flame stands on its bar.
    const float Warm = .14f;

    Image icon = null!, flame = null!;
    Text name = null!;
    Rounds rounds = null!;
    Bar heat = null!;

    public Button Button { get; private set; } = null!;

    internal void Build(string icon, string name, Key key)
    {
        Button = Get<Button>()!;
        Button.Key = key;
        this.icon = Owner.Icon(icon, 38, Look.Text).At(15, 21);
        this.name = Owner.Text(name, Font.Value).Left(62).Right(60).Top(23);
        Owner.KeyCap(key).Right(14).Top(25).Colour = Look.Text;
        rounds = Owner.Box("Rounds").Left(16).Right(16).Top(82).Height(26).Add<Rounds>();
        heat = Owner.Bar(BarKind.Heat, 0).Left(16).Right(16).Top(82).Height(26).Hidden();
        flame = heat.Owner.Icon("overheat", 20).At(4, 3);
    }

    /// The next round is loaded so far.
    public void ShowRounds(int loaded, int count, float next = 0, bool isReady = true)
    {
        (rounds.Loaded, rounds.Count, rounds.Next) = (loaded, count, next);
        Show(isHot: false, isReady && loaded > 0);
    }

    public void ShowHeat(float share, bool isReady = true)
    {
        (heat.Value, flame.Colour) = (share, Look.Ink.Alpha(share < Warm ? 0 : 1));
        Show(isHot: true, isReady);
    }

    void Show(bool isHot, bool isReady)
    {
        (heat.Owner.Active, rounds.Owner.Active) = (isHot, !isHot);
        name.Colour = isReady ? Look.Text : Look.Text3;
        icon.Colour = Button.IsChosen ? Look.Amber : name.Colour;
        rounds.Colour = Button.IsChosen ? Look.Amber : Look.Text2;
    }
}
