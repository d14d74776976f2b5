namespace Kestrova;

/// <summary>Nothing in the game uses this. Points at a button of the HUD when a lesson calls its number.</summary>
public sealed class InGameButtonMarker : Component
{
    /// <summary>The sign that is moved to the button.</summary>
    public SceneObject? ButtonIndicator { get => field.NullIfDestroyed(); set; }
    public int myNumber;
    public Vector3 OffSet;
    public Vector3 Angles;

    public bool Active { get; private set; }

    /// <summary>True: the button needs no sign any more.</summary>
    public bool IsDone { get; set; }

    protected override void OnCreated()
    {
        Listen(MessageManagerScript.ActivateTutorialMarkerEventList, ActivateTutorialMarket);
        Get<Button>()?.Clicked += OnPress;
    }

    /// <summary>-1 hides all signs.</summary>
    void ActivateTutorialMarket(int number)
    {
        Active = number == myNumber && !IsDone;
        if (ButtonIndicator is not { } sign)
            return;

        if (Active)
        {
            sign.SetParent(Owner, keepPlace: false);
            sign.LocalPosition = OffSet;
            sign.LocalRotation = Turn.Euler(Angles.X, Angles.Y, Angles.Z);
            sign.Active = true;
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
