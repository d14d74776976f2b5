namespace Engine;

/// <summary>Lets a screen's panels come in one after the other whenever it is shown, and fade together.</summary>
public sealed class Entrance : Component
{
    readonly List<Tween> tweens = [];
    CanvasGroup? fadedGroup;

    protected internal override void OnEnabled()
    {
        if (fadedGroup != null)
        {
            fadedGroup.Alpha = 1;
            fadedGroup.Usable = true;
            fadedGroup.ReceivesPointer = true;
        }

        fadedGroup = null;
        Enter(Owner);
    }

    void Enter(SceneObject o)
    {
        foreach (var child in o.Children)
            if (child.Get<Backdrop>() != null)
                tweens.Add(Motion.FadeIn(child));
            else if (child.Get<Plate>() is { Kind: PlateKind.Popup })
                tweens.Add(Motion.PopUp(child));
            else if (child.Get<Plate>() is { Kind: PlateKind.Panel })
                tweens.Add(Motion.Enter(child, tweens.Count));
            else if (child.Get<Canvas>() is null)
                Enter(child);
    }

    /// <summary>Lets the object leave the screen. From now on nothing on it can be used.</summary>
    public void Leave()
    {
        fadedGroup = Owner.GetOrAdd<CanvasGroup>();
        fadedGroup.Usable = false;
        fadedGroup.ReceivesPointer = false;
        tweens.Add(Motion.Leave(Owner));
    }

    protected internal override void OnDisabled()
    {
        foreach (var tween in tweens)
            tween.Finish();

        tweens.Clear();
    }
}
