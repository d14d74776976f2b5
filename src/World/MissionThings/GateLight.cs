namespace Kestrova.World;

/// <summary>A searchlight on a stand that lights up one street, swaying a little, until it fails.</summary>
public sealed class GateLight : Effect
{
    /// <summary>Metres by which its circle wanders.</summary>
    const float SwayDistance = 3.5f;

    const float SwaysPerSecond = 0.07f;

    /// <summary>Seconds of dark and light in turn before it stays dark.</summary>
    static readonly float[] flicker = [0.1f, 0.3f, 0.07f, 0.12f, 0.09f, 0.5f, 0.05f];

    /// <summary>The street that the searchlight lights up.</summary>
    public SceneObject? Street { get => field.NullIfDestroyed(); set; }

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
        var (sin, cos) = MathF.SinCos(Time.Now * SwaysPerSecond * MathF.Tau + Seed);
        circle.Centre = street + new Vector3(sin, 0, cos * 0.6f) * SwayDistance;
    }

    [Message] public void Fail() => StartTask(GoOut());

    Steps GoOut()
    {
        for (var i = 0; i < flicker.Length; i++)
        {
            shine = i % 2;
            yield return Seconds(flicker[i]);
        }

        On = false;
        circle.On = false;
    }

    public override void Draw(Particles particles, float age)
    {
        if (shine > 0)
            Searchlight.DrawBeam(particles, DrawnPosition, circle.Centre, circle.Radius);
    }
}
