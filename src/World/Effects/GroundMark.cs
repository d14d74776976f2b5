namespace Kestrova.World;

/// <summary>Leaves a crater where its object appears, or a shell's little mark. It stays when the object goes.</summary>
public sealed class GroundMark : Component
{
    const int FormCount = 1000;

    public float Radius = 3.5f;
    public bool IsShellMark;

    protected override void OnEnabled()
    {
        if (Game.Current.Drawing.Ground is not { } ground || ground.HeightAt(Position.X, Position.Z) <= ground.WaterLevel)
            return;

        var form = Game.Current.Random.Next(FormCount);
        if (IsShellMark)
            ground.ShellMark(Position, Radius * (0.7f + form % 7 * 0.1f), form);
        else
            ground.Crater(Position, Radius, form);
    }
}
