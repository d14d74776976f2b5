namespace Kestrova;

/// Shows how far a goal has come.
public abstract class Indicator
{
    public SceneObject? parent;

    public abstract void SetInformation(AnalystScript analyst);
}
