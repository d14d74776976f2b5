namespace Kestrova;

/// <summary>Nothing in the game uses this. Shows something over the button while it can't be used.</summary>
public sealed class ButtonDisabled : UsableWatcher
{
    public SceneObject? disabledImg;

    protected override void Show(bool usable, bool isFirst) => disabledImg?.Active = !usable;
}
