namespace Kestrova;

/// <summary>Nothing in the game uses this. An enemy who can be won over, once.</summary>
public sealed class ToggleAlly : Component
{
    public bool canTurn;

    int m_layer;

    protected override void OnStarted() => m_layer = Owner.Layer;

    public void ChangeLayer()
    {
        if (!canTurn || m_layer != (int)LayerType.Enemy)
            return;

        canTurn = false;
        foreach (var part in Owner.GetSelfAndDescendants())
            part.Layer = (int)LayerType.Ally;

        if (Get<AITargetSelectionScript>() is { } targets)
        {
            targets.m_TargetLayer = Layers.Mask((int)LayerType.Enemy);
            targets.ClearTarget();
            targets.updateTargets();
        }

        if (Get<UIUnitScript>() is { } mark)
        {
            mark.On = false;   // switched on again, the mark shows the new side
            mark.On = true;
        }
    }
}
