namespace Kestrova;

/// Nothing in the game uses this. Points at a button of the HUD when a lesson calls its number.
public sealed class InGameButtonMarker : Component
{
    /// The sign that is moved to the button then.
    public SceneObject? ButtonIndicator { get => field.Live(); set; }
    public int myNumber;
    public Vector3 OffSet, Angles;

    public bool Active { get; private set; }

    /// True: the button needs no sign any more.
    public bool IsDone { get; set; }

    protected override void OnCreated()
    {
        Listen(MessageManagerScript.ActivateTutorialMarkerEventList, ActivateTutorialMarket);
        Get<Button>()?.Clicked += OnPress;
    }

    /// -1 hides all signs.
    void ActivateTutorialMarket(int number)
    {
        Active = number == myNumber && !IsDone;
        if (ButtonIndicator is not { } sign)
            return;
        if (Active)
        {
            sign.SetParent(Owner, keepPlace: false);
            (sign.LocalPosition, sign.LocalRotation, sign.Active) = (OffSet, Turn.Euler(Angles.X, Angles.Y, Angles.Z), true);
        }
        else if (number == -1)
            sign.Active = false;
    }

    public void OnPress()
    {
        if (Active && myNumber != 0)
            ButtonIndicator?.Active = false;
    }
}
