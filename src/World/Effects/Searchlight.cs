namespace Kestrova.World;

/// A beam that wanders from one crowd of enemies to the next.
public sealed class Searchlight : Effect
{
    const float
        Stays = 2.2f,    // seconds for which it follows one unit
        Glides = 1.8f,   // the share of the way to its target that it goes in a second
        Reaches = 62;    // metres

    /// Metres: its circle on the ground.
    const float Wide = 12;

    static readonly Vector3 white = new(.86f, .93f, 1);

    Vector3 aim;
    SceneObject? shown { get => field.Live(); set; }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        aim = Position with { Y = 0 };
        Every(Stays, nameof(Choose), 0);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        CancelCalls();
    }

    void Choose()
    {
        var near = Scene.FindAllByTag("Soldier").FindAll(unit => MissionManagerScript.IsEnemy(unit) && unit.ActiveInScene
            && Vector3.Distance(unit.Position, Position) < Reaches);
        shown = near.Count > 0 ? near[Game.Current.Random.Next(near.Count)] : null;
    }

    protected override void OnFrame()
    {
        if (shown is { } crowd)
            aim += (crowd.Position - aim) * MathF.Min(1, Glides * Time.Delta);
    }

    public override void Draw(Particles to, float age) => Shine(to, Place, aim, Wide);

    /// A beam, and its circle on the ground.
    public static void Shine(Particles to, Vector3 from, Vector3 aim, float wide)
    {
        to.Glow(from, 1.6f, white, 1);
        foreach (var width in new[] { .8f, 2.6f, 5.5f })
            to.Beam(from, aim, width, white, .14f);
        foreach (var width in new[] { wide, wide * .6f })
            to.Glow(aim + Vector3.UnitY * .3f, width, white, .2f, heat: 0);
        to.Light(aim + Vector3.UnitY * 8, 6.5f, white);
    }
}
