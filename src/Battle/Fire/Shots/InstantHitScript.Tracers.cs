/*
 * Keeps a fixed set of lights, made once in OnCreated and reused from shot to shot. LightTracer
 * takes the first dark one for a hit, and OnFrame moves the lit ones until they go dark. OnFired
 * and OnFrame both switch the owner off when no light is lit.
 */
namespace Kestrova;

/// <summary>The lines of light that show where shots go, though these strike at once.</summary>
public sealed partial class InstantHitScript
{
    const float TracerDuration = 0.25f;

    sealed class Tracer(SceneObject light)
    {
        public readonly SceneObject Light = light;
        public Vector3 Position;
        public Vector3 Target;
        public float LitAt;
    }

    public Template? m_TracerPrefab;
    public int m_NumTracers = 5;

    /// <summary>Metres a frame.</summary>
    public float m_TracerSpeed = 200;

    /// <summary>A beam from the muzzle to the hit instead of a light that flies there.</summary>
    public bool m_ScaleTracer;

    Tracer[] tracers = [];

    bool IsAnyTracerLit => Array.Exists(tracers, static tracer => tracer.Light.Active);

    void MakeTracers()
    {
        if (m_TracerPrefab is null)
            return;

        tracers = new Tracer[m_NumTracers];
        for (var i = 0; i < m_NumTracers; i++)
            tracers[i] = new(m_TracerPrefab.New(parent: Owner, configure: o => o.Active = false));
    }

    void LightTracer(Vector3 target)
    {
        // While all lights are lit, a further shot gets none; its damage is already dealt.
        if (Array.Find(tracers, static tracer => !tracer.Light.Active) is not { } tracer)
            return;

        var light = tracer.Light;
        tracer.Position = Position;
        tracer.Target = target;
        tracer.LitAt = Time.Now;
        if (m_ScaleTracer)
        {
            light.LocalScale = light.LocalScale with { Z = Vector3.Distance(Position, target) };
            // Stretched to the full distance, the beam must sit halfway. Position equals Target,
            // so OnFrame leaves it there until its time is up.
            tracer.Target = (Position + target) / 2;
            tracer.Position = tracer.Target;
        }

        light.WarpTo(tracer.Position);
        light.Active = true;
    }

    protected override void OnFrame()
    {
        var isLit = false;
        foreach (var tracer in tracers)
        {
            if (!tracer.Light.Active)
                continue;

            // Measured before the move, so a light stays lit in the frame it arrives: at 200 a
            // frame, 500 metres take three frames, and the fourth darkens it.
            var toTarget = tracer.Target - tracer.Position;
            tracer.Light.Active = Time.Now - tracer.LitAt <= TracerDuration && (m_ScaleTracer || toTarget != default);
            isLit |= tracer.Light.Active;
            tracer.Position = toTarget.Length() <= m_TracerSpeed ? tracer.Target : tracer.Position + Vector3.Normalize(toTarget) * m_TracerSpeed;
            tracer.Light.Position = tracer.Position;
        }

        if (!isLit)
            Owner.Active = false;   // idle until the next shot
    }
}
