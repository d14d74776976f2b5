namespace Kestrova.World;

/// A searchlight on a stand that lights up one street, swaying a little, until it fails.
public sealed class GateLight : Effect
{
    /// Metres by which its circle wanders, and how often a second.
    const float Sways = 3.5f, Sway = .07f;

    /// Seconds of dark and light in turn before it stays dark.
    static readonly float[] flicker = [.1f, .3f, .07f, .12f, .09f, .5f, .05f];

    /// The street that the searchlight lights up.
    public SceneObject? Street { get => field.Live(); set; }

    LitCircle circle = null!;
    float shine = 1;

    protected override void OnCreated()
    {
        base.OnCreated();
        circle = Owner.GetOrAdd<LitCircle>();
    }

    protected override void OnFrame()
    {
        var street = Street?.Position ?? Position + Owner.Forward * 20;
        var (sin, cos) = MathF.SinCos(Time.Now * Sway * MathF.Tau + Seed);
        circle.Aim = street + new Vector3(sin, 0, cos * .6f) * Sways;
    }

    [Message] public void Fail() => StartTask(GoOut());

    Steps GoOut()
    {
        for (var i = 0; i < flicker.Length; i++)
        {
            shine = i % 2;
            yield return Seconds(flicker[i]);
        }
        circle.On = On = false;
    }

    public override void Draw(Particles to, float age)
    {
        if (shine > 0)
            Searchlight.Shine(to, Place, circle.Aim, circle.Radius);
    }
}
