namespace Kestrova;

/// <summary>Nothing in the game uses this. Moves towards a target and narrows the field of view with the distance, so that only the background seems to change.</summary>
public sealed class DollyEffect : Component
{
    public SceneObject? target { get => field.NullIfDestroyed(); set; }
    public Camera? cam { get => field.NullIfDestroyed(); set; }
    public float minFov;
    public float maxFov = 120;
    public float maxDist = 10000;

    protected override void OnAfterFrame()
    {
        if (target is not { } goal || cam is not { } camera)
            return;

        var distance = Vector3.Distance(Position, goal.Position);
        camera.FieldOfView = maxFov + minFov - float.Lerp(minFov, maxFov, Math.Clamp(distance / maxDist, 0, 1));
        Game.Current.Log.Note($"distance = {distance} FOV = {camera.FieldOfView}");
        Position += Owner.Forward;
    }
}
